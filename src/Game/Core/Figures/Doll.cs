namespace Lumo.Game.Core.Figures;

/// <summary>For figures that are put together from parts like paper dolls. Parts added later cover those before them.</summary>
internal static class Doll
{
    /// <param name="picture">What is seen; it turns about its pivot.</param>
    /// <param name="at">Place of the pivot, seen from that of the parent.</param>
    /// <param name="part">What clips call it, for one that moves.</param>
    /// <param name="shown">False for one that stands in for another at times.</param>
    public static SceneObject Piece(Picture picture, Vector2 at = default, Part? part = null, bool shown = true) =>
        new(picture.Name, at: at, part: part, active: shown) { new Sprite(picture) };

    public static SceneObject Animate(SceneObject figure, Clip clip)
    {
        var animator = new Animator(clip);
        figure.Add(animator);
        animator.Play(clip);
        return figure;
    }

    /// <summary>Swings to both sides of a rest.</summary>
    /// <param name="rest">Value in the middle.</param>
    /// <param name="by">How far it goes to each side.</param>
    /// <param name="seconds">Of all swings.</param>
    /// <param name="swings">To and fro counts as one.</param>
    /// <param name="lag">Share of a swing by which it comes later than others.</param>
    public static ClipKey[] Sway(float rest, float by, float seconds, int swings, float lag = 0)
    {
        const int steps = 8;
        var count = swings * steps;
        return [.. Enumerable.Range(0, count + 1).Select(i =>
            new ClipKey(seconds * i / count, rest + by * MathF.Sin(((float)i / steps - lag) * MathF.Tau), Ease.Linear))];
    }

    /// <summary>Does the same again and again.</summary>
    /// <param name="seconds">Of each time.</param>
    /// <param name="keys">Of one time, with shares of it in place of times.</param>
    public static ClipKey[] Repeated(float seconds, int times, params ClipKey[] keys) =>
        [.. Enumerable.Range(0, times).SelectMany(i => keys.Select(key => key with { Time = (i + key.Time) * seconds }))];
}
