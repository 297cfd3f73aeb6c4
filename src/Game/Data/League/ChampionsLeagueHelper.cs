using Lumo.Game.Protocol;

namespace Lumo.Game.Data;

/// <summary>
/// The player's place in the champions league, which opens after the last level: the stage, the group and the rank.
/// </summary>
public sealed class ChampionsLeagueHelper : IReset
{
    /// <summary>Under which its prizes are known.</summary>
    public const string Name = "ChampionsLeague";

    /// <summary>Levels before the last one from which on the backend is asked about the league.</summary>
    private const int EarlyLevels = 5;

    private const string KeyId = "ChampionsLeagueId", KeyEndTime = "ChampionsLeagueEndTime", KeyStatus = "ChampionsLeagueStatus";
    private const string KeyGroup = "ChampionsLeagueGroup", KeyRank = "ChampionsLeagueRank", KeyRewards = "ChampionsLeagueRewards";
    private const string KeyLevels = "ChampionsLeagueLevels", KeyLevelIndex = "ChampionsLeagueLevelIndex";

    private static readonly WorldValue<ChampionsLeagueHelper?> _instance = new();

    private readonly SimpleDbPropertyDao _properties = SimpleDbPropertyDao.Instance;
    private ClStages _stages;
    private long _endTime;

    private ChampionsLeagueHelper()
    {
        _endTime = _properties.FindNumberByKey(KeyEndTime, -1);
        Stage = ClLevelInfo.Parse(SimpleSyncPropertiesDAO.Instance.FindValueByKey(KeyLevelIndex));
        _stages = new ClStages(_properties.FindValueByKey(KeyLevels));
        LeagueId = (int)_properties.FindNumberByKey(KeyId, -1);
        Status = Enum.TryParse<ClStatusType>(_properties.FindValueByKey(KeyStatus), out var status) ? status : ClStatusType.CLOSED;
        GroupId = (int)_properties.FindNumberByKey(KeyGroup);
        if (GroupId <= 0) GroupId = (int)_properties.FindNumberByKey(UserIdHelper.Instance.KeyOf(KeyGroup), -1);
        Rank = OnceDAO.Instance.FindValueByKey(KeyRank);
        if (Rank <= 0) Rank = (int)_properties.FindNumberByKey(UserIdHelper.Instance.KeyOf(KeyRank), -1);
    }

    public static ChampionsLeagueHelper Instance => _instance.Value ??= new ChampionsLeagueHelper();

    public ClStatusType Status { get; private set; }

    /// <summary>-1 when there is none.</summary>
    public int LeagueId { get; private set; }

    /// <summary>The players that compete with each other; -1 when there is none.</summary>
    public int GroupId { get; private set; }

    /// <summary>Place in the group from 1; less when it isn't known.</summary>
    public int Rank { get; private set; }

    /// <summary>The group, best first; null until the backend has told of it in this run.</summary>
    public IReadOnlyList<ClMember>? Leaderboard { get; private set; }

    public bool IsInChampionsLeague =>
        Status is ClStatusType.CONNECTED or ClStatusType.FINISHED
        && HasWonLastLevel
        && ServerInfoDataHelper.Instance.MaxLevel is >= 1 and <= Episodes.LastLevel;

    public bool CanJoinChampionsLeague => Status == ClStatusType.OPEN && HasWonLastLevel;

    /// <summary>Not once more while the backend has yet to answer the claim, or to say that it knows of it.</summary>
    public bool CanClaimRewards => Status == ClStatusType.FINISHED && !PaidPrizes.IsAsked(Name, LeagueId) && PaidPrizes.Find(Name, LeagueId) == null;

    public ClLevelInfo Stage { get; private set; }

    /// <summary>Number of the current stage, from 1.</summary>
    public int LevelNo => Math.Max(Stage.Index, 0) + 1;

    /// <summary>The level on which the current stage is played.</summary>
    public int Level => _stages[Stage.Index].Level;

    /// <summary>Moves that the current stage gives.</summary>
    public int MoveCount => _stages[Stage.Index].MoveCount;

