namespace Lumo.Game.Core.Dialogs;

/// <summary>How a piece comes in.</summary>
public enum Arrives
{
    /// <summary>Grows out of the depth: for the dialog as a whole.</summary>
    Growing,

    /// <summary>Pops up and swings to its size: buttons and tiles.</summary>
    Springing,

    /// <summary>Opens to both sides: ribbons.</summary>
    Unrolling,

    /// <summary>Comes up from behind the edge that it stands on: figures.</summary>
    Rising,
}

/// <summary>
/// Lets a piece of a dialog come in by itself while the dialog pops up: a word in its tree is all that it takes. The
/// pieces follow one another in the order of the tree, and all stand before the first tap can reach them.
/// </summary>
public sealed class Arrival(Arrives way) : Component
{
    /// <summary>From one piece to the next. The last ones come together, so that a full dialog takes no longer.</summary>
    private const float Stagger = 0.02f, LongestWait = 0.08f;

    private const float Duration = 0.16f;

    /// <summary>How far figures stand out of the edge.</summary>
    private const float FigureHeight = 2.6f;

    /// <summary>Lets all pieces of a dialog in.</summary>
    public static void PlayAll(SceneObject dialog)
    {
        var wait = 0f;
        foreach (var arrival in dialog.CollectBelow<Arrival>())
        {
            if (!arrival.Object.ActiveInScene) continue;
            arrival.Play(wait);
            wait = MathF.Min(LongestWait, wait + Stagger);
        }
    }

    private void Play(float wait)
    {
        Show(0);
        Tweens.Number(0, 1, Duration, Show).Ease(Ease.OutBack, way == Arrives.Growing ? 1.2f : 2).After(wait).Of(this);
    }

    /// <param name="share">Of its way; it goes a little beyond 1 before it rests.</param>
    private void Show(float share) => Object.Pose = way switch
    {
        Arrives.Growing => Pose.Sized(float.Lerp(0.7f, 1, share)),
        Arrives.Springing => Pose.Sized(float.Lerp(0.6f, 1, share)),
        Arrives.Unrolling => new Pose(Vector2.Zero, new(float.Lerp(0.7f, 1, share), float.Lerp(0.8f, 1, share))),
        _ => new Pose(new(0, (share - 1) * FigureHeight), Vector2.One),
    };
}
