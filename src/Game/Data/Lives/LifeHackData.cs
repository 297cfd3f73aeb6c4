namespace Lumo.Game.Data;

/// <summary>What the player had when a trick with the clock was found.</summary>
/// <param name="Level">The next level to play.</param>
/// <param name="Stage">The stage of the league, 0 outside it.</param>
public sealed record LifeHackData(int Level, int Stage, IReadOnlyList<InventoryItemEntity> Inventory)
{
    public int AmountOf(InventoryItemType type) => Inventory.FirstOrDefault(item => item.ItemId == type)?.Amount ?? 0;
}
