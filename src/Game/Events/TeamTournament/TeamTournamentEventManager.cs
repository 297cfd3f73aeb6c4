using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>
/// The team tournament. Teams of a group collect stars, and the members of the best share coins. The backend knows the groups
/// and who is rewarded; here is kept what it has said last, and what the player has yet to be shown of it.
/// </summary>
public sealed class TeamTournamentEventManager() : TournamentEventManager(KeyTeamTournament, Temp)
{
    public const int MinLevel = 21;

    private const string KeyTeamTournament = "TeamTournament", Temp = "TempTeamTournament";

    /// <summary>Seconds that must be left, so that a team can still win something.</summary>
    private const int AnnouncementTime = 25 * 60 * 60;

    /// <summary>Seconds for which the result can be looked at once the reward is taken.</summary>
    private const int AdditionalExtraTime = 24 * 60 * 60;

    /// <summary>Seconds for which an answer counts as up to date.</summary>
    private const int FreshSeconds = 10;

    private static readonly TtConfigJson NoConfig = new([], 0);

    private long _lastUpdate;

    public TeamTournamentStatus Status { get; private set; }

    /// <summary>Unix seconds until which the result can be seen; 0 as long as nobody has taken the reward.</summary>
    public long ExtraTime { get; private set; }

    /// <summary>The player doesn't take part, for having changed the team meanwhile.</summary>
    public bool IsUserDisabled { get; private set; }

    /// <summary>The teams of the group; null before the backend has named them.</summary>
    public IReadOnlyList<TtTeamInfo>? Leaderboard { get; private set; }

    public IReadOnlyList<TtMemberInfo>? MyTeam { get; private set; }

    /// <summary>Members who share what the team gets.</summary>
    public int RewardedMemberCount { get; private set; }

    public bool ShouldUpdateFromBackend => _lastUpdate == 0 || Now - _lastUpdate > FreshSeconds;

    public bool ShouldShowDisplayButton =>
        LevelHelper.Instance.GetHighestLevelUserWon() >= MinLevel && !IsUserDisabledAndTeamNotJoined
        && (IsBeforeJoining && Duration > AnnouncementTime || IsWaitingForClaim || IsInExtraTime);

    public override bool ShouldShowAnnouncementPopup => IsNews && ShouldShowDisplayButton;

    public override bool ShouldShowInfoPopup => HasJoined && ShouldShowDisplayButton;

    public override bool ShouldShowClaimButton => Status == TeamTournamentStatus.Finished && ExtraTime == 0 && ShouldShowDisplayButton;

    /// <summary>Without prizes when they can't be read.</summary>
    public TtConfigJson Config => RankRewards.Read<TtConfigJson>(Event?.Data ?? "") is { Rewards: not null } config ? config : NoConfig;

    protected override long PrizeId => EventId;

    private static long Now => DateTimeExtensions.NowInTotalSeconds();

    private bool IsBeforeJoining => Status <= TeamTournamentStatus.Open;

    protected override bool IsWaitingForClaim => Status is TeamTournamentStatus.Joined or TeamTournamentStatus.Finished && ExtraTime <= 0;

    private bool IsInExtraTime => ExtraTime > Now && ExtraTime - Now <= AdditionalExtraTime;

    private bool IsUserDisabledAndTeamNotJoined => IsUserDisabled && (IsBeforeJoining || !FastPropertiesHelper.Instance.IsInSocialTeam);

    /// <summary>Goes on with the tournament of a player who has come back.</summary>
    public static void InsertTempEvents() => InsertTempEvents(Temp + KeyTeamTournament, EventTypes.TeamTournament);

    /// <summary>Brings the icon on the map up to date.</summary>
    public static void PrepareDisplay() => Neighbours.Map.ShowTeamTournament();

