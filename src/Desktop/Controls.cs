using System.Numerics;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>Hands the player's mouse and keys to the game.</summary>
internal static class Controls
{
    private static readonly (KeyboardKey From, Key To)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
    ];

    public static void Read(Input input, Fit fit)
    {
        ReadMouse(input, fit.ToGame(Raylib.GetMousePosition()));
        foreach (var (from, to) in Keys)
            if (Raylib.IsKeyPressed(from) || Raylib.IsKeyPressedRepeat(from))
                input.Press(to);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            input.Type(char.ConvertFromUtf32(letter));
        var command = OperatingSystem.IsMacOS() ? KeyboardKey.LeftSuper : KeyboardKey.LeftControl;
        if ((Raylib.IsKeyDown(command) || Raylib.IsKeyDown(command + 4)) && Raylib.IsKeyPressed(KeyboardKey.V))
            input.Type(Raylib.GetClipboardText_());
    }

    private static void ReadMouse(Input input, Vector2 at)
    {
        if (Raylib.IsMouseButtonPressed(MouseButton.Left)) input.Press(at);
        else if (!Raylib.IsMouseButtonReleased(MouseButton.Left)) input.Move(at);
        // a window that loses the mouse reports a release that the player never made
        else if (Raylib.IsWindowFocused()) input.Release(at);
        else input.Cancel();
    }
}
