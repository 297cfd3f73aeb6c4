namespace Lumo.Game.Gameplay;

/// <summary>The boxing glove shoots through a row on its spring, from the left edge of the screen to the right one, and is drawn back.</summary>
public sealed class BoxingGloveBooster : Booster
{
    private const float SecondsPerUnit = 0.04f, BounceSeconds = 0.4f, RestSeconds = 0.1f, ReturnSeconds = 0.7f;

    /// <summary>Its front hits a cell when the glove is that far left of it.</summary>
    private const float HitDistance = 1.2f;

    /// <summary>How far it stays from the right edge, and how far it waits beyond the left one.</summary>
    private const float Margin = 1;

    public required SceneObject Glove { get; init; }

    /// <summary>Between the glove and the left edge.</summary>
    public required BoxingGloveSpring Spring { get; init; }

    /// <summary>Streaks behind it.</summary>
    public required Particles SpeedParticle { get; init; }

    public required GamePlayCameraSizer Screen { get; init; }
    public required SceneObject[] ShakePanels { get; init; }

    public override InventoryItemType Item => InventoryItemType.BoxingGlove;
    protected override bool CanBeUsedOn(Item item) => item.BoosterBoxingGloveCanBeUsed();

    public override IEnumerator<Wait> Work(Cell cell)
    {
        var (left, right) = (Screen.Center.X - Margin, Screen.Center.Right - Margin);
        var grid = cell.CurrentGrid;
        Glove.Active = true;
        Glove.Position = new(left, cell.GetFrozenPosition().Y, 0);
        Spring.Start = left;
        Glove.LocalScale = new Vector3(1.2f, 0.85f, 1);
        SpeedParticle.Play();
        AudioManager.Play(AudioTag.BoosterBoxing);

        var reach = grid[grid.Width - 1, cell.Y].GetFrozenPosition().X - HitDistance;
        var sweep = new Sequence().Of(Glove).Append(Glove.MoveXTo(reach, (reach - left) * SecondsPerUnit).Ease(Ease.Linear));
        for (var x = 0; x < grid.Width; x++)
        {
            var hit = grid[x, cell.Y];
            sweep.CallAt((hit.GetFrozenPosition().X - HitDistance - left) * SecondsPerUnit, () => Hit(hit, Direction.Left, ExplodeReason.BoxingGlove));
        }
        yield return sweep;

        var bounce = new Sequence().Of(Glove)
            .Append(Glove.MoveXTo(right, BounceSeconds).Ease(Ease.OutElastic, 1))
            .Join(Glove.ScaleTo(1, BounceSeconds).Ease(Ease.OutElastic, 1))
            .CallAt(0.05f, ShakeScreen)
            .Interval(RestSeconds);
        yield return bounce;
        yield return Glove.MoveXTo(left, ReturnSeconds).Ease(Ease.InQuart);
        Glove.Active = false;
    }

    private void ShakeScreen()
    {
        SpeedParticle.Stop();
        ParticlePool.PlayParticle(BoosterEffects.GloveHit, new Vector3(Screen.Center.Right - 0.3f, Glove.Position.Y, 0));
        foreach (var panel in ShakePanels) panel.Shake(0.08f, 0.3f, 0.3f, ShakeDirection.X);
    }
}
