using Assets.Lib.text;

namespace Assets.Lib.textmp;

/// <summary>
/// Gives a text on the stage a template, its own or one of a text table, and fills the places in it. Values are
/// kept when the template changes; <see cref="updateUI"/> shows them.
/// </summary>
public sealed class FormatText : Component, IAwake
{
    StageText? text;
    TextFormatter? formatter;

    /// <summary>The template comes from a text table.</summary>
    public bool UseTable { get; set; }

    public string TableName { get; set; } = "";

    public int TextID { get; set; }

    public StageText renderer => text ??= get<StageText>()!;

    public void awake()
    {
        if (text == null) updateTextFromTable();
    }

    /// <summary>Shows the table's text again; false when there is none.</summary>
    public bool updateTextFromTable()
    {
        if (!UseTable || TextTableHook.Inst.lookup(TableName, TextID) is not { } template) return false;
        changeText(template);
        return true;
    }

    /// <summary>Picks another text of the tables; false when it is the present one, or the text comes from no table.</summary>
    public bool changeTable(string tableName, int textId)
    {
        if (!UseTable || tableName == TableName && textId == TextID) return false;
        (TableName, TextID) = (tableName, textId);
        return updateTextFromTable();
    }

    public void changeText(string template)
    {
        if (renderer.Text == template) return;
        renderer.Text = template;
        if (formatter is not { } old) return;
        formatter = new(template);
        formatter.copyFrees(old);
    }

    public void assignFree(string name, string? value)
    {
        if (formatter == null)
        {
            updateTextFromTable();
            formatter = new(renderer.Text);
        }
        formatter.setFree(name, value);
    }

    public void updateUI()
    {
        if (formatter != null) renderer.Text = formatter.build();
    }

    /// <summary>Looks for the text anew at the next use.</summary>
    public void reset() => text = null;
}
