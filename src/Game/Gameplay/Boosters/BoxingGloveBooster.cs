namespace Lumo.Game.Gameplay;

/// <summary>The boxing glove shoots through a row on its spring, from the left edge of the screen to the right one, and is drawn back.</summary>
public sealed class BoxingGloveBooster(GamePlayCameraSizer screen) : Booster
{
    private const float SecondsPerUnit = 0.04f, BounceSeconds = 0.4f, RestSeconds = 0.1f, ReturnSeconds = 0.7f;

    /// <summary>Its front hits a cell when the glove is that far left of it.</summary>
    private const float HitDistance = 1.2f;

    /// <summary>How far it stays from the right edge, and how far it waits beyond the left one.</summary>
    private const float Margin = 1;

    private readonly BoxingGloveSpring _spring = new(new Sprite(Art.Boosters.BoxingGloveSpring) { Layer = Layers.UI, Order = ToolOrder - 1 });
    private readonly Particles _wind = new(BoosterEffects.GloveStreaks) { Layer = Layers.UI, Order = ToolOrder - 2, PlaysOnWake = false };

    public override InventoryItemType Item => InventoryItemType.BoxingGlove;
    protected override bool CanBeUsedOn(Item item) => item.BoosterBoxingGloveCanBeUsed();

    protected override SceneObject BuildTool() => new("BoxingGlove", active: false)
    {
        Draw(Art.Boosters.BoxingGloveLarge),
        new SceneObject("Spring", at: new(-0.55f, -0.25f)) { _spring.Coil, _spring },
        new SceneObject("Wind", at: new(-0.4f, 0)) { _wind },
    };

    public override IEnumerator<Wait> Work(Cell cell)
    {
        var (left, right) = (screen.Center.X - Margin, screen.Center.Right - Margin);
        var grid = cell.CurrentGrid;
        Tool.Active = true;
        Tool.Position = new(left, cell.GetFrozenPosition().Y, 0);
        _spring.Start = left;
        Tool.LocalScale = new Vector3(1.2f, 0.85f, 1);
        _wind.Play();
        AudioManager.Play(AudioTag.BoosterBoxing);

        var reach = grid[grid.Width - 1, cell.Y].GetFrozenPosition().X - HitDistance;
        var sweep = new Sequence().Of(Tool).Append(Tool.MoveXTo(reach, (reach - left) * SecondsPerUnit).Ease(Ease.Linear));
        for (var x = 0; x < grid.Width; x++)
        {
            var hit = grid[x, cell.Y];
            sweep.CallAt((hit.GetFrozenPosition().X - HitDistance - left) * SecondsPerUnit, () => Hit(hit, Direction.Left, ExplodeReason.BoxingGlove));
        }
        yield return sweep;

        var bounce = new Sequence().Of(Tool)
            .Append(Tool.MoveXTo(right, BounceSeconds).Ease(Ease.OutElastic, 1))
            .Join(Tool.ScaleTo(1, BounceSeconds).Ease(Ease.OutElastic, 1))
            .CallAt(0.05f, () => ShakeScreen(grid.CurrentLevel))
            .Interval(RestSeconds);
        yield return bounce;
        yield return Tool.MoveXTo(left, ReturnSeconds).Ease(Ease.InQuart);
        Tool.Active = false;
    }

    private void ShakeScreen(Level level)
    {
        _wind.Stop();
        ParticlePool.PlayParticle(BoosterEffects.GloveHit, new Vector3(screen.Center.Right - 0.3f, Tool.Position.Y, 0));
        level.CurrentLevelBuilder.Shake(0.08f, 0.3f, 0.3f, ShakeDirection.X);
    }
}
