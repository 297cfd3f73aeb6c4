namespace Lumo.Game.Core;

/// <summary>Dates as seconds since 1970, and seconds as a countdown.</summary>
public static class DateTimeExtensions
{
    /// <summary>Whole seconds from the start of 1970 on the date's own clock; a local date is not converted.</summary>
    public static long TotalSeconds(this DateTime date) => (date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>The device's unix time.</summary>
    public static long NowInTotalSeconds() => Time.UtcNow.TotalSeconds();

    public static DateTime FromUnixTimeMiliseconds(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    /// <summary>Minutes, separator, seconds, each with two digits at least.</summary>
    public static string FormatTimeLeft(int totalSeconds, string seperator) => $"{totalSeconds / 60:00}{seperator}{totalSeconds % 60:00}";
}
