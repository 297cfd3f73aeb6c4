using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>The player's group in the champions league as rows of a ranking.</summary>
internal static class LeagueRows
{
    public static readonly RankingColumns Columns = new() { HasRewards = true, ScorePicture = Art.Ui.League };

    /// <summary>Null as long as the backend has not told of the group.</summary>
    public static IReadOnlyList<RankingRow>? Read()
    {
        var league = ChampionsLeagueHelper.Instance;
        var rewards = league.GetRewards() ?? RankRewards.None;
        var user = UserIdHelper.Instance.UserId.ToString();
        return league.Leaderboard?.Select((member, i) =>
            new RankingRow(i + 1, member.Nickname, member.Score) { IsOwn = member.Id == user, Reward = rewards.Of(i + 1) }).ToList();
    }
}
