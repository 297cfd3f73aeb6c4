namespace Lumo.Game.Core.Texts;

/// <summary>Countdowns.</summary>
public static class StringFormatUtils
{
    /// <summary>Longest text of two units that has room for the word "left" after it.</summary>
    private const int MostCharacters = 5;

    /// <summary>As a clock shows it: 25:01:01, or 59:59 for less than an hour unless hours are wanted.</summary>
    public static string FormatSeconds(int time, bool forceShowHours)
    {
        if (time == 0) return "00:00";
        var minutesAndSeconds = $"{time % 3600 / 60:00}:{time % 60:00}";
        return forceShowHours || time >= 3600 ? $"{time / 3600:00}:{minutesAndSeconds}" : minutesAndSeconds;
    }

    /// <summary>The two greatest units: 1d 5h, 23h 59m, 59s. From an hour on, short ones can say "left" as well.</summary>
    public static string FormatTimeLeftString(int seconds, bool withLeftText)
    {
        var (days, hours, minutes) = (seconds / 86400, seconds / 3600 % 24, seconds / 60 % 60);
        if (seconds < 3600)
            return minutes == 0 ? seconds + Unit(Term.secondsStr) : $"{minutes}{Unit(Term.minutesStr)} {seconds % 60}{Unit(Term.secondsStr)}";

        var left = withLeftText ? Localization.Get(Term.timeLeft) : "";
        var (first, second) = days > 0
            ? (days + Unit(Term.daysStr), hours == 0 ? "" : hours + Unit(Term.hoursStr))
            : (hours + Unit(Term.hoursStr), minutes == 0 ? "" : minutes + Unit(Term.minutesStr));
        if (second.Length == 0) return first + left;
        var both = $"{first} {second}";
        return both.Length <= MostCharacters ? both + left : both;
    }

    private static string Unit(string term) => Localization.Get(term);
}
