using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbow;

/// <summary>What Windows tells the window and Raylib doesn't pass on.</summary>
static unsafe partial class WindowMessages
{
    const int procedure = -4;
    const uint endSession = 0x16;

    static readonly WorldValue<nint> usual = new();

    public static void listen()
    {
        var own = (delegate* unmanaged<nint, uint, nint, nint, nint>)&hear;
        usual.Value = SetWindowLongPtrW((nint)Raylib.GetWindowHandle(), procedure, (nint)own);
    }

    /// <summary>Called while the window reads its events, so between two frames and on the world's thread.</summary>
    [UnmanagedCallersOnly]
    static nint hear(nint window, uint message, nint first, nint second)
    {
        // What is thrown into the window's own code ends the program on the spot.
        try
        {
            // The player logs out or shuts down. No signal comes, and the program is ended as soon as this has returned.
            if (message == endSession && first != 0) World.Current.terminate();
            if (message == TrayNotifications.Touched) TrayNotifications.touch(second);
        }
        catch (Exception) { }
        return CallWindowProcW(usual.Value, window, message, first, second);
    }

    [LibraryImport("user32")]
    private static partial nint SetWindowLongPtrW(nint window, int index, nint value);

    [LibraryImport("user32")]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);
}
