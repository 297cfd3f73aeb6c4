namespace Lumo.Game.Backend.Protocol;

/// <summary>A timed event as the backend announces it.</summary>
public sealed class EventData
{
    public long Id { get; set; }
    public int Type { get; set; }

    /// <summary>Seconds until it ends.</summary>
    public long Duration { get; set; }

    public int MinLevel { get; set; }

    /// <summary>0 for no upper end.</summary>
    public int MaxLevel { get; set; }

    public int Filter { get; set; }
    public string? Data { get; set; }
    public int Version { get; set; }
    public int MinClientVersion { get; set; }
    public int MaxClientVersion { get; set; }
}
