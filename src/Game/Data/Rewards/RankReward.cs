namespace Lumo.Game.Data;

/// <summary>What a rank in an event brings.</summary>
public sealed record RankReward(InventoryItemType Id, int Amount, int Rank);
