namespace Assets.Lib.font;

/// <summary>Fonts of the player's machine, one shared object for each name and size.</summary>
public sealed class OsFontCache : Singleton<OsFontCache>
{
    readonly Dictionary<int, List<InstalledFont>> fontsBySize = [];
    string[]? installedNames;

    /// <summary>Asked for until the system gives a list, even an empty one.</summary>
    public string[]? installedFontNames
    {
        get
        {
            if (installedNames != null) return installedNames;
            installedNames = World.Current.SystemFonts?.names();
            if (installedNames == null) Log.error("Font.GetOSInstalledFontNames() null");
            else if (installedNames.Length == 0) Log.error("Font.GetOSInstalledFontNames() length 0");
            return installedNames;
        }
    }

    public bool isInstalled(string name) => installedFontNames?.Contains(name) ?? false;

    public InstalledFont? getFont(string name, int size)
    {
        if (!fontsBySize.TryGetValue(size, out var fonts)) fontsBySize[size] = fonts = [];
        if (fonts.Find(f => f.Names.Contains(name)) is { } known) return known;
        if (World.Current.SystemFonts?.create(name, size) is { } made)
        {
            fonts.Add(made);
            return made;
        }
        Log.error($"Font.CreateDynamicFontFromOSFont() null: {name}, size: {size}");
        return null;
    }

    /// <summary>Ends a font; false for one that didn't come from here.</summary>
    public bool releaseFont(InstalledFont font)
    {
        foreach (var fonts in fontsBySize.Values)
        {
            if (!fonts.Remove(font)) continue;
            font.Dispose();
            return true;
        }
        return false;
    }
}
