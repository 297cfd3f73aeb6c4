using System.Numerics;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>Hands the player's mouse and keys to the game. Only F11 is the window's own.</summary>
internal sealed class Controls : IDisposable
{
    private static readonly (KeyboardKey Struck, Key Meant)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
    ];

    /// <summary>Held down to paste.</summary>
    private static readonly KeyboardKey[] Command = OperatingSystem.IsMacOS()
        ? [KeyboardKey.LeftSuper, KeyboardKey.RightSuper]
        : [KeyboardKey.LeftControl, KeyboardKey.RightControl];

    private readonly QuickTaps _quickTaps = new();

    public void Read(Input input, Fit fit)
    {
        ReadMouse(input, fit.ToGame(Raylib.GetMousePosition()));
        ReadKeys(input);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            input.Type(char.ConvertFromUtf32(letter));
    }

    public void Dispose() => _quickTaps.Dispose();

    private void ReadMouse(Input input, Vector2 at)
    {
        var pressed = Raylib.IsMouseButtonPressed(MouseButton.Left);
        var released = Raylib.IsMouseButtonReleased(MouseButton.Left);
        var focused = Raylib.IsWindowFocused();
        var tapped = _quickTaps.Take(pressed) && !released && focused && Raylib.IsCursorOnScreen() && Raylib.IsMouseButtonUp(MouseButton.Left);
        if (pressed || tapped) input.Press(at);
        else if (!released) input.Move(at);
        // a window that loses the mouse reports a release that the player never made
        if (released && !focused) input.Cancel();
        else if (released || tapped) input.Release(at);
    }

    /// <summary>Reads keys in the order in which they were struck: of a quick one, raylib knows afterwards only that it was.</summary>
    private static void ReadKeys(Input input)
    {
        var command = Array.Exists(Command, static key => Raylib.IsKeyDown(key));
        for (var key = (KeyboardKey)Raylib.GetKeyPressed(); key != KeyboardKey.Null; key = (KeyboardKey)Raylib.GetKeyPressed())
        {
            command |= Command.Contains(key);
            if (key == KeyboardKey.F11) Raylib.ToggleBorderlessWindowed();
            if (key == KeyboardKey.V && command) input.Type(Raylib.GetClipboardText_());
            foreach (var (struck, meant) in Keys)
                if (struck == key)
                    input.Press(meant);
        }
        foreach (var (struck, meant) in Keys)
            if (Raylib.IsKeyPressedRepeat(struck))
                input.Press(meant);
    }
}