    /// <summary>Seconds until the league ends.</summary>
    public long Duration => Math.Max(0, _endTime - DateTimeExtensions.NowInTotalSeconds());

    public string StageString => GetStageStringWithLevel(LevelNo);

    /// <summary>What the leaderboards show: the current stage, or 0 outside the league.</summary>
    internal int StageScore => IsInChampionsLeague ? LevelNo : 0;

    private static bool HasWonLastLevel => LevelHelper.Instance.GetHighestLevelUserWon() >= Episodes.LastLevel;

    public static string GetStageStringWithLevel(int level) =>
        Localization.Get(Term.Stage, level);

    public bool ShouldCheckChampionsLeague() => LevelHelper.Instance.GetHighestLevelUserWon() >= Episodes.LastLevel - EarlyLevels;

    /// <summary>Whether the backend knows the stage and its stars.</summary>
    public bool IsLevelsSynced() => SimpleSyncPropertiesDAO.Instance.IsKeySynced(KeyLevelIndex);

    /// <summary>Whether the player has a rank to show, of now or of the last league.</summary>
    public bool ShowsRank => IsInChampionsLeague || ShouldShowRankAfterChampionsLeague();

    /// <summary>Whether there is a final rank to show. If not, what was kept of it goes.</summary>
    public bool ShouldShowRankAfterChampionsLeague()
    {
        if (Rank > 0 && GroupId > 0 && HasWonLastLevel) return true;
        ForgetFinalResult();
        return false;
    }

    /// <summary>Null when there are none or they can't be read.</summary>
    public RankRewards? GetRewards() => _properties.FindValueByKey(KeyRewards) is { } text ? RankRewards.Read(text) : null;

    // ---- what the player does

    /// <summary>The stage is won.</summary>
    public void IncreaseLevelIndex(int stars) => SetStage(new ClLevelInfo(Stage.Index + 1, Stage.Stars + stars), synced: false);

    public void ResetTotalStarCount() => Stage = Stage with { Stars = 0 };

    /// <summary>The player has joined, and begins at the first stage.</summary>
    public void JoinChampionsLeague(ClLeaderboard? leaderboard)
    {
        GroupId = Rank = 0;
        Stage = default;
        // what was announced of the league holds: stages can be won before the backend tells more
        ForgetPlace();
        ForgetFinalResult();
        Status = ClStatusType.CONNECTED;
        _properties.UpdateOrCreateValueByKey(KeyStatus, Status.ToString());
        UpdateLeaderboardFromBackend(leaderboard, shouldForceLevelIndex: false);
    }

    public void RewardsClaimed() => Reset();

    /// <summary>Ends the league for the player. The final rank stays, and so do the prizes that belong to it.</summary>
    public void Reset()
    {
        Forget();
        if (GroupId < 1 || Rank < 1) _properties.RemoveKey(KeyRewards);
        else
        {
            _properties.UpdateOrCreateValueByKey(UserIdHelper.Instance.KeyOf(KeyGroup), GroupId);
            _properties.UpdateOrCreateValueByKey(UserIdHelper.Instance.KeyOf(KeyRank), Rank);
        }
        _instance.Value = null;
    }

    // ---- what the backend tells

    /// <param name="told">What the backend has heard of. The player can have won more meanwhile.</param>
    public void LevelSynced(ClLevelInfo told) =>
        SetStage(Stage with { Stars = Math.Max(0, Stage.Stars - told.Stars) }, synced: Stage.Index == told.Index);

    /// <summary>Takes the answer to the question that the map asks when it loads.</summary>
    /// <param name="reply">Null when there was none.</param>
    public static void TakeStatusOnMapLoad(ClStatusResponseMessage? reply)
    {
        if (reply == null) return;
        TakeStatus(reply);
        Neighbours.Map.Refresh();
    }

