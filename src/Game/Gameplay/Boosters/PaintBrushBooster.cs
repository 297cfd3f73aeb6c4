namespace Lumo.Game.Gameplay;

/// <summary>The paint brush gives a cube another colour, which the player picks.</summary>
public sealed class PaintBrushBooster(SceneObject start) : Booster
{
    private const float FlightSeconds = 0.2f;

    private MatchType _color;

    public override InventoryItemType Item => InventoryItemType.PaintBrush;
    public override bool CanBeUsedOn(Cell cell) => !cell.HasCellItem() && base.CanBeUsedOn(cell);
    protected override bool CanBeUsedOn(Item item) => item.CanBeExplodedByBooster() && item.CanBePaint();

    protected override SceneObject BuildTool() => new("PaintBrush", active: false) { Draw(Art.Boosters.PaintBrush) };

    public override void Prepare(Cell cell, Action<bool> ready) => cell.CurrentGrid.CurrentLevel.Host.PickColor(color =>
    {
        _color = color;
        ready(color != MatchType.None);
    });

    public override IEnumerator<Wait> Work(Cell cell)
    {
        Tool.Active = true;
        Tool.Position = start.Position;
        yield return Tool.MoveTo(cell.GetFrozenPosition(), FlightSeconds).Ease(Ease.OutSine);
        Tool.Active = false;
        if (cell.CurrentItem is ICanBePaint paintable) paintable.Paint(_color);
    }
}
