using System.Runtime.InteropServices;
using Lumo.Engine;
using Lumo.Game;
using Lumo.Game.Core.Texts;
using Lumo.Game.Start;

namespace Lumo.Desktop;

/// <summary>Tells whoever started the program something. Who has opened it by its icon sees no console: a window says it there.</summary>
internal static partial class Notice
{
    private const uint ErrorIcon = 0x10;

    /// <summary>Whoever adds options reads the console. Where that is none, what is written goes to a file or to nobody.</summary>
    private static bool IsOpenedByIcon => Environment.GetCommandLineArgs().Length == 1 && Console.IsErrorRedirected;

    /// <summary>For the main thread, when the game's window is closed.</summary>
    public static void Show(string message, bool isError = true)
    {
        Write(message, isError);
        if (OperatingSystem.IsWindows() || !IsOpenedByIcon) return;
        try
        {
            ShowWindow(message);
        }
        catch (Exception e) when (e is ContentException or DllNotFoundException or TypeInitializationException)
        {
            Console.Error.WriteLine(e.Message);
        }
    }

    /// <summary>For where no window can be opened. Windows has a box of its own for that.</summary>
    public static void Write(string message, bool isError = true)
    {
        (isError ? Console.Error : Console.Out).WriteLine(message);
        if (OperatingSystem.IsWindows() && Console.OpenStandardError() == Stream.Null) MessageBox(0, message, "Lumo Burst", isError ? ErrorIcon : 0);
    }

    private static void ShowWindow(string message)
    {
        const string scene = "Notice";
        using var world = new World(new WorldOptions
        {
            Scenes = new Dictionary<string, Action> { [scene] = () => NoticeScene.Build(message) },
            Device = new SystemClock(),
            Language = SystemLanguage.Find(),
            TextGuide = new TextGuide(),
        });
        world.Scenes.Load(scene);
        using var window = new GameWindow(world);
        window.Play();
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint look);
}
