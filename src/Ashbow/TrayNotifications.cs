using System.Runtime.InteropServices;
using Assets.game.core;
using Raylib_cs;

namespace Ashbow;

/// <summary>
/// On Windows a message belongs to an icon beside the clock, which stays until the player is back. A click on either
/// brings the game to the front.
/// </summary>
sealed unsafe partial class TrayNotifications(Func<long> clock) : DesktopNotifications(clock)
{
    /// <summary>What the window hears when something happens to the icon.</summary>
    public const uint Touched = 0x8001;

    const uint add = 0, change = 1, delete = 2;
    const uint hasMessage = 1, hasIcon = 2, hasTip = 4, hasInfo = 0x10;
    const nint leftButtonUp = 0x202, messageClicked = 0x405;
    const nint programsIcon = 32512;

    /// <summary>That the icon belongs to; 0 while there is none.</summary>
    nint window;

    public override bool isAvailable => true;

    /// <summary>On the window's thread.</summary>
    public static void touch(nint what)
    {
        if (what is not (leftButtonUp or messageClicked)) return;
        Raylib.RestoreWindow();
        Raylib.SetWindowFocused();
    }

    protected override void show(Notification message)
    {
        var data = new IconData
        {
            Size = sizeof(IconData),
            Window = (nint)Raylib.GetWindowHandle(),
            Flags = hasMessage | hasIcon | hasTip | hasInfo,
            Message = Touched,
            Icon = LoadIconW(GetModuleHandleW(0), programsIcon),
        };
        write("Ashbow", new(data.Tip, 128));
        write(message.Title, new(data.Title, 64));
        write(message.Text, new(data.Text, 256));
        if (Shell_NotifyIconW(window == 0 ? add : change, ref data)) window = data.Window;
    }

    protected override void hide()
    {
        if (window == 0) return;
        var data = new IconData { Size = sizeof(IconData), Window = window };
        Shell_NotifyIconW(delete, ref data);
        window = 0;
    }

    /// <summary>As much as there is room for, and an end.</summary>
    static void write(string text, Span<char> place) => text.AsSpan(0, Math.Min(text.Length, place.Length - 1)).CopyTo(place);

    [LibraryImport("shell32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool Shell_NotifyIconW(uint what, ref IconData data);

    [LibraryImport("user32")]
    private static partial nint LoadIconW(nint module, nint name);

    [LibraryImport("kernel32")]
    private static partial nint GetModuleHandleW(nint name);

    /// <summary>In the order in which Windows reads it.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct IconData
    {
        public int Size;
        public nint Window;
        public uint Id, Flags, Message;
        public nint Icon;
        public fixed char Tip[128];
        public uint State, StateMask;
        public fixed char Text[256];
        public uint Version;
        public fixed char Title[64];
        public uint Kind;
        public Guid Item;
        public nint LargeIcon;
    }
}
