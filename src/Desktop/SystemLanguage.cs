using System.Runtime.InteropServices;

namespace Lumo.Desktop;

/// <summary>The language that this machine is set to.</summary>
internal static partial class SystemLanguage
{
    private const int LongestName = 85;

    /// <summary>Such as "en-GB", "zh-Hant" or "zh_TW".</summary>
    public static string Find() => (OperatingSystem.IsWindows() ? OfWindows() : OfEnvironment()).Split('.', '@')[0];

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
