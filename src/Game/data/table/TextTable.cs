namespace Assets.data.table;

/// <summary>A table of single texts.</summary>
public class TextTable(string path) : KeyedTable<TextRow>(path)
{
    static readonly WorldValue<ICollection<string>?> missing = new();

    /// <summary>Collects table and row of each text that is asked for but doesn't exist, for tests.</summary>
    public static ICollection<string>? Missing { get => missing.Value; set => missing.Value = value; }

    /// <summary>None when no row has this number.</summary>
    public string? getText(int id)
    {
        var text = findById(id)?.text;
        if (text == null) Missing?.Add($"{resPath} has no text {id}.");
        return text;
    }
}

/// <summary>Words that stand in every part of the game.</summary>
public sealed class GlobalTextTable(string resPath) : TextTable(resPath)
{
    public string? seconds => getText(111);

    public string? minutes => getText(112);

    public string? hours => getText(113);

    public string? days => getText(114);

    /// <summary>Behind what counts so many times as much.</summary>
    public string? multiplierSuffix => getText(201);
}
