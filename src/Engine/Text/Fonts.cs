namespace Engine;

/// <summary>
/// The fonts of one game. Characters that the first one lacks come from the other.
/// </summary>
public sealed class Fonts(Resources resources)
{
    /// <summary>Latin and Korean; it has no kanji.</summary>
    public const string RoundPath = "fonts/round";

    public const string JapanesePath = "fonts/japanese";

    IContent? loadedFrom;
    Font round = new("", null);
    Font japanese = new("", null);

    /// <summary>Path of the font in which letters are looked for first. Labels follow a change by themselves.</summary>
    public string First
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Version++;
        }
    } = RoundPath;

    /// <summary>What a text shows for a colour that it is written in. The game has a palette; without one it stays as it is.</summary>
    public Func<Color, Color> Tone { get; set; } = static color => color;

    /// <summary>For letters that aren't packed; without one they stay invisible but keep their place.</summary>
    public IGlyphSource? Source { get; set; }

    /// <summary>Changes when texts must be measured anew.</summary>
    internal int Version { get; private set; }

    /// <summary>Half the height of capitals in a text that is written in <paramref name="font"/>.</summary>
    internal float capMiddle(string? font) => (isJapanese(font) ? japanese : round).CapMiddle;

    /// <summary>The character, or a question mark where no font has it. Without a <paramref name="font"/> it comes from the first.</summary>
    internal Glyph find(int code, string? font)
    {
        // Kana beside kanji must look like them, so a Japanese name keeps its font in every language.
        var (first, second) = isJapanese(font) || LineBreaks.isJapanese(code) ? (japanese, round) : (round, japanese);
        return first.glyph(code) ?? second.glyph(code) ?? first.glyph('?')!;
    }

    /// <summary>Looks whether there is other content than before; the tests of a scene load theirs late.</summary>
    internal void refresh()
    {
        if (loadedFrom == resources.Content) return;
        loadedFrom = resources.Content;
        (round, japanese) = (load(RoundPath), load(JapanesePath));
        Version++;
    }

    bool isJapanese(string? font) => (font ?? First) == JapanesePath;

    Font load(string path) => resources.bytes(path) is { } bytes ? new(path, new(bytes)) : new(path, null);
}
