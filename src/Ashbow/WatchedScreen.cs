using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Tmds.DBus.Protocol;

namespace Ashbow;

/// <summary>
/// Keeps the screen from dimming: whoever watches the game fight by itself may not touch the mouse for long. The system
/// forgets the wish when the program ends.
/// </summary>
sealed partial class WatchedScreen
{
    const string service = "org.freedesktop.ScreenSaver", place = "/org/freedesktop/ScreenSaver";
    const uint lasting = 0x80000000, screenAndSystem = 3;

    bool isKept;
    Process? keeper;
    Task<uint> wish = Task.FromResult(0u);

    /// <summary>On the window's thread, to which Windows ties the wish.</summary>
    public void keep(bool on)
    {
        if (on == isKept) return;
        isKept = on;
        if (OperatingSystem.IsWindows()) SetThreadExecutionState(on ? lasting | screenAndSystem : lasting);
        else if (OperatingSystem.IsMacOS()) wake(on);
        else wish = tell(wish, on);
    }

    /// <summary>By the small program that a Mac has for it, which ends with this one at the latest.</summary>
    void wake(bool on)
    {
        try
        {
            if (on) keeper = Process.Start("caffeinate", $"-d -w {Environment.ProcessId}");
            else keeper?.Kill();
        }
        catch (Win32Exception) { }
    }

    /// <summary>One after the other: a wish is taken back by the number that the desktop has given it.</summary>
    static async Task<uint> tell(Task<uint> before, bool on)
    {
        var number = await before;
        try
        {
            var bus = DBusConnection.Session;
            if (on) return await bus.CallMethodAsync(request(bus), static (answer, _) => answer.GetBodyReader().ReadUInt32());
            await bus.CallMethodAsync(end(bus, number));
        }
        catch (Exception) { }       // a desktop without it
        return 0;
    }

    static MessageBuffer request(DBusConnection bus)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(service, place, service, "Inhibit", "ss");
        writer.WriteString("Ashbow");
        writer.WriteString("The stage is watched");
        return writer.CreateMessage();
    }

    static MessageBuffer end(DBusConnection bus, uint number)
    {
        using var writer = bus.GetMessageWriter();
        writer.WriteMethodCallHeader(service, place, service, "UnInhibit", "u");
        writer.WriteUInt32(number);
        return writer.CreateMessage();
    }

    [LibraryImport("kernel32")]
    private static partial uint SetThreadExecutionState(uint state);
}
