using Lumo.Game.Data;

namespace Lumo.Game.Events;

/// <summary>Runs the timed events of one kind, one at a time, and keeps how far the player has come in them.</summary>
/// <param name="key">Where that is kept, followed by the player's id.</param>
public abstract class AbstractEventManager(string key)
{
    protected string Key => key;

    /// <summary>Key of the state of the player who takes part. It stays the same when another player takes over.</summary>
    protected string UserKey { get; private set; } = "";

    /// <summary>The running event, or null before the first.</summary>
    protected EventEntity? Event { get; private set; }

    public int EventId => Event?.Id ?? 0;

    /// <summary>Seconds left, by the device's clock.</summary>
    public long Duration => Event == null ? 0 : Math.Max(0, Event.EndTime - DateTimeExtensions.NowInTotalSeconds());

    /// <summary>An event of this kind is announced, or once more with news about it.</summary>
    public abstract void ProcessData(EventEntity announced);

    /// <summary>Forgets what is stored about the event.</summary>
    public abstract void Reset();

    /// <summary>Another player takes over; the one before may come back.</summary>
    public virtual void ResetAfterLogout() => Reset();

    /// <summary>Ends the event, unless it still has something for the player.</summary>
    /// <returns>False for one that stays.</returns>
    public virtual bool TryReset()
    {
        Reset();
        return true;
    }

    /// <summary>The time is over. Ends the event, unless it still has something for the player.</summary>
    /// <returns>False for one that stays.</returns>
    public virtual bool TryEnd() => TryReset();

    /// <summary>Makes an announced event the running one, for the player of now.</summary>
    protected void Take(EventEntity announced)
    {
        Event = announced;
        UserKey = UserIdHelper.Instance.KeyOf(key);
    }

    /// <summary>What the last <see cref="SaveState"/> has stored for this player, the event's id first; null when there is nothing.</summary>
    protected string[]? LoadState() => SimpleDbPropertyDao.Instance.FindValueByKey(UserKey)?.Split(':');

    protected void SaveState(params ReadOnlySpan<long> values) => SimpleDbPropertyDao.Instance.UpdateOrCreateValueByKey(UserKey, Write(values));

    /// <summary>The event's id and some numbers as one text.</summary>
    protected string Write(params ReadOnlySpan<long> values)
    {
        var written = EventId.ToString();
        foreach (var value in values) written += ":" + value;
        return written;
    }
}