    public void UpdateFromBackend(TtStatusResponseMessage response)
    {
        IsThrottled = HasJoined = false;
        _lastUpdate = Now;
        if (GroupId != 0 && GroupId != response.GroupId) Status = TeamTournamentStatus.Error;
        GroupId = response.GroupId;
        var status = (TeamTournamentStatus)response.Status;
        if (IsBeforeJoining && (status == TeamTournamentStatus.Joined || status == TeamTournamentStatus.Finished && response.Claimed == 0))
            HasJoined = true;
        Status = status;
        if (!IsBeforeJoining) IsNews = false;
        IsUserDisabled = response.Disabled == 1;
        if (IsUserDisabled)
        {
            HasJoined = IsNews = false;
            if (Status == TeamTournamentStatus.Finished && ExtraTime == 0) StartExtraTime();
        }
        if (Status >= TeamTournamentStatus.Joined) TakeRanking(response);
        Persist();
    }

    /// <summary>The team of an id, or null.</summary>
    public TtTeamInfo? ParseMyTeamInfo(long teamId) => Leaderboard?.FirstOrDefault(team => team.TeamId == teamId);

    /// <summary>The player has left the team.</summary>
    /// <param name="disabled">The team takes part, so the player can't do so with another one.</param>
    public void LeaveTeam(bool disabled)
    {
        IsUserDisabled |= disabled;
        (ExtraTime, Status, GroupId) = (0, TeamTournamentStatus.Error, 0);
        Persist();
    }

    public override bool TryReset() => !ShouldShowDisplayButton && base.TryReset();

    public override void ResetAfterLogout() => Park();

    private void TakeRanking(TtStatusResponseMessage response)
    {
        (Leaderboard, MyTeam) = (response.Teams, response.Members);
        RewardedMemberCount = Math.Max(response.Count, Config.UserRewardLimit);
        if (response.TeamId == 0 || Leaderboard.Count == 0 || MyTeam.Count == 0) HasJoined = false;
        var isClaimed = response.Claimed == 1;
        if (!isClaimed && !IsUserDisabled && FindPaidRank(PrizeId) is { } rank)
        {
            // the claim has never arrived, but the player has got the share
            BackendCaller.Instance.Send(new TtClaimCommand(EventId, rank));
            isClaimed = true;
        }
        if (!isClaimed && !IsUserDisabled) ExtraTime = 0;
        else if (isClaimed && ExtraTime == 0) StartExtraTime();

        // the backend knows better which team the player is in
        var user = UserIdHelper.Instance;
        if (response.TeamId == 0)
        {
            user.UpdateUserTeam(0, "", 0);
            (Status, GroupId, ExtraTime) = (TeamTournamentStatus.Error, 0, 0);
        }
        else if (ParseMyTeamInfo(response.TeamId) is { } team && (user.TeamId != team.TeamId || user.TeamMemberCount != MyTeam.Count))
            user.UpdateUserTeam(team.TeamId, team.TeamName, MyTeam.Count);
    }

    private void StartExtraTime() => ExtraTime = Now + AdditionalExtraTime;

    protected override Command Claim(int rank, Action<bool>? onComplete) => new TtClaimCommand(EventId, rank, onComplete);

    protected override void UpdateStateAsClaimed()
    {
        StartExtraTime();
        Persist();
    }

    protected override void ReadState()
    {
        (Status, GroupId, ExtraTime, IsUserDisabled) = (TeamTournamentStatus.Error, 0, 0, false);
        var stored = LoadState();
        // a reward that waits is kept, also when the event has got another number
        if (stored is [var id, var status, var group, var extra, var disabled]
            && (id == Write() || status.ToNumber<int>() >= (int)TeamTournamentStatus.Joined && extra.ToNumber<long>() <= 0))
        {
            (Status, GroupId) = ((TeamTournamentStatus)status.ToNumber<int>(), group.ToNumber<long>());
            (ExtraTime, IsUserDisabled) = (extra.ToNumber<long>(), disabled.ToNumber<int>() == 1);
            return;
        }
        IsNews = stored is null or { Length: 5 };
        Persist();
    }

    private void Persist()
    {
        SaveState((long)Status, GroupId, ExtraTime, IsUserDisabled ? 1 : 0);
        PrepareDisplay();
    }
}
