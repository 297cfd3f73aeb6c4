using System.Text.Json;
using Lumo.Game.Backend;
using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>A tournament that the backend holds. When another player takes over, its event waits for the one who left.</summary>
/// <param name="key">Where the player's state is kept.</param>
/// <param name="parkedKey">Put before that to keep the event itself.</param>
public abstract class TournamentEventManager(string key, string parkedKey) : AbstractEventManager(key)
{
    /// <summary>The backend was asked too often, and doesn't answer for a while.</summary>
    public bool IsThrottled { get; protected set; }

    /// <summary>Group of the player or the player's team; 0 before the backend has found one.</summary>
    public long GroupId { get; protected set; }

    // ---- what the player has yet to be shown, the most urgent first

    /// <summary>It is over, and a reward may wait.</summary>
    public abstract bool ShouldShowClaimButton { get; }

    /// <summary>The player has just joined.</summary>
    public abstract bool ShouldShowInfoPopup { get; }

    /// <summary>It has begun.</summary>
    public abstract bool ShouldShowAnnouncementPopup { get; }

    /// <summary>The event is new to the player.</summary>
    protected bool IsNews { get; set; }

    protected bool HasJoined { get; set; }

    /// <summary>The player has joined, and has not taken the reward.</summary>
    protected abstract bool IsWaitingForClaim { get; }

    public override void ProcessData(EventEntity announced)
    {
        if (Event != null && Event.Id != announced.Id)
        {
            // a reward that waits comes first
            if (IsWaitingForClaim) return;
            EventDataHelper.Instance.RemoveEvent(EventId);
            Reset();
        }
        Take(announced);
        IsThrottled = false;
        ReadState();
    }

    public override void Reset() => SimpleDbPropertyDao.Instance.RemoveKey(UserKey);

    public void ThrottledByBackend() => IsThrottled = true;

    /// <summary>The player has been shown the ranking, and needs no announcement any more.</summary>
    public void InfoPopupAnimationPlayed() => HasJoined = IsNews = false;

    public void AnnouncementPopupAnimationPlayed() => IsNews = false;

    /// <summary>Goes on where the player has stopped, or begins anew.</summary>
    protected abstract void ReadState();

    /// <summary>By which the backend knows the player's prize.</summary>
    protected abstract long PrizeId { get; }

    /// <summary>The rank for which the player has got a prize, or null.</summary>
    protected int? FindPaidRank(long prizeId) => PaidPrizes.Find(Key, prizeId);

    /// <summary>Ends the event for the player.</summary>
    protected abstract void UpdateStateAsClaimed();

    /// <summary>Asks the backend to end it for the player.</summary>
    /// <param name="rank">That of the player, or of the team.</param>
    /// <param name="onComplete">Told whether it agrees.</param>
    protected abstract Command Claim(int rank, Action<bool>? onComplete = null);

    /// <summary>Asks the backend for a reward. Whatever goes wrong in the dialog, the same one is not given twice.</summary>
    /// <param name="onClaimed">Told whether it agrees.</param>
    public void ClaimRewards(RankReward reward, Action<bool> onClaimed) =>
        BackendCaller.Instance.Send(Claim(reward.Rank, PaidPrizes.Ask(Key, PrizeId, reward.Rank, reward, success =>
        {
            try
            {
                onClaimed(success);
            }
            finally
            {
                if (success) UpdateStateAsClaimed();
            }
        })));

    /// <summary>Ends it for a player who gets nothing.</summary>
    public void ContinueRewards(int rank)
    {
        BackendCaller.Instance.Send(Claim(rank));
        UpdateStateAsClaimed();
    }

    protected void Park() => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(parkedKey + UserKey, JsonSerializer.Serialize(Event));

    /// <summary>Goes on with an event that has waited for the player. What can't be done now is tried again the next time.</summary>
    /// <param name="parked">Key of the event.</param>
    /// <param name="eventType">Its type.</param>
    protected static void InsertTempEvents(string parked, int eventType)
    {
        parked = UserIdHelper.Instance.KeyOf(parked);
        if (SimpleDbPropertyDao.Instance.FindValueByKey(parked) is not { } written) return;
        try
        {
            EventDataHelper.Instance.CreateEventEntity(JsonSerializer.Deserialize<EventEntity>(written) ?? throw new JsonException("It is empty."));
            GeneralEventManager.Instance.ProcessEligibleEvents(eventType);
            SimpleDbPropertyDao.Instance.RemoveKey(parked);
        }
        catch (Exception e) when (e is JsonException or SqliteException)
        {
            LogManager.Warning(LogTags.Events, "An event that has waited for its player can't go on. {0}", e.Message);
        }
    }
}
