using System.Numerics;
using Lumo.Engine;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>Hands the player's mouse and keys to the world under the mouse. Only F11 and Alt+Enter are the window's own.</summary>
internal sealed class Controls(GameWindow window) : IDisposable
{
    private static readonly (KeyboardKey Struck, Key Meant)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.PageUp, Key.PageUp),
        (KeyboardKey.PageDown, Key.PageDown), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
    ];

    private static readonly (KeyboardKey Struck, Key Meant)[] Commands =
        [(KeyboardKey.A, Key.SelectAll), (KeyboardKey.C, Key.Copy), (KeyboardKey.X, Key.Cut)];

    private static readonly KeyboardKey[] Shift = [KeyboardKey.LeftShift, KeyboardKey.RightShift];
    private static readonly KeyboardKey[] Control = [KeyboardKey.LeftControl, KeyboardKey.RightControl];
    private static readonly KeyboardKey[] Alt = [KeyboardKey.LeftAlt, KeyboardKey.RightAlt];

    /// <summary>Held down to copy and paste.</summary>
    private static readonly KeyboardKey[] Command = OperatingSystem.IsMacOS() ? [KeyboardKey.LeftSuper, KeyboardKey.RightSuper] : Control;

    /// <summary>Held down to go by words.</summary>
    private static readonly KeyboardKey[] Words = OperatingSystem.IsMacOS() ? Alt : Control;

    private readonly QuickTaps _quickTaps = new();

    private Input Input => window.Input;

    public void Read()
    {
        var mouse = Raylib.GetMousePosition() / window.Size;
        // a touch stays with the world on which it began
        if (Raylib.IsMouseButtonUp(MouseButton.Left) && !Raylib.IsMouseButtonReleased(MouseButton.Left)) window.Touch(mouse);
        ReadMouse(window.ToGame(mouse));
        Input.Turn(Raylib.GetMouseWheelMove());
        ReadKeys();
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            Input.Type(char.ConvertFromUtf32(letter));
    }

    public void Dispose() => _quickTaps.Dispose();

    private void ReadMouse(Vector2 at)
    {
        var pressed = Raylib.IsMouseButtonPressed(MouseButton.Left);
        var released = Raylib.IsMouseButtonReleased(MouseButton.Left);
        var focused = Raylib.IsWindowFocused();
        var tapped = _quickTaps.Take(pressed) && !released && focused && Raylib.IsCursorOnScreen() && Raylib.IsMouseButtonUp(MouseButton.Left);
        if (pressed || tapped) Input.Press(at);
        else if (!released) Input.Move(at);
        // a window that loses the mouse reports a release that the player never made
        if (released && !focused) Input.Cancel();
        else if (released || tapped) Input.Release(at);
    }

    /// <summary>Reads keys in the order in which they were struck: of a quick one, raylib knows afterwards only that it was.</summary>
    private void ReadKeys()
    {
        Input.Selects = IsHeld(Shift);
        Input.ByWords = IsHeld(Words);
        var (command, alt) = (IsHeld(Command), IsHeld(Alt));
        for (var key = (KeyboardKey)Raylib.GetKeyPressed(); key != KeyboardKey.Null; key = (KeyboardKey)Raylib.GetKeyPressed())
        {
            command |= Command.Contains(key);
            alt |= Alt.Contains(key);
            Input.Selects |= Shift.Contains(key);
            Input.ByWords |= Words.Contains(key);
            if (key == KeyboardKey.F11 || (key == KeyboardKey.Enter && alt)) WindowPlace.ToggleFullScreen();
            else Press(key, Keys);
            // some keyboards write letters with Control and Alt together
            if (!command || alt) continue;
            if (key == KeyboardKey.V) Input.Type(Raylib.GetClipboardText_());
            Press(key, Commands);
        }
        foreach (var (struck, meant) in Keys)
            if (Raylib.IsKeyPressedRepeat(struck))
                Input.Press(meant);
    }

    private void Press(KeyboardKey key, (KeyboardKey Struck, Key Meant)[] meanings)
    {
        foreach (var (struck, meant) in meanings)
            if (struck == key)
                Input.Press(meant);
    }

    /// <summary>Whether one was down at any time since the last picture.</summary>
    private static bool IsHeld(KeyboardKey[] keys) => Array.Exists(keys, static key => Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key));
}
