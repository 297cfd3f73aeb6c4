namespace Lumo.Game.Data;

/// <summary>A life that the player was given.</summary>
/// <param name="From">Name of the giver, as it is shown.</param>
/// <param name="MessageId">Together with the giver's id it tells one gift from another.</param>
/// <param name="Type">See <see cref="InboxType"/>.</param>
public sealed record InboxEntity(string From, string MessageId, int FromId, int Type) : Entity;
