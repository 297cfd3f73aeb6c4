namespace Lumo.Game.Data;

/// <summary>How much the player has of something.</summary>
/// <param name="Synced">False from a change on this device until the backend has confirmed it.</param>
public sealed record InventoryItemEntity(InventoryItemType ItemId, int Amount, bool Synced) : Entity;
