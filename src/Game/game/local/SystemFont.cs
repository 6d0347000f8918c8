using Assets.data.table;
using Assets.game.core;
using Assets.Lib.font;

namespace Assets.game.local;

/// <summary>Where a system font came from.</summary>
public enum SystemFontSource { none, built_in, os_installed, resources }

/// <summary>Chooses the font for texts that may come in any language, whatever the game speaks: names, above all.</summary>
public sealed class SystemFont
{
    const int size = 25;

    const string bold = "NotoSans-Bold";

    /// <summary>What Korean phones have, the best first.</summary>
    static readonly string[] koreanPhone = ["Noto Sans CJK KR", "NanumGothic"];

    InstalledFont? installed;

    public string? name { get; private set; }

    public SystemFontSource source { get; private set; }

    /// <summary>As a <see cref="Label.Font"/>.</summary>
    public string? font { get; private set; }

    /// <summary>The font that comes with the program is always there, so nothing is tried after it.</summary>
    public void chooseFor(Language language)
    {
        releaseFont();
        if (language == Language.none || language == Language.kr && PhoneDisplay.current != null && koreanPhone.Any(takeInstalled)) return;
        if (language == Language.en) take(bold, SystemFontSource.resources, FontResources.find(FontResources.Bold));
        else take(FontResources.BuiltIn, SystemFontSource.built_in, FontResources.find(FontResources.BuiltIn));
    }

    /// <summary>A font of the machine is given back to it.</summary>
    public void releaseFont()
    {
        if (installed != null) OsFontCache.Inst.releaseFont(installed);
        installed = null;
        take(null, SystemFontSource.none, null);
    }

    bool takeInstalled(string wanted)
    {
        if (!OsFontCache.Inst.isInstalled(wanted)) return false;
        installed = OsFontCache.Inst.getFont(wanted, size);
        if (installed != null) take(wanted, SystemFontSource.os_installed, wanted);
        return installed != null;
    }

    void take(string? name, SystemFontSource source, string? font) => (this.name, this.source, this.font) = (name, source, font);
}
