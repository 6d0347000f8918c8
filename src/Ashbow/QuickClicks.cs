using System.Runtime.InteropServices;

namespace Ashbow;

/// <summary>
/// Notices clicks that begin and end between two frames, such as taps on a touchpad. Raylib only tells whether the
/// button is down at the end of a frame, so the system itself is asked.
/// </summary>
sealed unsafe partial class QuickClicks : IDisposable
{
    const int physicalLeft = 1, physicalRight = 2, swappedButtons = 23;
    const int genericEvent = 35, rawButtonPress = 15, leftButton = 1, allMasters = 1;
    const int byHand = 1, leftMouseDown = 1;

    readonly nint display;
    readonly int extension;
    uint presses;

    public QuickClicks()
    {
        if (OperatingSystem.IsMacOS()) presses = CGEventSourceCounterForEventType(byHand, leftMouseDown);
        if (!OperatingSystem.IsLinux()) return;
        try { (display, extension) = listen(); }
        catch (DllNotFoundException) { }    // without X11 there is nobody to ask
    }

    /// <summary>Whether the main button went down since the last call, in whatever window.</summary>
    public bool wasPressed()
    {
        if (OperatingSystem.IsWindows()) return (GetAsyncKeyState(GetSystemMetrics(swappedButtons) != 0 ? physicalRight : physicalLeft) & 1) != 0;
        if (OperatingSystem.IsMacOS())
        {
            (var before, presses) = (presses, CGEventSourceCounterForEventType(byHand, leftMouseDown));
            return presses != before;
        }
        var pressed = false;
        while (display != 0 && XPending(display) > 0)
        {
            EventData data;
            _ = XNextEvent(display, &data);
            if (data.Type != genericEvent || data.Extension != extension || XGetEventData(display, &data) == 0) continue;
            pressed |= data.Kind == rawButtonPress && ((RawEvent*)data.Data)->Button == leftButton;
            XFreeEventData(display, &data);
        }
        return pressed;
    }

    public void Dispose()
    {
        if (display != 0) _ = XCloseDisplay(display);
    }

    /// <summary>A connection of its own: the window's takes its events before anybody else sees them.</summary>
    static (nint, int) listen()
    {
        var display = XOpenDisplay(null);
        if (display == 0) return default;
        int major = 2, minor = 1;
        if (XQueryExtension(display, "XInputExtension", out var extension, out _, out _) == 0 || XIQueryVersion(display, ref major, ref minor) != 0)
        {
            _ = XCloseDisplay(display);
            return default;
        }
        var bits = stackalloc byte[4] { 0, 1 << rawButtonPress - 8, 0, 0 };
        var mask = new EventMask { Device = allMasters, Length = 4, Bits = bits };
        _ = XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
        _ = XFlush(display);
        return (display, extension);
    }

    [LibraryImport("user32")]
    private static partial short GetAsyncKeyState(int key);

    [LibraryImport("user32")]
    private static partial int GetSystemMetrics(int index);

    /// <summary>How many events of a kind there were since the player logged in.</summary>
    [LibraryImport("/System/Library/Frameworks/CoreGraphics.framework/CoreGraphics")]
    private static partial uint CGEventSourceCounterForEventType(int source, int kind);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint display, EventData* data);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint display, EventData* data);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint display, EventData* data);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);

    /// <summary>Any event; the fields are those of one that an extension sends.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 24 * 8)]
    struct EventData
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public int Extension;
        [FieldOffset(36)] public int Kind;
        [FieldOffset(48)] public nint Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct RawEvent
    {
        [FieldOffset(56)] public int Button;
    }

    struct EventMask
    {
        public int Device, Length;
        public byte* Bits;
    }
}
