namespace Lumo.Game.Gameplay;

/// <summary>A machine that shoots balloons over the board. Each takes the place of a cube.</summary>
public sealed class BalloonGeneratorItem : ThrowerItem
{
    protected override int Needed => CurrentLevel!.CanGenerateCount(ItemType.Balloon);
    protected override (Clip Awake, Clip Asleep) Clips => BalloonGeneratorLook.Clips;

    public override int GetScore() => 0;
    public override void SetUp(ItemFactory factory) => TurnTo(right: Description.TiledEditorId != TiledEditorId.BalloonGenerator2);

    /// <summary>Cubes at rest come first, then those that still come in, and gaps last.</summary>
    protected override Cell? FindTarget()
    {
        var best = CurrentCell!.CurrentGrid.WalkOnExistings()
            .Where(static cell => !cell.ReservedForGeneratorItem && !cell.HasCellItem() && (!cell.HasItem || CanReplace(cell.CurrentItem!)))
            .GroupBy(static cell => !cell.HasItem ? 2 : cell.IsFilling || cell.CurrentItem!.IsFalling || cell.CurrentItem.FilledNewly ? 1 : 0)
            .MinBy(static group => group.Key);
        return best is null ? null : Chance.Play.Pick(best.ToList());
    }

    private static bool CanReplace(Item item) =>
        item.GetItemType() is >= ItemType.SolidColor1 and < ItemType.SolidColor6 && item.ToBeExplodedBy != ExplodeReason.Disco;

    /// <summary>The balloon counts as on the board from now on, so that no other is thrown or falls in its stead.</summary>
    protected override void ThrowTo(Cell target)
    {
        var level = CurrentLevel!;
        level.IncreaseItemCountOnGrid(ItemType.Balloon);
        target.ReserveForItem(ItemType.Balloon);
        var mouth = BalloonGeneratorLook.Mouth;
        BalloonGeneratorLook.Throw(Object.Position + new Vector3(mouth.X * Side, mouth.Y, 0), Side, target.GetFrozenPosition()).OnDone(() =>
        {
            AudioManager.Play(AudioTag.ItemBalloonGenerator2);
            target.ApplyReservedItem();
            // by now it counts itself
            level.DecreaseItemCountOnGrid(ItemType.Balloon);
        });
    }

    protected override void Sleep()
    {
        base.Sleep();
        AudioManager.Play(AudioTag.ItemBalloonGenerator2);
    }
}
