namespace Assets.data.table;

/// <summary>The languages in which the text tables are read: "en", "kr" or "jp".</summary>
public static class LanguageCodes
{
    /// <summary>How a locale such as "ja-JP" begins, and the primary number that Windows gives to the language.</summary>
    public static readonly IReadOnlyList<(Language Language, string Locale, int Windows)> OfDevices =
        [(Language.en, "en", 0x09), (Language.kr, "ko", 0x12), (Language.jp, "ja", 0x11)];

    static readonly WorldValue<string> fallback = new(() => "");
    static readonly WorldValue<string?> current = new();

    /// <summary>Stands in where the current language has no text.</summary>
    public static string defaultCode
    {
        get => fallback.Value;
        set => fallback.Value = value;
    }

    public static string? currentCode
    {
        get => current.Value;
        set => current.Value = value;
    }
}
