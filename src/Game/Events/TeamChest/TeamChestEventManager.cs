using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;
using Lumo.Game.Reports;

namespace Lumo.Game.Events;

/// <summary>
/// The chest of a team. All members fill it with the stars of their wins, and if it is full in time, each of them opens it once.
/// </summary>
public sealed class TeamChestEventManager() : AbstractEventManager(KeyDisplayStatus)
{
    public const int MinLevel = 22;

    /// <summary>What <see cref="TeamChestEntity.Status"/> says of a member who can open the chest, and of one who has done so.</summary>
    public const int UserNotClaimed = 0, UserClaimed = 1;

    private const string KeyDisplayStatus = "TeamChestDisplayStatus", KeyChestInfo = "TeamChestInfo";
    private const int Day = 24 * 60 * 60, DaysToOpen = 3;

    private long _extendedTime;

    /// <summary>Stars that fill it.</summary>
    public int ChestTarget { get; private set; }

    /// <summary>The member who leads the team.</summary>
    public long TeamLeader { get; private set; }

    /// <summary>Emblem of the team by its name.</summary>
    public string TeamBadge { get; private set; } = "";

    public TeamChestState DisplayState { get; private set; }

    /// <summary>The chest is new to the player.</summary>
    public bool ShouldShowInfoPopupAutomatically { get; private set; }

    /// <summary>Seconds for which it can be seen, and opened if it is full.</summary>
    public long ExtendedDuration => Math.Max(0, _extendedTime - Now);

    /// <summary>The team with its stars; null before the backend has told of it.</summary>
    public TeamChestEntity? ChestEntity => TeamChestDao.Instance.GetTeamChestEntity(EventId);

    /// <summary>The members with theirs, most stars first.</summary>
    public IReadOnlyList<TeamChestEntity> ChestMembers => TeamChestDao.Instance.GetTeamChestMembers(EventId) ?? [];

    private static SimpleSyncPropertiesDAO Synced => SimpleSyncPropertiesDAO.Instance;
    private static long Now => DateTimeExtensions.NowInTotalSeconds();
    private static bool IsInTeam => FastPropertiesHelper.Instance.IsInSocialTeam;

    private long EndTime => Event?.EndTime ?? 0;

    /// <summary>The backend has heard that the player has opened the chest.</summary>
    public static void ClaimRewardsSynced() => Synced.DeleteByKey(KeyChestInfo);

    /// <summary>Brings the icon on the map up to date.</summary>
    public static void PrepareTeamChestDisplay() => Neighbours.Map.ShowTeamChest();

    /// <summary>The team whose chest the player has opened without the backend knowing of it yet; 0 for none.</summary>
    public static long ClaimedTeamId() => Synced.FindValueByKey(KeyChestInfo).ToNumber<long>();

    public override void ProcessData(EventEntity announced)
    {
        if (Event != null && Event.Id != announced.Id) EventDataHelper.Instance.RemoveEvent(EventId);
        Take(announced);
        ReadState();
        ReadChestInfo();
    }

    public void PersistTeamChestInfo(TcStatusResponseMessage response)
    {
        // the backend has not yet heard that the player has opened this one
        if (response.TeamInfo is { } team && team.Id == ClaimedTeamId()) return;
        var state = (TeamChestStatus)response.Status switch
        {
            TeamChestStatus.Claimed when response.Progress < response.Target => TeamChestState.Open,
            TeamChestStatus.Claimed or TeamChestStatus.Failed => TeamChestState.Finished,
            TeamChestStatus.Succeed => TeamChestState.Succeed,
            _ => TeamChestState.Open,
        };
        (ChestTarget, TeamLeader, TeamBadge) = (response.Target, response.TeamInfo?.Manager ?? 0, response.TeamInfo?.Badge ?? "");
        var info = $"{ChestTarget}:{TeamLeader}:{TeamBadge}";
        SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(KeyChestInfo, info);
        TeamChestDao.Instance.UpdateAllFromBackend(response);
        if (state != DisplayState) MoveTo(state);
    }

    /// <summary>The player brings stars.</summary>
    public void LevelWin(int stars)
    {
        if (DisplayState == TeamChestState.Open && IsInTeam) TeamChestDao.Instance.IncrementUserStarCount(UserIdHelper.Instance.UserId, EventId, stars);
    }

    /// <summary>The player has opened the chest and got what was in it.</summary>
    public void ClaimRewards(Goods rewards)
    {
        var user = UserIdHelper.Instance;
        TeamChestDao.Instance.UpdateUserStatus(user.UserId, UserClaimed);
        MoveTo(TeamChestState.Finished, rewards);
        Synced.UpdateOrCreateValueByKey(KeyChestInfo, user.TeamId.ToString(), synced: false);
        PushTags.Set("TcClaimedTag", EventId.ToString());
        BackendCaller.Instance.Send(new SyncInventoryCommand(), new TcClaimCommand(user.TeamId, EventId));
    }

