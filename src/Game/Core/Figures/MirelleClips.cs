using static Lumo.Game.Core.Figures.MirelleLook;

namespace Lumo.Game.Core.Figures;

/// <summary>How Mirelle dances.</summary>
internal static class MirelleClips
{
    private const float Beat = 0.435f;
    private const int Beats = 8;
    private const float Seconds = Beats * Beat;

    /// <summary>Hops from foot to foot. Tufts and glasses come a moment after the rest.</summary>
    public static readonly Clip Dance = new("Dance", Seconds, loops: true)
    {
        { Whole, Moves.Y, Doll.Repeated(Beat, Beats, (0, 0), (0.12f, 0), (0.52f, 0.3f, Ease.OutQuad), (0.94f, 0, Ease.InQuad)) },
        { Whole, Moves.X, Doll.Sway(0, 0.16f, Seconds, Beats / 2) },
        { Whole, Moves.Angle, Doll.Sway(0, -7, Seconds, Beats / 2) },
        { Body, Moves.ScaleY, Doll.Repeated(Beat, Beats, (0, 0.9f), (0.25f, 1.06f), (0.6f, 1.02f), (0.92f, 1.03f)) },
        { Body, Moves.ScaleX, Doll.Repeated(Beat, Beats, (0, 1.07f), (0.25f, 0.97f), (0.6f, 0.99f), (0.92f, 0.98f)) },
        { Tail, Moves.Angle, Doll.Sway(0, 9, Seconds, Beats / 2, lag: 0.15f) },
        { WingLeft, Moves.Angle, Doll.Repeated(2 * Beat, Beats / 2, (0, -4), (0.25f, 26), (0.5f, 2), (0.75f, -16)) },
        { WingRight, Moves.Angle, Doll.Repeated(2 * Beat, Beats / 2, (0, -2), (0.25f, 16), (0.5f, 4), (0.75f, -26)) },
        { TuftLeft, Moves.Angle, Doll.Sway(0, 7, Seconds, Beats, lag: 0.3f) },
        { TuftRight, Moves.Angle, Doll.Sway(0, -7, Seconds, Beats, lag: 0.3f) },
        { Glasses, Moves.Y, Doll.Repeated(Beat, Beats, (0, 2.03f), (0.1f, 1.97f), (0.4f, 2.03f), (0.7f, 2.07f)) },
        { EyesHappy, Moves.Active, (0, 1), (3.9f * Beat, 1), (4 * Beat, 0) },
        { EyesOpen, Moves.Active, (0, 0), (3.9f * Beat, 0), (4 * Beat, 1) },
    };
}