    /// <summary>Takes the answer to the question that is asked when the player comes back, or when the league should be over.</summary>
    /// <param name="reply">Null when there was none.</param>
    public static void TakeStatusOnTime(ClStatusResponseMessage? reply)
    {
        if (reply != null) TakeStatus(reply);
        Neighbours.Map.Refresh();
        if (reply is { Status: not ClStatusType.CLOSED }) Neighbours.Map.RestartAnimations();
    }

    public void UpdateStatusFromBackend(ClStatusResponseMessage statusMessage)
    {
        var isOther = LeagueId != statusMessage.ClId;
        _endTime = DateTimeExtensions.NowInTotalSeconds() + statusMessage.Duration;
        LeagueId = statusMessage.ClId;
        Status = statusMessage.Status;
        _properties.UpdateOrCreateValueByKey(KeyEndTime, _endTime);
        _properties.UpdateOrCreateValueByKey(KeyId, LeagueId);
        _properties.UpdateOrCreateValueByKey(KeyStatus, Status.ToString());
        _properties.UpdateOrCreateValueByKey(KeyRewards, statusMessage.Rewards);
        _properties.UpdateOrCreateValueByKey(KeyLevels, statusMessage.Levels);
        if (statusMessage.Levels.Length > 0) _stages = new ClStages(statusMessage.Levels);
        UpdateLeaderboardFromBackend(statusMessage.Leaderboard, isOther);
    }

    /// <param name="leaderboard">The player's group; null changes nothing.</param>
    /// <param name="shouldForceLevelIndex">The player's stage there counts even if it is a lower one.</param>
    public void UpdateLeaderboardFromBackend(ClLeaderboard? leaderboard, bool shouldForceLevelIndex)
    {
        if (leaderboard == null) return;
        GroupId = leaderboard.GroupId;
        _properties.UpdateOrCreateValueByKey(KeyGroup, GroupId);
        var stage = FindPlace(leaderboard);
        if (shouldForceLevelIndex || Stage.Index < stage || LifeHackHelper.IsHacked) SetStage(new ClLevelInfo(stage, 0), synced: true);
    }

    public void UpdateLeaderboardFromDialog(ClLeaderboard? leaderboard)
    {
        if (leaderboard != null) FindPlace(leaderboard);
    }

    private static void TakeStatus(ClStatusResponseMessage reply)
    {
        if (reply.Status == ClStatusType.CLOSED) Instance.Reset();
        else Instance.UpdateStatusFromBackend(reply);
    }

    /// <returns>The stage that the backend knows the player to be in. Who is missing counts as the last, in the first stage.</returns>
    private int FindPlace(ClLeaderboard leaderboard)
    {
        var members = leaderboard.Members.OrderByDescending(member => member.Score).ThenBy(member => member.EnterDate).ToList();
        Leaderboard = members;
        var user = UserIdHelper.Instance.UserId.ToString();
        var place = members.FindIndex(member => member.Id == user);
        var rank = place < 0 ? members.Count : place + 1;
        if (rank != Rank)
        {
            Rank = rank;
            OnceDAO.Instance.UpdateOrCreateValueByKey(KeyRank, rank);
            Neighbours.Map.ShowLeagueRank(rank);
        }
        return place < 0 ? 0 : members[place].Score - 1;
    }

    private void SetStage(ClLevelInfo stage, bool synced)
    {
        Stage = stage;
        SimpleSyncPropertiesDAO.Instance.UpdateOrCreateValueByKey(KeyLevelIndex, stage.ToString(), synced);
    }

    private void Forget()
    {
        foreach (var key in new[] { KeyId, KeyEndTime, KeyStatus, KeyLevels }) _properties.RemoveKey(key);
        ForgetPlace();
    }

    private void ForgetPlace()
    {
        _properties.RemoveKey(KeyGroup);
        OnceDAO.Instance.DeleteByKey(KeyGroup);
        SimpleSyncPropertiesDAO.Instance.DeleteByKey(KeyLevelIndex);
    }

    private void ForgetFinalResult()
    {
        _properties.RemoveKey(UserIdHelper.Instance.KeyOf(KeyRank));
        _properties.RemoveKey(UserIdHelper.Instance.KeyOf(KeyGroup));
    }
}