    /// <summary>The player is in that team no more.</summary>
    public void LeaveTeam()
    {
        if (Duration > 0)
        {
            TeamChestDao.Instance.RemoveAll();
            MoveTo(TeamChestState.Open);
            return;
        }
        GeneralEventManager.Instance.ResetAndRemoveEvent(EventTypes.TeamChest, EventId);
        PrepareTeamChestDisplay();
    }

    /// <summary>The player has seen how many stars there are.</summary>
    public static void StarCountsDisplayed() => TeamChestDao.Instance.UpdateLastStarCountsWithCurrentOnes();

    /// <summary>The player has been told of the chest.</summary>
    public void InfoPopupDisplayedAutomatically() => ShouldShowInfoPopupAutomatically = false;

    /// <summary>After the end, members can still open a full chest for some days, and see that the others are over.</summary>
    public override bool TryReset()
    {
        if (!IsInTeam || ExtendedDuration == 0) return base.TryReset();
        if (DisplayState != TeamChestState.Open) return false;
        DisplayState = TeamChestState.Finished;
        SaveTeamChestState();
        PrepareTeamChestDisplay();
        return false;
    }

    public override void Reset()
    {
        SimpleDbPropertyDao.Instance.RemoveKey(UserKey);
        ForgetTeam();
        if (ChampionsLeagueHelper.Instance.IsInChampionsLeague) ChampionsLeagueHelper.Instance.ResetTotalStarCount();
    }

    /// <summary>How the chest stands waits for the player's return.</summary>
    public override void ResetAfterLogout() => ForgetTeam();

    private static void ForgetTeam()
    {
        SimpleDbPropertyDao.Instance.RemoveKey(KeyChestInfo);
        Synced.DeleteByKey(KeyChestInfo);
        TeamChestDao.Instance.RemoveAll();
    }

    private void MoveTo(TeamChestState state, Goods? rewards = null)
    {
        var before = DisplayState;
        DisplayState = state;
        if (state == TeamChestState.Finished)
        {
            SendAnalyticsEvent(rewards);
            // one that is over goes on being seen for as long as it was said to be
            var isKnown = before == TeamChestState.Finished && _extendedTime > EndTime && _extendedTime < EndTime + Day;
            if (!IsInTeam || !isKnown) _extendedTime = IsInTeam && Duration <= Day ? Math.Min(EndTime, Now) + Day : EndTime;
        }
        else _extendedTime = EndTime + DaysToOpen * Day;
        SaveTeamChestState();
        if (before != state) PrepareTeamChestDisplay();
    }

    private void SaveTeamChestState() => SaveState((long)DisplayState, _extendedTime);

    private void ReadState()
    {
        // who wins the last missing level while it runs is told then
        ShouldShowInfoPopupAutomatically = LevelHelper.Instance.GetHighestLevelUserWon() < MinLevel;
        var stored = LoadState();
        if (stored is [var id, var state, var extended] && id == Write())
        {
            DisplayState = (TeamChestState)state.ToNumber<int>();
            _extendedTime = extended.ToNumber<long>();
            MoveTo(DisplayState);
            return;
        }
        if (stored is null or { Length: 3 }) ShouldShowInfoPopupAutomatically = true;
        MoveTo(TeamChestState.Open);
    }

    private void ReadChestInfo()
    {
        (ChestTarget, TeamLeader, TeamBadge) = (0, 0, "");
        if (SimpleDbPropertyDao.Instance.FindValueByKey(KeyChestInfo)?.Split(':') is [var target, var leader, var badge]
            && int.TryParse(target, out var stars)
            && long.TryParse(leader, out var member))
            (ChestTarget, TeamLeader, TeamBadge) = (stars, member, badge);
    }

    /// <summary>Reports, once for each chest, that the player has opened it or that the team has not filled it.</summary>
    private void SendAnalyticsEvent(Goods? rewards)
    {
        if (OnceDataHelper.Instance.FindValue(KeyChestInfo) == EventId) return;
        var (progress, target) = ChestEntity is { } team ? (team.CurrentStarCount, ChestTarget) : (0, 0);
        if (rewards == null && progress >= target) return;
        EventSender.Listener?.Hear(EventReports.TeamChest(EventId, progress, target, rewards));
        OnceDataHelper.Instance.SetValue(KeyChestInfo, EventId);
    }
}
