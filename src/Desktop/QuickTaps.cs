using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Lumo.Desktop;

/// <summary>
/// Finds taps that begin and end between two pictures, as touch pads and scripts make them. raylib looks at the mouse
/// once a picture and never knows of them, so the system is asked a second time.
/// </summary>
internal sealed unsafe partial class QuickTaps : IDisposable
{
    private const int AllMasterDevices = 1;
    private const int RawButtonPress = 15;
    private const int RawButtonRelease = 16;
    private const int LeftButton = 1;
    private const uint WindowPress = 0x201, WindowRelease = 0x202;
    private const int WindowProcedure = -4, WindowData = -21;
    private const uint MacPress = 1, MacRelease = 2;

    private readonly nint _display;
    private readonly nint _procedure;
    private readonly GCHandle _self;
    private uint _presses, _releases;
    private bool _pressed, _tapped;

    public QuickTaps()
    {
        if (OperatingSystem.IsMacOS()) AskMac();
        (_pressed, _tapped) = (false, false);
        if (OperatingSystem.IsWindows())
        {
            _self = GCHandle.Alloc(this);
            SetWindowLongPtr(Window, WindowData, GCHandle.ToIntPtr(_self));
            _procedure = SetWindowLongPtr(Window, WindowProcedure, (nint)(delegate* unmanaged[Stdcall]<nint, uint, nint, nint, nint>)&HearWindow);
        }
        if (!OperatingSystem.IsLinux()) return;
        _display = XOpenDisplay(0);
        var (major, minor) = (2, 2);
        if (_display == 0 || XIQueryVersion(_display, ref major, ref minor) != 0) return;
        var events = (1 << RawButtonPress) | (1 << RawButtonRelease);
        var mask = new EventMask { Device = AllMasterDevices, Length = sizeof(int), Events = &events };
        XISelectEvents(_display, XDefaultRootWindow(_display), &mask, 1);
    }

    private static nint Window => (nint)Raylib.GetWindowHandle();

    /// <summary>Whether the left button went down and up again without being seen. To be asked for every picture.</summary>
    /// <param name="seen">Whether raylib knows of a press since the last call.</param>
    public bool Take(bool seen)
    {
        if (OperatingSystem.IsMacOS()) AskMac();
        while (_display != 0 && XPending(_display) > 0)
        {
            var cookie = default(Cookie);
            XNextEvent(_display, &cookie);
            if (XGetEventData(_display, &cookie) == 0) continue;
            if (cookie.Data->Button == LeftButton) Hear(cookie.Kind == RawButtonPress);
            XFreeEventData(_display, &cookie);
        }
        var tapped = _tapped && !seen;
        _tapped = false;
        if (seen) _pressed = false;
        return tapped;
    }

    public void Dispose()
    {
        if (_display != 0) XCloseDisplay(_display);
        if (_procedure == 0) return;
        SetWindowLongPtr(Window, WindowProcedure, _procedure);
        _self.Free();
    }

    private void Hear(bool press)
    {
        _tapped |= _pressed && !press;
        _pressed = press;
    }

    /// <summary>Macs count the presses and releases since they were switched on.</summary>
    private void AskMac()
    {
        var (presses, releases) = (CGEventSourceCounterForEventType(0, MacPress), CGEventSourceCounterForEventType(0, MacRelease));
        if (presses != _presses) Hear(press: true);
        if (releases != _releases) Hear(press: false);
        (_presses, _releases) = (presses, releases);
    }

    /// <summary>Stands before the window's own procedure on Windows.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint HearWindow(nint window, uint message, nint word, nint more)
    {
        var taps = (QuickTaps)GCHandle.FromIntPtr(GetWindowLongPtr(window, WindowData)).Target!;
        if (message is WindowPress or WindowRelease) taps.Hear(message == WindowPress);
        return CallWindowProc(taps._procedure, window, message, word, more);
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

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int what, nint value);

    [LibraryImport("user32", EntryPoint = "GetWindowLongPtrW")]
    private static partial nint GetWindowLongPtr(nint window, int what);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint word, nint more);

    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    private static partial uint CGEventSourceCounterForEventType(int source, uint kind);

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
