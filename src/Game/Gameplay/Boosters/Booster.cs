namespace Lumo.Game.Gameplay;

/// <summary>What a booster does on the board, once the player has chosen a cell.</summary>
public abstract class Booster : Component
{
    /// <summary>Before the panels.</summary>
    protected const int ToolOrder = 250;

    public abstract InventoryItemType Item { get; }

    /// <summary>What appears on the board; off until the booster is used.</summary>
    protected SceneObject Tool => field ??= BuildTool();

    /// <summary>The next move waits until all that it lets fall has landed.</summary>
    public virtual bool WaitsForFalls => false;

    /// <summary>Whether the player may choose a cell. Special items are not for boosters; what covers a cell always is.</summary>
    public virtual bool CanBeUsedOn(Cell cell) =>
        cell.HasCellItem() || cell is { HasItem: true, CurrentItem: { } item } && !item.IsSpecialItem() && CanBeUsedOn(item);

    /// <summary>Does what has to be done before the booster is spent, and says whether it can go on.</summary>
    public virtual void Prepare(Cell cell, Action<bool> ready) => ready(true);

    /// <summary>Nothing falls while it runs.</summary>
    public abstract IEnumerator<Wait> Work(Cell cell);

    /// <summary>Takes its place in the scene, beside its tool.</summary>
    public Booster Enter()
    {
        new SceneObject("Booster") { this, Tool }.Enter();
        return this;
    }

    protected abstract SceneObject BuildTool();

    protected abstract bool CanBeUsedOn(Item item);

    protected static Sprite Draw(Picture picture) => new(picture) { Layer = Layers.UI, Order = ToolOrder };

    /// <summary>Hits a cell, if there is anything that a booster can hit.</summary>
    protected static void Hit(Cell cell, Direction comingFrom, ExplodeReason reason)
    {
        var item = cell.HasItem ? cell.CurrentItem : null;
        if (!cell.HasCellItem() && item?.CanBeExplodedByBooster() != true) return;
        cell.CurrentGrid.ExplodeCell(cell, new Hit { Reason = reason, ComingFrom = comingFrom });
        cell.CurrentGrid.CurrentLevel.JellyItemManager.ResetExplodeCounter();
    }
}
