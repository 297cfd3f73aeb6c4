namespace Lumo.Game.Data;

/// <summary>
/// One moment on two clocks: that of the device, which the player can set, and that of the server, once it is known.
/// A date that was never set is <see cref="DateTime.MinValue"/>.
/// </summary>
public readonly record struct DoubleDate(DateTime OfflineDate, DateTime OnlineDate = default)
{
    /// <summary>How far a clock may go back, or a window be over, without anyone minding.</summary>
    private static readonly TimeSpan OnlineTolerance = TimeSpan.FromSeconds(120), OfflineTolerance = TimeSpan.FromSeconds(30);

    private static readonly TimeSpan LargestJump = TimeSpan.FromSeconds(900);

    public bool IsOnlineDateSet => OnlineDate > DateTime.MinValue;
    public bool IsOfflineDateSet => OfflineDate > DateTime.MinValue;
    public bool IsNotSet => !IsOnlineDateSet && !IsOfflineDateSet;

    public DateTime EffectiveDate => IsOnlineDateSet ? OnlineDate : OfflineDate;

    /// <summary>How far the device's clock is from the server's.</summary>
    public TimeSpan Diff => (OnlineDate - OfflineDate).Duration();

    /// <summary>Unix seconds of the server's date, 0 when it is not set, a blank, and those of the device's.</summary>
    public string AsString => $"{(IsOnlineDateSet ? ToUnixTime(OnlineDate) : 0)} {ToUnixTime(OfflineDate)}";

    public static DoubleDate operator +(DoubleDate date, TimeSpan time) =>
        new(date.OfflineDate + time, date.IsOnlineDateSet ? date.OnlineDate + time : default);

    public static DoubleDate operator -(DoubleDate date, TimeSpan time) => date + -time;

    /// <summary>By the server's clock where both dates have it.</summary>
    public static TimeSpan operator -(DoubleDate first, DoubleDate second) => AreOnline(first, second)
        ? first.OnlineDate - second.OnlineDate
        : first.OfflineDate - second.OfflineDate;

    /// <summary>Reads <see cref="AsString"/>. Null and a text that can't be read give a date that is not set.</summary>
    public static DoubleDate Parse(string? text)
    {
        if (text?.IndexOf(' ') is not ({ } blank and >= 0)) return default;
        var online = Number(text.AsSpan(0, blank));
        return new DoubleDate(FromUnixTimeInSeconds(Number(text.AsSpan(blank + 1))), online >= 1 ? FromUnixTimeInSeconds(online) : default);

        static long Number(ReadOnlySpan<char> digits) => long.TryParse(digits, out var number) ? number : 0;
    }

    /// <summary>False when a clock went back between the dates, or the two moved against each other.</summary>
    public static bool CompareWithDiff(DoubleDate before, DoubleDate after)
    {
        if (after.OfflineDate - before.OfflineDate <= -OfflineTolerance) return false;
        if (!AreOnline(before, after)) return true;
        return after.OnlineDate - before.OnlineDate >= -OnlineTolerance && (before.Diff - after.Diff).Duration() < LargestJump;
    }

    /// <summary>True also for a date that lies a little later than the other one.</summary>
    public bool SmallerThan(DoubleDate bigger) => bigger - this > (AreOnline(this, bigger) ? -OnlineTolerance : -OfflineTolerance);

    /// <summary>A date out of reach becomes the device's present one.</summary>
    public static DateTime FromUnixTimeInSeconds(long seconds)
    {
        try
        {
            return DateTime.UnixEpoch.AddSeconds(seconds);
        }
        catch (ArgumentOutOfRangeException e)
        {
            World.Current.Log(e.Message);
            return Time.Now;
        }
    }

    public static long ToUnixTime(DateTime date) => (long)Math.Round((date - DateTime.UnixEpoch).TotalSeconds);

    public override string ToString() => $"Online: {OnlineDate}, Offline: {OfflineDate} with Diff: {Diff}";

    private static bool AreOnline(DoubleDate first, DoubleDate second) => first.IsOnlineDateSet && second.IsOnlineDateSet;
}
