using System.Runtime.InteropServices;
using System.Text;
using Assets.data.table;

namespace Ashbow;

/// <summary>The language that the player's system speaks. The runtime's own cultures are left out of the program.</summary>
static partial class DeviceLanguage
{
    const int primaryPart = 0x3FF;
    const string macFoundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";

    public static Language read()
    {
        if (OperatingSystem.IsWindows())
        {
            var spoken = GetUserDefaultUILanguage() & primaryPart;
            return find(known => known.Windows == spoken);
        }
        if (OperatingSystem.IsMacOS()) return fromLocale(firstOnMac());
        foreach (var name in (ReadOnlySpan<string>)["LC_ALL", "LC_MESSAGES", "LANG"])
            if (Environment.GetEnvironmentVariable(name) is { Length: > 0 } locale) return fromLocale(locale);
        return Language.en;
    }

    /// <summary>The language that the player likes best. A program that is opened by a click hears of it only here.</summary>
    static string firstOnMac()
    {
        const uint utf8 = 0x08000100;
        var name = new byte[32];
        var languages = CFLocaleCopyPreferredLanguages();
        var isKnown = CFArrayGetCount(languages) > 0 && CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), ref name[0], name.Length, utf8) != 0;
        CFRelease(languages);
        return isKnown ? Encoding.UTF8.GetString(name) : "";
    }

    /// <summary>Such as "ja_JP.UTF-8" or "ja-JP".</summary>
    static Language fromLocale(string locale) => find(known => locale.StartsWith(known.Locale));

    /// <summary>English for a machine that speaks none of the game's languages.</summary>
    static Language find(Func<(Language Language, string Locale, int Windows), bool> isSpoken)
    {
        foreach (var known in LanguageCodes.OfDevices)
            if (isSpoken(known)) return known.Language;
        return Language.en;
    }

    [LibraryImport("kernel32")]
    private static partial ushort GetUserDefaultUILanguage();

    [LibraryImport(macFoundation)]
    private static partial nint CFLocaleCopyPreferredLanguages();

    [LibraryImport(macFoundation)]
    private static partial nint CFArrayGetCount(nint array);

    [LibraryImport(macFoundation)]
    private static partial nint CFArrayGetValueAtIndex(nint array, nint index);

    [LibraryImport(macFoundation)]
    private static partial byte CFStringGetCString(nint text, ref byte buffer, nint size, uint encoding);

    [LibraryImport(macFoundation)]
    private static partial void CFRelease(nint thing);
}
