namespace Lumo.Game.Data;

/// <summary>The prizes of the champions league.</summary>
public sealed record CLRewardsJson(IReadOnlyList<CLRewardItem> Rewards);

/// <summary>A part of the prize for one rank.</summary>
public sealed record CLRewardItem(InventoryItemType Id, int Amount, int Rank);
