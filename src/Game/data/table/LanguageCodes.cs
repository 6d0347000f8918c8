namespace Assets.data.table;

/// <summary>The languages in which the text tables are read: "en", "kr" or "jp".</summary>
public static class LanguageCodes
{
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
