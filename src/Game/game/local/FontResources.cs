using System.Collections.Frozen;
using Assets.data.table;

namespace Assets.game.local;

/// <summary>A hand in which texts are written. Names are parts of paths.</summary>
public enum FontKind { none, BMH, Arial, NotoSans, JKG_M_3, max }

/// <summary>The letters that a font holds. Names are parts of paths.</summary>
public enum TextSetKind { none = 0, a25 = 2, text25 = 4, in_game25 = 5, max = 6 }

/// <summary>The paths under which labels ask for a font, and the packed one that answers. What isn't here gives none.</summary>
public static class FontResources
{
    /// <summary>Comes with the program and knows all languages.</summary>
    public const string BuiltIn = "Arial.ttf";

    public const string Bold = "g/font/NotoSans-Bold";

    /// <summary>Folders.</summary>
    public const string Labels = "g/gui/font", StageTexts = "g/textmp";

    static readonly FrozenDictionary<string, string> fonts = new Dictionary<string, string>
    {
        [BuiltIn] = Fonts.RoundPath,
        [Bold] = Fonts.RoundPath,
        [$"{Labels}/BMH/en/a25"] = Fonts.RoundPath,
        [$"{Labels}/BMH/kr/text25"] = Fonts.RoundPath,
        [$"{Labels}/JKG_M_3/jp/text25"] = Fonts.JapanesePath,
        [$"{StageTexts}/BMH/en/a25"] = Fonts.RoundPath,
        [$"{StageTexts}/BMH/kr/in_game25"] = Fonts.RoundPath,
        [$"{StageTexts}/JKG_M_3/jp/in_game25"] = Fonts.JapanesePath,
    }.ToFrozenDictionary();

    /// <summary>The hand of each language.</summary>
    public static FontKind kindOf(Language language) => language switch
    {
        Language.en or Language.kr => FontKind.BMH,
        Language.jp => FontKind.JKG_M_3,
        _ => FontKind.Arial,
    };

    /// <summary>The letters that labels need.</summary>
    public static TextSetKind lettersOf(Language language) => language switch
    {
        Language.en => TextSetKind.a25,
        Language.kr or Language.jp => TextSetKind.text25,
        _ => TextSetKind.none,
    };

    /// <summary>What a label is written in that names no font of its own.</summary>
    public static string? ofLabels(Language language) => find(Labels, kindOf(language), language, lettersOf(language));

    public static string? find(string path) => fonts.GetValueOrDefault(path);

    public static string? find(string folder, FontKind font, Language language, TextSetKind letters) =>
        font == FontKind.none || letters == TextSetKind.none ? null : find($"{folder}/{font}/{language}/{letters}");
}
