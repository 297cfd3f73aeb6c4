using static Lumo.Game.Core.Figures.HodgeLook;

namespace Lumo.Game.Core.Figures;

/// <summary>What Hodge does on the edge of a dialog.</summary>
internal static class HodgeClips
{
    private const float Breath = 3.6f, CheerSeconds = 1.5f;

    /// <summary>Breathes deeply, twitches an ear, and his lantern flickers.</summary>
    public static readonly Clip Doze = new("Doze", 2 * Breath, loops: true)
    {
        { Back, Moves.ScaleY, Doll.Sway(1.02f, 0.02f, 2 * Breath, 2) },
        { Head, Moves.Y, Doll.Sway(0.54f, 0.035f, 2 * Breath, 2, lag: 0.06f) },
        { Head, Moves.Angle, Doll.Sway(6, 1.2f, 2 * Breath, 2, lag: 0.15f) },
        { Brows, Moves.Y, Doll.Sway(1.78f, 0.02f, 2 * Breath, 2, lag: 0.1f) },
        { EarLeft, Moves.Angle, (0, 0), (2.6f, 0), (2.68f, 9), (2.78f, -3), (2.88f, 7), (3.05f, 0) },
        { EarRight, Moves.Angle, (0, 0), (5.5f, 0), (5.58f, -9), (5.7f, 2), (5.85f, 0) },
        { Light, Moves.Scale, (0, 2.6f), (0.5f, 2.75f), (0.9f, 2.55f), (1.5f, 2.7f), (2.3f, 2.5f), (2.5f, 2.72f), (3.4f, 2.6f), (4.2f, 2.78f), (4.5f, 2.58f), (5.6f, 2.7f), (6.4f, 2.52f), (2 * Breath, 2.6f) },
    };

    /// <summary>Nods and tilts his head: it will work out next time.</summary>
    public static readonly Clip Console = new("Console", Breath, loops: true)
    {
        { Back, Moves.ScaleY, Doll.Sway(1.015f, 0.015f, Breath, 1) },
        { Head, Moves.Y, (0, 0.54f), (0.2f, 0.46f), (0.42f, 0.57f), (0.62f, 0.48f), (0.9f, 0.54f) },
        { Head, Moves.Angle, (0, -4), (1.1f, -4), (1.6f, 5), (2.9f, 5), (Breath, -4) },
        { Brows, Moves.Y, (0, 1.78f), (1.2f, 1.78f), (1.6f, 1.88f), (2.8f, 1.88f), (3.1f, 1.78f) },
        { EarLeft, Moves.Angle, (0, 0), (0.25f, 5), (0.5f, -4), (0.9f, 0), (2, 0), (2.1f, 8), (2.25f, 0) },
        { EarRight, Moves.Angle, (0, 0), (0.25f, -5), (0.5f, 4), (0.9f, 0) },
    };

    /// <summary>Heavy as he is, he hops a little, with his whole belly.</summary>
    public static readonly Clip Cheer = new("Cheer", CheerSeconds, loops: true)
    {
        { Whole, Moves.Y, Doll.Repeated(CheerSeconds / 2, 2, (0, 0), (0.2f, 0), (0.55f, 0.16f, Ease.OutQuad), (0.9f, 0, Ease.InQuad)) },
        { Whole, Moves.Angle, Doll.Sway(0, 4, CheerSeconds, 1) },
        { Body, Moves.ScaleY, Doll.Repeated(CheerSeconds / 2, 2, (0, 0.93f), (0.3f, 1.03f), (0.9f, 1.01f)) },
        { Body, Moves.ScaleX, Doll.Repeated(CheerSeconds / 2, 2, (0, 1.05f), (0.3f, 0.99f), (0.9f, 1)) },
        { Head, Moves.Angle, Doll.Sway(0, -5, CheerSeconds, 1, lag: 0.1f) },
        { ArmLeft, Moves.Angle, Doll.Sway(-100, 18, CheerSeconds, 2) },
        { ArmRight, Moves.Angle, Doll.Sway(100, 18, CheerSeconds, 2, lag: 0.5f) },
        { EarLeft, Moves.Angle, Doll.Sway(0, 6, CheerSeconds, 2, lag: 0.3f) },
        { EarRight, Moves.Angle, Doll.Sway(0, -6, CheerSeconds, 2, lag: 0.3f) },
    };
}
