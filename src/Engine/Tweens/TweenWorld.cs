namespace Lumo.Engine;

/// <summary>The running tweens of a world, moved on in the order in which they were made.</summary>
internal sealed class TweenWorld(World world)
{
    private readonly List<Tween> _tweens = [];

    public void Add(Tween tween) => _tweens.Add(tween);

    public void Step()
    {
        var count = _tweens.Count;
        if (count == 0) return;
        var (scaled, real) = (world.Clock.Delta, world.Clock.RealDelta);
        for (var i = 0; i < count; i++)
        {
            var tween = _tweens[i];
            if (tween.Nested) continue;
            try
            {
                tween.Step(scaled, real);
            }
            catch (Exception e)
            {
                tween.Kill();
                world.Report(e, tween);
            }
        }
        _tweens.RemoveAll(static tween => tween.Ended || tween.Nested);
    }

    public void Kill(Thing target, bool complete)
    {
        for (var i = 0; i < _tweens.Count; i++)
        {
            var tween = _tweens[i];
            if (!tween.Nested && !tween.Ended && ReferenceEquals(tween.Target, target)) tween.Kill(complete);
        }
    }
}
