using System.Runtime.InteropServices;
using Assets.data.table;

namespace Ashbow;

/// <summary>The language that the player's system speaks. The runtime's own cultures are left out of the program.</summary>
static partial class DeviceLanguage
{
    const int primaryPart = 0x3FF, japanese = 0x11, korean = 0x12;

    public static Language read()
    {
        if (OperatingSystem.IsWindows())
            return (GetUserDefaultUILanguage() & primaryPart) switch
            {
                japanese => Language.jp,
                korean => Language.kr,
                _ => Language.en,
            };
        foreach (var name in (ReadOnlySpan<string>)["LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } locale) return fromLocale(locale);
        return Language.en;
    }

    /// <summary>Such as "ja_JP.UTF-8".</summary>
    static Language fromLocale(string locale) =>
        locale.StartsWith("ja") ? Language.jp : locale.StartsWith("ko") ? Language.kr : Language.en;

    [LibraryImport("kernel32")]
    private static partial ushort GetUserDefaultUILanguage();
}
