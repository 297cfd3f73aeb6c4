namespace Lumo.Game.Social;

/// <summary>What a player wants a new team to be.</summary>
/// <param name="Name">Of the team.</param>
/// <param name="Description">What it says about itself.</param>
/// <param name="Badge">One of <see cref="Badges.Names"/>.</param>
/// <param name="Level">The level that members must have come to.</param>
/// <param name="IsClosed">Whoever wants to join has to ask.</param>
public sealed record TeamWish(string Name, string Description, string Badge, int Level, bool IsClosed);
