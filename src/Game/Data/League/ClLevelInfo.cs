namespace Lumo.Game.Data;

/// <summary>How far the player is in the champions league. Stored as both numbers with a colon between them.</summary>
/// <param name="Index">The current stage, from 0.</param>
/// <param name="Stars">Stars won since the backend last heard of them.</param>
public readonly record struct ClLevelInfo(int Index, int Stars)
{
    public static ClLevelInfo Parse(string? text) => text?.Split(':') switch
    {
        [var index] => new ClLevelInfo(index.ToNumber<int>(), 0),
        [var index, var stars] => new ClLevelInfo(index.ToNumber<int>(), stars.ToNumber<int>()),
        _ => default,
    };

    public override string ToString() => $"{Index}:{Stars}";
}
