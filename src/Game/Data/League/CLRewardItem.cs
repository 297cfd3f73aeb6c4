namespace Lumo.Game.Data;

/// <summary>A part of the prize for one rank.</summary>
public sealed record CLRewardItem(InventoryItemType Id, int Amount, int Rank);
