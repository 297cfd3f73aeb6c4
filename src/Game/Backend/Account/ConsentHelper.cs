using Lumo.Game.Data;
using Lumo.Game.Reports;

namespace Lumo.Game.Backend;

/// <summary>
/// Notes which players of this device have agreed that data about them is used, and tells the backend. Only a player can
/// agree: where nobody is asked, as on a desktop, there is nothing to tell.
/// </summary>
public static class ConsentHelper
{
    private const string KeyStatus = "ConsentStatus", KeyInitial = "ConsentInitial", KeyTimestamp = "ConsentTimestamp", KeyUsers = "ConsentUsers";
    private const int StatusShow = 0, StatusAccepted = 1;
    private const float RetrySeconds = 6;

    private static readonly WorldValue<bool> _isRetrying = new();

    private static Preferences Preferences => World.Current.Preferences;

    private static IReadOnlyList<ConsentData> Users
    {
        get => Preferences.GetText(KeyUsers) is { Length: > 0 } text ? [.. text.Split(',').Select(ConsentData.Parse)] : [];
        set => Preferences.Set(KeyUsers, string.Join(',', value));
    }

    /// <summary>The player has an account.</summary>
    /// <param name="hasConsent">The backend knows that the player has agreed.</param>
    public static void LoggedIn(long userId, bool hasConsent)
    {
        if (!hasConsent)
        {
            Add(new ConsentData(userId, "", Sent: false));
            if (Preferences.GetInt(KeyInitial) == 1) Preferences.Set(KeyStatus, StatusShow);
            else if (Preferences.Has(KeyTimestamp))
            {
                // the player has agreed before there was an account
                Preferences.Set(KeyInitial, 1);
                FillTimestamps();
            }
        }
        SendConsentData();
    }

    /// <summary>The player has looked closer at what there is to agree to.</summary>
    public static void OnTapConsentPopup() => EventSender.Listener?.Hear(PlayerReports.ConsentPopup(isAccepted: false));

    /// <summary>The player has agreed.</summary>
    public static void OnAcceptConsentPopup()
    {
        EventSender.Listener?.Hear(PlayerReports.ConsentPopup(isAccepted: true));
        var timestamp = (DateTimeExtensions.NowInTotalSeconds() * 1000).ToString();
        Preferences.Set(KeyTimestamp, timestamp);
        Preferences.Set(KeyStatus, StatusAccepted);
        FillTimestamps();
        if (UserIdHelper.Instance.UserId is not (> 0 and var userId)) return;
        Preferences.Set(KeyInitial, 1);
        Add(new ConsentData(userId, timestamp, Sent: false));
        SendConsentData();
    }

    /// <summary>Tells the backend of those who have agreed, until it has confirmed each.</summary>
    public static void SendConsentData()
    {
        List<Command> commands = [.. Users.Where(static user => user is { Sent: false, Time: > 0 }).Select(static user => new ConsentAddCommand(user.Time, user.UserId))];
        if (commands.Count > 0) BackendCaller.Instance.Send(commands);
    }

    /// <summary>The backend has noted it.</summary>
    internal static void ConsumeConsentUser(long userId) => Users = [.. Users.Select(user => user.UserId == userId ? user with { Sent = true } : user)];

    /// <summary>An answer got lost. Those of one request are asked for together.</summary>
    internal static void TrySendCommandsAgain()
    {
        if (_isRetrying.Value) return;
        _isRetrying.Value = true;
        Routine.InWorld(Retry());
    }

    /// <summary>All progress is wiped.</summary>
    internal static void Forget()
    {
        foreach (var key in new[] { KeyStatus, KeyInitial, KeyTimestamp, KeyUsers }) Preferences.Delete(key);
    }

    private static IEnumerator<Wait> Retry()
    {
        yield return Wait.Seconds(RetrySeconds);
        _isRetrying.Value = false;
        SendConsentData();
    }

    /// <summary>Who is known already stays as noted.</summary>
    private static void Add(ConsentData user)
    {
        if (!Users.Any(known => known.UserId == user.UserId)) Users = [.. Users, user];
    }

    private static void FillTimestamps() =>
        Users = [.. Users.Select(static user => user.Timestamp.Length > 0 ? user : user with { Timestamp = Preferences.GetText(KeyTimestamp) })];

    /// <param name="Timestamp">When the player has agreed, in unix milliseconds; empty before that.</param>
    /// <param name="Sent">The backend knows it.</param>
    private sealed record ConsentData(long UserId, string Timestamp, bool Sent)
    {
        public long Time => Timestamp.ToNumber<long>();

        /// <summary>What can't be read is nobody's.</summary>
        public static ConsentData Parse(string text) => text.Split(':') is [var user, var time, var sent]
            ? new(user.ToNumber<long>(), time, sent == "1")
            : new(0, "", Sent: false);

        public override string ToString() => $"{UserId}:{Timestamp}:{(Sent ? 1 : 0)}";
    }
}
