namespace Assets.G.ui.style;

/// <summary>
/// The words of a layout: a text as it stands, or a row of a text table together with what it says in English,
/// as in <c>("ui", 101, "Yes")</c>. The English is shown only where the table has no such row.
/// </summary>
public readonly record struct Caption(string Text, string Table = "", int Id = 0)
{
    public static implicit operator Caption(string text) => new(text);

    public static implicit operator Caption((string Table, int Id, string Text) row) => new(row.Text, row.Table, row.Id);
}
