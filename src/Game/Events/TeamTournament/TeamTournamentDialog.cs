using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>Shows how the teams stand in the team tournament, and what each member of the player's team has done for it.</summary>
public abstract class TeamTournamentDialog : OnCloseCallbackDialog
{
    /// <summary>Ranks that bring coins.</summary>
    protected const int RewardedRanks = 5;

    private static readonly RankingColumns TeamColumns = new()
    {
        HasBadges = true,
        HasRewards = true,
        CoinRanks = RewardedRanks,
        SeparatesCoins = true,
        Referral = Referral.TeamTournament,
    };

    private static readonly RankingColumns MemberColumns = new();

    private RankingList _teams = null!, _myTeam = null!;

    /// <summary>Null when there is none any more.</summary>
    protected TeamTournamentEventManager? Tournament { get; } = GeneralEventManager.Instance.TeamTournament;

    /// <summary>Of the player's team, or 0.</summary>
    protected int TeamRank { get; private set; }

    /// <summary>The player's share of what the team gets, or null.</summary>
    protected RankReward? Reward { get; private set; }

    /// <summary>
    /// A prize is shared equally, and each share is rounded up to tens. Nobody to share it with means that nothing is known about it yet.
    /// </summary>
    public static int ShareOf(int prize, int members) => members <= 0 || prize <= 0 ? 0 : (prize / members + 9) / 10 * 10;

    /// <summary>Called when both lists are filled.</summary>
    /// <param name="success">With what the backend has just said, not with something older.</param>
    protected abstract void ListsCreated(bool success);

    protected override void OnStart()
    {
        if (Tournament is not { } tournament) return;
        if (tournament.ShouldUpdateFromBackend)
            BackendCaller.Instance.Send(new TtGetStatusCommand(tournament.EventId, tournament.GroupId, UserIdHelper.Instance.TeamId, OnCommandResponse));
        else OnCommandResponse(true);
    }

    /// <param name="room">Its measures.</param>
    /// <param name="head">Stands above the lists.</param>
    /// <param name="foot">Stands below them.</param>
    protected SceneObject Build(TallDialog room, SceneObject head, params SceneObject[] foot)
    {
        var (at, size) = (room.List, room.ListSize);
        at.Y -= SheetTabs.Height / 2;
        size.Y -= SheetTabs.Height;
        (_teams, _myTeam) = (RankingList.Build(at, size, TeamColumns), RankingList.Build(at, size, MemberColumns));
        var tabs = SheetTabs.Build(at with { Y = at.Y + size.Y / 2 }, size.X,
            (Term.TeamTournamentTeams, _teams.Object), (Term.TeamTournamentMyTeam, _myTeam.Object));
        return room.Build(Term.TeamTournament, [_teams.Object, _myTeam.Object], [tabs, head], foot);
    }

    /// <summary>Without an answer the last known lists serve.</summary>
    private void OnCommandResponse(bool success)
    {
        if (this == null) return;
        if (Tournament is not { Leaderboard: { Count: > 0 } teams, MyTeam: { } members })
        {
            Neighbours.Map.ShowError(Term.Error_Connection);
            Close();
            return;
        }
        _teams.Show(RankTeams(teams));
        _myTeam.Show(RankMembers(members));
        ListsCreated(success);
    }

    private RankingRow[] RankTeams(IReadOnlyList<TtTeamInfo> teams)
    {
        var (own, prizes) = (UserIdHelper.Instance.TeamId, Tournament!.Config.Rewards);
        RankingRow[] rows =
        [
            .. teams.OrderByDescending(static team => team.StarCount).ThenBy(static team => team.TeamId).Select((team, i) =>
                new RankingRow(i + 1, team.TeamName, team.StarCount)
                {
                    IsOwn = team.TeamId == own,
                    Badge = team.TeamBadge,
                    TeamId = team.TeamId,
                    Reward = PrizeOf(i + 1) is > 0 and var prize ? new RankReward(InventoryItemType.Coins, prize, i + 1) : null,
                }),
        ];
        TeamRank = Array.Find(rows, static row => row.IsOwn)?.Rank ?? 0;
        var share = ShareOf(PrizeOf(TeamRank), Tournament.RewardedMemberCount);
        Reward = share > 0 ? new RankReward(InventoryItemType.Coins, share, TeamRank) : null;
        return rows;

        int PrizeOf(int rank) => rank >= 1 && rank <= Math.Min(RewardedRanks, prizes.Count) ? prizes[rank - 1] : 0;
    }

    /// <summary>Those who don't take part stand below a line.</summary>
    private static List<RankingRow> RankMembers(IReadOnlyList<TtMemberInfo> members)
    {
        var (user, leader) = (UserIdHelper.Instance.UserId, Neighbours.Teams.Leader);
        var ranked = members.OrderByDescending(static member => member.Progress).ThenBy(static member => member.Disabled).ToList();
        var rows = ranked.Select((member, i) => new RankingRow(i + 1, member.Nick, member.Progress)
        {
            IsOwn = member.Id == user,
            Remark = member.Id == leader ? Localization.Get(Term.TeamLeader) : null,
        }).ToList();
        if (ranked.FindIndex(static member => member.Disabled == 1) is >= 0 and var first)
            rows.Insert(first, new RankingRow(0, "", 0) { Divider = Localization.Get(Term.TeamTournamentDisabled) });
        return rows;
    }
}
