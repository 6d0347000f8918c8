using Assets.Lib.text;

namespace Assets.Lib.gui;

/// <summary>
/// Gives a label a template, its own or one of a text table, and fills the places in it; <see cref="updateUI"/>
/// shows them. Another text drops the values: bindings that write into this label must then be invalidated.
/// </summary>
public sealed class FormatLabel : Component, IAwake, ITableLabel
{
    Label? label;
    TextFormatter? template;

    /// <summary>The text comes from a text table. Labels whose text code changes with <see cref="changeTable"/> need it.</summary>
    public bool UseTable { get; set; }

    public string TableName { get; set; } = "";

    public int TextID { get; set; }

    public Label Label => label ??= get<Label>()!;

    public void awake()
    {
        if (template == null) updateLabelFromTable();
    }

    /// <summary>Shows the table's text again; false when there is none.</summary>
    public bool updateLabelFromTable()
    {
        if (!UseTable || TextTableHook.Inst.lookup(TableName, TextID) is not { } text) return false;
        changeLabel(text);
        return true;
    }

    void ITableLabel.readTable() => updateLabelFromTable();

    public void changeLabel(string text)
    {
        if (Label.Text == text) return;
        Label.Text = text;
        template = null;
    }

    /// <summary>Picks another text of the tables; false when it is the present one, or the text comes from no table.</summary>
    public bool changeTable(string tableName, int textId)
    {
        if (!UseTable || tableName == TableName && textId == TextID) return false;
        (TableName, TextID) = (tableName, textId);
        return updateLabelFromTable();
    }

    /// <summary>Shows a text of the tables, also on a label that showed another kind of text before.</summary>
    public void showTable(string tableName, int textId)
    {
        if (UseTable)
        {
            changeTable(tableName, textId);
            return;
        }
        (UseTable, TableName, TextID) = (true, tableName, textId);
        updateLabelFromTable();
    }

    /// <summary>Shows a text that comes from no table.</summary>
    public void showText(string text)
    {
        UseTable = false;
        changeLabel(text);
    }

    public void assignFree(string key, string? value)
    {
        if (template == null)
        {
            updateLabelFromTable();
            template = new(Label.Text);
        }
        template.setFree(key, value);
    }

    public void updateUI()
    {
        if (template != null) Label.Text = template.build();
    }

    public void reset()
    {
        (UseTable, TableName, TextID, template) = (false, "", 0, null);
        Label.Text = "";
    }
}
