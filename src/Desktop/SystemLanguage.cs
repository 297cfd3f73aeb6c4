using System.Runtime.InteropServices;

namespace Lumo.Desktop;

/// <summary>The language that this machine is set to.</summary>
internal static partial class SystemLanguage
{
    private const int LongestName = 85;

    /// <summary>Such as "en-GB". Chinese is told by its letters: "zh-Hans" or "zh-Hant".</summary>
    public static string Find()
    {
        var name = (OperatingSystem.IsWindows() ? OfWindows() : OfEnvironment()).Split('.', '@')[0].Replace('_', '-');
        var parts = name.Split('-');
        if (parts[0] != "zh") return parts[0].Length is 2 or 3 ? name : "en";
        return parts.Any(static part => part is "Hant" or "TW" or "HK" or "MO") ? "zh-Hant" : "zh-Hans";
    }

    /// <summary>The first that is set counts.</summary>
    private static string OfEnvironment()
    {
        string[] names = ["LC_ALL", "LC_MESSAGES", "LANG"];
        return names.Select(Environment.GetEnvironmentVariable).FirstOrDefault(static value => !string.IsNullOrEmpty(value)) ?? "";
    }

    private static unsafe string OfWindows()
    {
        var name = stackalloc char[LongestName];
        return GetUserDefaultLocaleName(name, LongestName) > 0 ? new string(name) : "";
    }

    [LibraryImport("kernel32")]
    private static unsafe partial int GetUserDefaultLocaleName(char* name, int room);
}
