namespace Lumo.Game.Gameplay;

/// <summary>The anvil falls through a column, from behind the panel above the board down to the one below.</summary>
public sealed class AnvilBooster : Booster
{
    /// <summary>The sound of the fall is made for this time.</summary>
    private const float FallSeconds = 0.85f;

    /// <summary>It hits a cell when it is that much above it, and lands that much above the ground.</summary>
    private const float HitHeight = 0.6f;

    private const float RestSeconds = 0.1f;

    public required SceneObject Anvil { get; init; }
    public required Sprite AnvilSpriteRenderer { get; init; }
    public required Particles TrailSmokeParticle { get; init; }
    public required GamePlayCameraSizer Screen { get; init; }
    public required SceneObject[] ShakePanels { get; init; }

    public override InventoryItemType Item => InventoryItemType.Anvil;
    public override bool WaitsForFalls => true;
    protected override bool CanBeUsedOn(Item item) => item.BoosterAnvilCanBeUsed();

    public override IEnumerator<Wait> Work(Cell cell)
    {
        var (top, ground) = (Screen.Center.Top + 1, Screen.Center.Y + HitHeight);
        Anvil.Position = new(cell.GetFrozenPosition().X, top, 0);
        AnvilSpriteRenderer.Enabled = true;
        TrailSmokeParticle.Play();
        AudioManager.Play(AudioTag.BoosterAnvil);

        var fall = new Sequence().Of(Anvil).Append(Anvil.MoveYTo(ground, FallSeconds).Ease(Ease.Linear)).Ease(Ease.InQuad);
        for (var y = cell.CurrentGrid.Height - 1; y >= 0; y--)
        {
            var hit = cell.CurrentGrid[cell.X, y];
            fall.CallAt((top - hit.GetFrozenPosition().Y - HitHeight) / (top - ground) * FallSeconds, () => Hit(hit, Direction.Up, ExplodeReason.Anvil));
        }
        yield return fall;
        PlayHit();
        yield return Wait.Seconds(RestSeconds);
    }

    /// <summary>It bursts on the ground, and all trembles.</summary>
    private void PlayHit()
    {
        TrailSmokeParticle.Stop();
        AnvilSpriteRenderer.Enabled = false;
        ParticlePool.PlayParticle(BoosterEffects.AnvilHit, Anvil.Position);
        foreach (var panel in ShakePanels) panel.Shake(0.2f, 0.3f, 0, ShakeDirection.Y);
    }
}
