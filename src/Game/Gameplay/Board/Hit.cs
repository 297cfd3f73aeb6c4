namespace Lumo.Game.Gameplay;

/// <summary>How something is hit. The default value is a plain hit.</summary>
public readonly record struct Hit
{
    /// <summary>The booster or other thing that deals it, where that matters; else None.</summary>
    public ExplodeReason Reason { get; init; }

    /// <summary>The special item whose blast it is, or null.</summary>
    public SpecialItem? Blast { get; init; }

    /// <summary>The colour of the cubes that went off beside the item, if that is the hit.</summary>
    public MatchType? Beside { get; init; }

    public Direction ComingFrom { get; init; }

    /// <summary>It counts also for what was already hit in this frame.</summary>
    public bool IsForced { get; init; }

    public bool IsByBooster => Reason is ExplodeReason.Anvil or ExplodeReason.BoxingGlove or ExplodeReason.Hammer;

    /// <summary>Groups and blasts add the points of all that they hit to a sum. What else is hit pays by itself.</summary>
    public bool PaysIntoSum => Blast is not null || Beside is not null;
}
