using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>Shows the player's group in the star tournament, ranked by stars.</summary>
public abstract class StarTournamentDialog : OnCloseCallbackDialog
{
    private static readonly RankingColumns Columns = new() { HasBadges = true, HasRewards = true, Referral = Referral.StarLeaderboard };

    private RankingList _list = null!;

    /// <summary>Null when there is none any more.</summary>
    protected StarTournamentEventManager? Tournament { get; } = GeneralEventManager.Instance.StarTournament;

    /// <summary>The player's, or 0.</summary>
    protected int Rank { get; private set; }

    protected RankReward? Reward { get; private set; }

    /// <param name="room">Its measures.</param>
    /// <param name="head">Stands above the list.</param>
    /// <param name="foot">Stands below it.</param>
    protected SceneObject Build(TallDialog room, SceneObject head, params SceneObject[] foot)
    {
        _list = RankingList.Build(room, Columns);
        return room.Build(Term.StarTournament, [_list.Object], [head], foot);
    }

    /// <summary>Fills the list with what the backend has said last. Without that the dialog closes.</summary>
    /// <returns>False when it does.</returns>
    protected bool CreateLeaderboard()
    {
        if (Tournament?.Leaderboard is not { } members)
        {
            Neighbours.Map.ShowError(Term.Error_Connection);
            Close();
            return false;
        }
        var (user, rewards) = (UserIdHelper.Instance.UserId, Tournament.GetRewards());
        RankingRow[] rows =
        [
            .. members.OrderByDescending(static member => member.StarCount).ThenBy(static member => member.UserId).Select((member, i) =>
                new RankingRow(i + 1, member.Nickname, member.StarCount)
                {
                    IsOwn = member.UserId == user,
                    Remark = member.TeamName,
                    Badge = string.IsNullOrEmpty(member.TeamName) ? null : member.TeamBadge,
                    TeamId = member.TeamId,
                    Reward = rewards.Of(i + 1),
                }),
        ];
        var own = Array.Find(rows, static row => row.IsOwn);
        (Rank, Reward) = (own?.Rank ?? 0, own?.Reward);
        _list.Show(rows);
        return true;
    }
}
