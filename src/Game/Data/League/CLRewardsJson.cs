namespace Lumo.Game.Data;

/// <summary>The prizes of the champions league.</summary>
public sealed record CLRewardsJson(IReadOnlyList<CLRewardItem> Rewards);
