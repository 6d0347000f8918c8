namespace Assets.Lib.tool;

/// <summary>32 flags in one number. A mask may hold several.</summary>
public sealed class BitFlags
{
    public int flags { get; private set; }

    public bool isEmpty => flags == 0;

    public bool hasAll(int mask) => hasAll(flags, mask);

    public bool hasAny(int mask) => hasAny(flags, mask);

    public void set(int mask, bool on) => flags = with(flags, mask, on);

    public static bool hasAll(int flags, int mask) => (flags & mask) == mask;

    public static bool hasAny(int flags, int mask) => (flags & mask) != 0;

    /// <summary>The flags with those of the mask switched on or off.</summary>
    public static int with(int flags, int mask, bool on) => on ? flags | mask : flags & ~mask;
}
