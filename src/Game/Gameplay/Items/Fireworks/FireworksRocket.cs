namespace Lumo.Game.Gameplay;

/// <summary>
/// A rocket from a box of fireworks. It rises over the board, follows its target wherever that falls, and hits the cell where
/// it ends.
/// </summary>
public sealed class FireworksRocket(SceneObject ship, Sprite picture, SceneObject shadow, Particles trail) : Component
{
    private const float LaunchSeconds = 0.12f, Speed = 10, FlightSize = 1.15f, GrowSeconds = 0.1f, Height = 4;

    /// <summary>How far below it its shadow is when it flies highest.</summary>
    private const float ShadowDepth = 0.5f;

    private Item? _target;
    private Cell _cell = null!;

    /// <summary>Starts one of a box's rockets.</summary>
    public static void Launch(FireworksItem box, int number)
    {
        var rocket = FireworksLook.Rocket.Spawn<FireworksRocket>(box.Object.Position);
        rocket.Run(rocket.Fly(box.CurrentCell!.CurrentGrid, FireworksLook.Rockets[number]));
    }

    private IEnumerator<Wait> Fly(HalyardGrid grid, FireworksLook.Pose pose)
    {
        using var _ = grid.CurrentLevel.Falls.HoldProgress();
        try
        {
            Object.Position += new Vector3(pose.At, 0);
            ship.LocalAngle = pose.Angle;
            ship.LocalScale = new Vector3(pose.Scale);
            picture.Color = pose.Color;
            AudioManager.Play(AudioTag.FireworksFly);
            yield return new Sequence().Of(ship)
                .Append(ship.ScaleYTo(0.75f * pose.Scale, 0.6f * LaunchSeconds))
                .Append(ship.ScaleYTo(1.1f * pose.Scale, 0.4f * LaunchSeconds));
            if (!TryAim(grid)) yield break;
            shadow.Active = true;
            trail.Play();
            ship.ScaleTo(FlightSize, GrowSeconds);
            picture.ColorTo(Color.White, GrowSeconds);
            yield return Follow();
            Arrive(grid);
        }
        finally
        {
            LoseTarget();
            shadow.Active = false;
            this.Recycle();
        }
    }

    private bool TryAim(HalyardGrid grid)
    {
        if (FireworksTargets.Choose(grid) is not { } chosen) return false;
        _cell = CellOf(chosen)!;
        _target = chosen.GetFireworksTarget();
        _target?.CleanUpResources += LoseTarget;
        return true;
    }

    private static Cell? CellOf(Item item) => item.GetMasterCell() ?? item.CurrentCell;

    /// <summary>The target has left the board: the rocket goes on to where it was.</summary>
    private void LoseTarget()
    {
        if (_target is null) return;
        _target.CleanUpResources -= LoseTarget;
        _target = null;
    }

    private Vector3 Aim() => _target is null ? _cell.GetFrozenPosition() : _target.Object.Position + new Vector3(_target.GetFireworksPositionOffset(), 0);

    private Tween Follow()
    {
        var (start, end) = (Object.Position, Aim());
        var bend = (MathF.Abs(end.X - start.X) < 2 ? 3 : 2) * (start.X >= end.X ? 1 : -1);
        var top = MathF.Max(start.Y, end.Y) + Height;
        var (first, second) = (new Vector3(start.X + bend, top, 0), new Vector3(end.X - bend, top, 0));
        // a curve is about as long as the mean of the straight way and the way round its corners
        var length = (Vector3.Distance(start, end) + Vector3.Distance(start, first) + Vector3.Distance(first, second) + Vector3.Distance(second, end)) / 2;
        return Tweens.Share(length / Speed, Show).Of(Object);

        void Show(float share)
        {
            if (_target is not null) _cell = CellOf(_target) ?? _cell;
            var before = Object.Position;
            Object.Position = Vector3.Lerp(Auto.Curve(start, first, second, share), Auto.Curve(first, second, end, share), share) + share * (Aim() - end);
            var way = Object.Position - before;
            if (way.LengthSquared() > 0.00001f) ship.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI - 90;
            shadow.LocalAngle = ship.LocalAngle;
            shadow.LocalPosition = new(0, ShadowDepth * (MathF.Abs(2 * share - 1) - 1), 0);
        }
    }

    private void Arrive(HalyardGrid grid)
    {
        var hit = new Hit { Reason = ExplodeReason.Fireworks, IsForced = true };
        _target?.HitByFireworks();
        for (var hits = _target?.GetHitsOfFireworks() ?? 1; hits > 0; hits--) grid.ExplodeCell(_cell, hit);
        AudioManager.Play(AudioTag.FireworksHit);
        ParticlePool.PlayParticle(FireworksLook.Bursts, Object.Position);
    }
}
