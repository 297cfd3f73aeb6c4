using Lumo.Game.Backend;
using Lumo.Game.Data;
using Lumo.Game.Protocol;

namespace Lumo.Game.Events;

/// <summary>
/// The star tournament. Players of a group collect stars, and at the end the best get rewards. The backend knows the group and
/// the ranks; here is kept what it has said last, and what the player has yet to be shown of it.
/// </summary>
public sealed class StarTournamentEventManager() : TournamentEventManager(KeyStarTournament, Temp)
{
    private const string KeyStarTournament = "StarTournament", Temp = "Temp";

    /// <summary>Seconds that must be left, so that it is worthwhile to tell the player of it.</summary>
    public const int AnnouncementTime = 3 * 60 * 60;

    private bool _mayClaim;

    public StarTournamentStatus Status { get; private set; }

    public int Rank { get; private set; }

    /// <summary>The lowest next level of those who take part.</summary>
    public int MinLevel => Event?.MinLevel ?? 0;

    /// <summary>The players of the group; null before the backend has named them.</summary>
    public IReadOnlyList<StMemberInfo>? Leaderboard { get; private set; }

    public override bool ShouldShowClaimButton => _mayClaim;

    public override bool ShouldShowInfoPopup => HasJoined;

    public override bool ShouldShowAnnouncementPopup => IsNews && Duration > AnnouncementTime && IsPlayerFarEnough;

    public bool IsPlayerFarEnough => LevelHelper.Instance.NextLevel >= MinLevel;

    protected override bool IsWaitingForClaim => Status == StarTournamentStatus.Joined;

    protected override long PrizeId => GroupId;

    /// <summary>For each rank; none when they can't be read.</summary>
    public RankRewards GetRewards() => RankRewards.Read(Event?.Data ?? "") ?? RankRewards.None;

    /// <summary>Goes on with the tournament of a player who has come back.</summary>
    public static void InsertTempEvents() => InsertTempEvents(Temp + KeyStarTournament, EventTypes.StarTournament);

    /// <summary>Brings the icon on the map up to date.</summary>
    public static void PrepareDisplay() => Neighbours.Map.ShowStarTournament();

    public void UpdateFromBackend(StStatusResponseMessage response)
    {
        IsThrottled = false;
        var status = (StarTournamentStatus)response.Status;
        if (status == StarTournamentStatus.Joined && FindPaidRank(response.GroupId) is { } paid)
        {
            // the claim has never arrived, but the player has got the reward
            if (GroupId == response.GroupId) ContinueRewards(paid);
            // the next tournament has begun since, and goes on
            else BackendCaller.Instance.Send(new StClaimCommand(response.GroupId));
            return;
        }
        if (GroupId != 0 && GroupId != response.GroupId) (Rank, Status) = (0, StarTournamentStatus.Error);
        GroupId = response.GroupId;
        if (status == StarTournamentStatus.Joined)
        {
            if (Status <= StarTournamentStatus.Open) HasJoined = true;
            if (Status == StarTournamentStatus.Joined && Duration == 0) _mayClaim = true;
        }
        (Status, Rank) = (status, response.Rank);
        if (response.Members.Count > 0) Leaderboard = response.Members;
        if (Leaderboard == null) HasJoined = false;
        Persist();
    }

    public override bool TryReset() => Status <= StarTournamentStatus.Open && base.TryReset();

    public override void ResetAfterLogout()
    {
        if (Status == StarTournamentStatus.Claimed) Reset();
        else Park();
    }

    protected override Command Claim(int rank, Action<bool>? onComplete) => new StClaimCommand(GroupId, onComplete);

    protected override void UpdateStateAsClaimed()
    {
        _mayClaim = false;
        Status = StarTournamentStatus.Claimed;
        Persist();
    }

    protected override void ReadState()
    {
        (Status, GroupId, Rank) = (StarTournamentStatus.Error, 0, 0);
        var stored = LoadState();
        // who has joined stays in the group, also when the event has got another number
        if (stored is [var id, var status, var group, var rank] && (id == Write() || status.ToNumber<int>() == (int)StarTournamentStatus.Joined))
        {
            (Status, GroupId, Rank) = ((StarTournamentStatus)status.ToNumber<int>(), group.ToNumber<long>(), rank.ToNumber<int>());
            return;
        }
        if (stored is null or { Length: 4 }) IsNews = true;
        Persist();
    }

    private void Persist()
    {
        SaveState((long)Status, GroupId, Rank);
        PrepareDisplay();
    }
}
