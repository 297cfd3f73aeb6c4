namespace Lumo.Game.Data;

/// <summary>A timed event. Its id is the key of the row.</summary>
/// <param name="Type">See <see cref="EventTypes"/>.</param>
/// <param name="EndTime">Unix seconds by the device's clock.</param>
/// <param name="MinLevel">Lowest next level of those who take part.</param>
/// <param name="MaxLevel">Highest one, 0 for no end.</param>
/// <param name="Version">The backend's count of changes.</param>
/// <param name="Eligible">The player takes part.</param>
/// <param name="Data">What the kind of event needs, as JSON.</param>
/// <param name="Filter">The backend's own.</param>
public sealed record EventEntity(
    int Type, int EndTime, int MinLevel, int MaxLevel, int Version, bool Eligible, string Data, int Filter) : Entity;
