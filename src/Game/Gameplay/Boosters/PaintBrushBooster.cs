namespace Lumo.Game.Gameplay;

/// <summary>The paint brush gives a cube another colour, which the player picks.</summary>
public sealed class PaintBrushBooster : Booster
{
    private const float FlightSeconds = 0.2f;

    private MatchType _color;

    public required SceneObject Brush { get; init; }

    /// <summary>Where it comes from.</summary>
    public required SceneObject Start { get; init; }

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
        Brush.Active = true;
        Brush.Position = Start.Position;
        yield return Brush.MoveTo(cell.GetFrozenPosition(), FlightSeconds).Ease(Ease.OutSine);
        Brush.Active = false;
        if (cell.CurrentItem is ICanBePaint paintable) paintable.Paint(_color);
    }
}
