namespace Lumo.Game.Gameplay;

/// <summary>How particles grow and fade, for the recipes of effects.</summary>
internal static class EffectCurves
{
    /// <summary>Grows fast, then ever slower: waves.</summary>
    public static readonly Curve Wave = new(new(0, 0.15f, 0, 2.6f), new(1, 1));

    /// <summary>Stands there at once and grows a little: light.</summary>
    public static readonly Curve Flash = new(new(0, 0.6f, 0, 1.2f), new(1, 1));

    /// <summary>Keeps its size for a while, then shrinks to nothing: pieces.</summary>
    public static readonly Curve Shrink = new(new(0, 1), new(0.5f, 0.9f), new(1, 0, -2));

    /// <summary>Swells, then shrinks to nothing: sparkles.</summary>
    public static readonly Curve Twinkle = new(new(0, 0, 0, 8), new(0.3f, 1), new(1, 0));

    /// <summary>Fades from the start on.</summary>
    public static readonly Curve Fade = new(new(0, 1, 0, -0.5f), new(1, 0, -1));
}
