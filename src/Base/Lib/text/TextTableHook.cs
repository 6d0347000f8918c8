namespace Assets.Lib.text;

/// <summary>Finds a text by table and id; none when there is none.</summary>
public delegate string? TextLookup(string? table, int id);

/// <summary>Lets templates name texts of the game's tables without knowing the tables, which install the look-up.</summary>
public sealed class TextTableHook : Singleton<TextTableHook>
{
    public TextLookup? lookupFunction { get; set; }

    public string? lookup(string? table, int id) => lookupFunction?.Invoke(table, id);
}
