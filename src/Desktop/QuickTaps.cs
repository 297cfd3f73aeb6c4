using System.Runtime.InteropServices;

namespace Lumo.Desktop;

/// <summary>
/// Finds taps that begin and end between two pictures, as touch pads and scripts make them. raylib looks at the mouse
/// once a picture and never knows of them, so the X server is asked a second time. Other systems are not.
/// </summary>
internal sealed unsafe partial class QuickTaps : IDisposable
{
    private const int AllMasterDevices = 1;
    private const int RawButtonPress = 15;
    private const int RawButtonRelease = 16;
    private const int LeftButton = 1;

    private readonly nint _display;
    private bool _pressed;

    public QuickTaps()
    {
        if (!OperatingSystem.IsLinux()) return;
        _display = XOpenDisplay(0);
        var (major, minor) = (2, 2);
        if (_display == 0 || XIQueryVersion(_display, ref major, ref minor) != 0) return;
        var events = (1 << RawButtonPress) | (1 << RawButtonRelease);
        var mask = new EventMask { Device = AllMasterDevices, Length = sizeof(int), Events = &events };
        XISelectEvents(_display, XDefaultRootWindow(_display), &mask, 1);
    }

    /// <summary>Whether the left button went down and up again without being seen. To be asked for every picture.</summary>
    /// <param name="seen">Whether raylib knows of a press since the last call.</param>
    public bool Take(bool seen)
    {
        var tapped = false;
        while (_display != 0 && XPending(_display) > 0)
        {
            var cookie = default(Cookie);
            XNextEvent(_display, &cookie);
            if (XGetEventData(_display, &cookie) == 0) continue;
            if (cookie.Data->Button == LeftButton)
            {
                tapped |= _pressed && cookie.Kind == RawButtonRelease;
                _pressed = cookie.Kind == RawButtonPress;
            }
            XFreeEventData(_display, &cookie);
        }
        if (seen) _pressed = false;
        return tapped && !seen;
    }

    public void Dispose()
    {
        if (_display != 0) XCloseDisplay(_display);
    }

    /// <summary>What the server is asked to tell.</summary>
    private struct EventMask
    {
        public int Device;
        public int Length;
        public int* Events;
    }

    /// <summary>An event of an extension, in the room that every event takes.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Cookie
    {
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    private struct RawEvent
    {
        [FieldOffset(56)] public int Button;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, Cookie* next);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, Cookie* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, Cookie* cookie);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}
