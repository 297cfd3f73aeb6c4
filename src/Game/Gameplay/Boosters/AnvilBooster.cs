namespace Lumo.Game.Gameplay;

/// <summary>The anvil falls through a column, from behind the panel above the board down to the one below.</summary>
public sealed class AnvilBooster(GamePlayCameraSizer screen) : Booster
{
    /// <summary>The sound of the fall is made for this time.</summary>
    private const float FallSeconds = 0.85f;

    /// <summary>It hits a cell when it is that much above it, and lands that much above the ground.</summary>
    private const float HitHeight = 0.6f;

    private const float RestSeconds = 0.1f;

    /// <summary>It falls behind the panels.</summary>
    private const int FallOrder = 2100;

    private readonly Sprite _iron = new(Art.Boosters.AnvilLarge) { Layer = Layers.Mechanics, Order = FallOrder, Enabled = false };
    private readonly Particles _smoke = new(BoosterEffects.AnvilTrail) { Layer = Layers.Mechanics, Order = FallOrder - 1, PlaysOnWake = false };

    public override InventoryItemType Item => InventoryItemType.Anvil;
    public override bool WaitsForFalls => true;
    protected override bool CanBeUsedOn(Item item) => item.BoosterAnvilCanBeUsed();

    protected override SceneObject BuildTool() => new("Anvil", scale: 1.2f) { _iron, new SceneObject("Smoke", at: new(0, 0.4f)) { _smoke } };

    public override IEnumerator<Wait> Work(Cell cell)
    {
        var (top, ground) = (screen.Center.Top + 1, screen.Center.Y + HitHeight);
        Tool.Position = new(cell.GetFrozenPosition().X, top, 0);
        _iron.Enabled = true;
        _smoke.Play();
        AudioManager.Play(AudioTag.BoosterAnvil);

        var fall = new Sequence().Of(Tool).Append(Tool.MoveYTo(ground, FallSeconds).Ease(Ease.Linear)).Ease(Ease.InQuad);
        for (var y = cell.CurrentGrid.Height - 1; y >= 0; y--)
        {
            var hit = cell.CurrentGrid[cell.X, y];
            fall.CallAt((top - hit.GetFrozenPosition().Y - HitHeight) / (top - ground) * FallSeconds, () => Hit(hit, Direction.Up, ExplodeReason.Anvil));
        }
        yield return fall;
        PlayHit(cell.CurrentGrid.CurrentLevel);
        yield return Wait.Seconds(RestSeconds);
    }

    /// <summary>It bursts on the ground, and all trembles.</summary>
    private void PlayHit(Level level)
    {
        _smoke.Stop();
        _iron.Enabled = false;
        ParticlePool.PlayParticle(BoosterEffects.AnvilHit, Tool.Position);
        level.CurrentLevelBuilder.Shake(0.2f, 0.3f, 0, ShakeDirection.Y);
    }
}
