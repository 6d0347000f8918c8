using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbow;

/// <summary>
/// Windows sends no signal when the player logs out or shuts down: it tells each window, and ends the program as soon
/// as the window has answered.
/// </summary>
static unsafe partial class SessionEnd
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
    static nint hear(nint window, uint message, nint isEnding, nint why)
    {
        if (message == endSession && isEnding != 0)
        {
            // What is thrown into the window's own code ends the program on the spot.
            try { World.Current.terminate(); }
            catch (Exception) { }
        }
        return CallWindowProcW(usual.Value, window, message, isEnding, why);
    }

    [LibraryImport("user32")]
    private static partial nint SetWindowLongPtrW(nint window, int index, nint value);

    [LibraryImport("user32")]
    private static partial nint CallWindowProcW(nint procedure, nint window, uint message, nint first, nint second);
}
