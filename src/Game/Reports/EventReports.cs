using Lumo.Game.Data;

namespace Lumo.Game.Reports;

/// <summary>What the player does in the timed events, and what they bring.</summary>
public static class EventReports
{
    /// <summary>The player has opened the chest of the team, or the team has not filled it in time.</summary>
    /// <param name="progress">Stars that the team has collected.</param>
    public static Report TeamChest(int eventId, int progress, int target, Goods? rewards) =>
        Report.Of("TeamChest", rewards == null ? 0 : 1, Report.Text(UserIdHelper.Instance.TeamId), Report.Text(eventId), Payload.Of(
        [
            ("star_count_goal", target),
            ("star_count_collected", progress),
            .. rewards == null ? [] : new[] { Payload.Gifts(rewards) },
            Payload.Inventory(),
        ]));

    public static Report LeagueClaim(RankReward? reward) =>
        Report.Of("CLRewardClaim", data: Payload.Of(Payload.GiftsWithRefill(List(reward)), Payload.Inventory()));

    public static Report StarTournamentClaim(int eventId, int rank, RankReward? reward) => Report.Of("STClaim", rank, UserIdHelper.Instance.NickName,
        Report.Text(eventId), Payload.Of(Payload.GiftsWithRefill(List(reward)), Payload.Inventory()));

    /// <param name="rank">That of the team.</param>
    /// <param name="members">Those who share what the team gets.</param>
    public static Report TeamTournamentClaim(int eventId, int rank, int members, RankReward? reward) =>
        Report.Of("TTClaim", rank, Report.Text(UserIdHelper.Instance.TeamId), Report.Text(eventId),
            Payload.Of(("member_count", members), Payload.Gifts(List(reward)), Payload.Inventory()));

    /// <summary>The player has looked at the ranking of the champions league.</summary>
    public static Report CLLeaderboardOpen() => Report.Of("CLLeaderboardOpen");

    /// <summary>The player has chosen a name for the champions league.</summary>
    public static Report LeagueNickname(string nickname) => Nickname(2, nickname);

    /// <summary>The player has chosen a name for the star tournament.</summary>
    public static Report StarTournamentNickname(string nickname) => Nickname(3, nickname);

    private static Report Nickname(int place, string nickname) => Report.Of("Nickname", place, "", nickname, Payload.Of(("country", ""), Payload.Coins()));

    private static (InventoryItemType Item, int Amount)[] List(RankReward? reward) => reward == null ? [] : [(reward.Id, reward.Amount)];
}
