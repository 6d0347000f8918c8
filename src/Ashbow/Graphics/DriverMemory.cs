using System.Runtime.InteropServices;

namespace Ashbow;

/// <summary>
/// Where a processor draws, pages lie in the memory of this process. The usual C library of Linux keeps large blocks
/// that were freed for later ones, which seldom fit: an hour of play would take a third more.
/// </summary>
static partial class DriverMemory
{
    const int mapThreshold = -3, largeBlock = 1 << 20;

    /// <summary>
    /// What may stay free at the heap's end. Who sets the other limit ends the library's own sense for this one, and then
    /// each frame would give its memory back and fetch it again.
    /// </summary>
    const int trimThreshold = -1, mostIdle = 64 << 20;

    /// <summary>From now on large blocks go back to the system when they are freed.</summary>
    public static void giveBack()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = (mallopt(mapThreshold, largeBlock), mallopt(trimThreshold, mostIdle)); }
        catch (EntryPointNotFoundException) { }     // another C library
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int option, int value);
}
