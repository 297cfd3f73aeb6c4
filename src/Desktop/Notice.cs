using System.Runtime.InteropServices;

namespace Lumo.Desktop;

/// <summary>Tells whoever started the program something. Windows has no console for a game, so a box says it there.</summary>
internal static partial class Notice
{
    private const uint ErrorIcon = 0x10;

    public static void Show(string message, bool isError = true)
    {
        (isError ? Console.Error : Console.Out).WriteLine(message);
        var isHeard = !OperatingSystem.IsWindows() || Console.OpenStandardError() != Stream.Null;
        if (!isHeard) MessageBox(0, message, "Lumo Burst", isError ? ErrorIcon : 0);
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint look);
}
