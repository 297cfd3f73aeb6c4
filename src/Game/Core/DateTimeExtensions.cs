namespace Lumo.Game.Core;

/// <summary>Dates as seconds since 1970.</summary>
public static class DateTimeExtensions
{
    /// <summary>Whole seconds from the start of 1970 on the date's own clock; a local date is not converted.</summary>
    public static long TotalSeconds(this DateTime date) => (date.Ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerSecond;

    /// <summary>The device's unix time.</summary>
    public static long NowInTotalSeconds() => Time.UtcNow.TotalSeconds();
}
