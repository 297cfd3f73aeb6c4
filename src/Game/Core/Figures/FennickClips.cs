using static Lumo.Game.Core.Figures.FennickLook;

namespace Lumo.Game.Core.Figures;

/// <summary>What Fennick does. His ears are so large that they always come late.</summary>
internal static class FennickClips
{
    private const float PointSeconds = 1.6f, CheerSeconds = 1.3f;

    public static readonly Clip Point = new("Point", PointSeconds, loops: true)
    {
        { Whole, Moves.Angle, Doll.Sway(-3, 1.5f, PointSeconds, 1) },
        { Body, Moves.ScaleY, Doll.Sway(1, 0.02f, PointSeconds, 2) },
        { Head, Moves.Angle, Doll.Sway(-6, 3, PointSeconds, 1, lag: 0.1f) },
        { ArmRight, Moves.Angle, Doll.Sway(84, 8, PointSeconds, 4) },
        { ArmLeft, Moves.Angle, Doll.Sway(-8, 5, PointSeconds, 1) },
        { EarLeft, Moves.Angle, Doll.Sway(3, 5, PointSeconds, 2, lag: 0.25f) },
        { EarRight, Moves.Angle, Doll.Sway(-3, 5, PointSeconds, 2, lag: 0.25f) },
        { ScarfEnd, Moves.Angle, Doll.Sway(0, 9, PointSeconds, 2, lag: 0.2f) },
        { Tail, Moves.Angle, Doll.Sway(0, 9, PointSeconds, 2) },
    };

    public static readonly Clip Cheer = new("Cheer", CheerSeconds, loops: true)
    {
        { Whole, Moves.Y, Doll.Repeated(CheerSeconds / 2, 2, (0, 0), (0.15f, 0), (0.5f, 0.22f, Ease.OutQuad), (0.85f, 0, Ease.InQuad)) },
        { Body, Moves.ScaleY, Doll.Repeated(CheerSeconds / 2, 2, (0, 0.93f), (0.25f, 1.05f), (0.6f, 1.01f), (0.85f, 1.02f)) },
        { Head, Moves.Angle, Doll.Sway(0, 6, CheerSeconds, 1) },
        { ArmLeft, Moves.Angle, Doll.Sway(-82, 20, CheerSeconds, 2) },
        { ArmRight, Moves.Angle, Doll.Sway(82, 20, CheerSeconds, 2, lag: 0.5f) },
        { EarLeft, Moves.Angle, Doll.Sway(4, 11, CheerSeconds, 2, lag: 0.35f) },
        { EarRight, Moves.Angle, Doll.Sway(-4, -11, CheerSeconds, 2, lag: 0.35f) },
        { ScarfEnd, Moves.Angle, Doll.Sway(0, 14, CheerSeconds, 2, lag: 0.3f) },
        { Tail, Moves.Angle, Doll.Sway(0, 10, CheerSeconds, 2, lag: 0.15f) },
    };
}
