using Lumo.Engine;
using Lumo.Game.Core;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>Where the player has the window, kept from one start to the next.</summary>
internal static class WindowPlace
{
    private const string Place = "WindowPlace", Full = "WindowFull";

    /// <summary>A window that fills the screen keeps the place that it had before.</summary>
    public static void Keep(Preferences preferences)
    {
        if (Raylib.IsWindowMinimized()) return;
        var isFull = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        preferences.Set(Full, isFull ? 1 : 0);
        if (isFull || Raylib.IsWindowMaximized()) return;
        var corner = Raylib.GetWindowPosition();
        preferences.Set(Place, $"{(int)corner.X} {(int)corner.Y} {Raylib.GetScreenWidth()} {Raylib.GetScreenHeight()}");
    }

    public static void Restore(Preferences preferences)
    {
        var numbers = preferences.GetText(Place).Split(' ');
        var place = Array.ConvertAll(numbers, static text => text.ToNumber<int>());
        if (place is [var x, var y, > 0 and var width, > 0 and var height] && IsOnMonitor(x + width / 2, y + height / 2))
        {
            Raylib.SetWindowSize(width, height);
            Raylib.SetWindowPosition(x, y);
        }
        if (preferences.GetInt(Full) > 0) ToggleFullScreen();
    }

    public static void ToggleFullScreen()
    {
        Raylib.ToggleBorderlessWindowed();
        // raylib would keep it above the program that the player changes to
        Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
    }

    /// <summary>The monitor of the last time may be gone.</summary>
    private static bool IsOnMonitor(int x, int y)
    {
        for (var monitor = 0; monitor < Raylib.GetMonitorCount(); monitor++)
        {
            var inside = new System.Numerics.Vector2(x, y) - Raylib.GetMonitorPosition(monitor);
            if (inside is { X: >= 0, Y: >= 0 } && inside.X < Raylib.GetMonitorWidth(monitor) && inside.Y < Raylib.GetMonitorHeight(monitor)) return true;
        }
        return false;
    }
}
