namespace Lumo.Game.Events;

/// <summary>The prizes of a team tournament.</summary>
/// <param name="Rewards">Coins for a whole team, the first rank first.</param>
/// <param name="UserRewardLimit">A prize is shared among so many members at least.</param>
public sealed record TtConfigJson(IReadOnlyList<int> Rewards, int UserRewardLimit);
