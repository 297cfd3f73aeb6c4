namespace Lumo.Game.Gameplay;

/// <summary>The paint brush gives a cube another colour, which the player picks.</summary>
public sealed class PaintBrushBooster(SceneObject brush, SceneObject start) : Booster
{
    private const float FlightSeconds = 0.2f;

    private MatchType _color;

    public override InventoryItemType Item => InventoryItemType.PaintBrush;
    public override bool CanBeUsedOn(Cell cell) => !cell.HasCellItem() && base.CanBeUsedOn(cell);
    protected override bool CanBeUsedOn(Item item) => item.CanBeExplodedByBooster() && item.CanBePaint();

    public override void Prepare(Cell cell, Action<bool> ready) => cell.CurrentGrid.CurrentLevel.CurrentLevelBuilder.Host.PickColor(color =>
    {
        _color = color;
        ready(color != MatchType.None);
    });

    public override IEnumerator<Wait> Work(Cell cell)
    {
        brush.Active = true;
        brush.Position = start.Position;
        yield return brush.MoveTo(cell.GetFrozenPosition(), FlightSeconds).Ease(Ease.OutSine);
        brush.Active = false;
        if (cell.CurrentItem is ICanBePaint paintable) paintable.Paint(_color);
    }
}
