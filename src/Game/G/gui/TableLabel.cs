using Assets.Lib.text;

namespace Assets.G.gui;

/// <summary>Gives the label on its object a text of the game's tables, in the player's language.</summary>
public sealed class TableLabel : Component, IAwake, ITableLabel
{
    public string TableName { get; set; } = "";

    public int TextID { get; set; }

    public Label Label => (Label)Node;

    /// <summary>False when the label has this text already, or there is none.</summary>
    public bool changeTable(string tableName, int id)
    {
        if (tableName == TableName && id == TextID) return false;
        TableName = tableName;
        TextID = id;
        return updateLabel();
    }

    /// <summary>Reads the text anew. Without one the label keeps what it shows.</summary>
    public bool updateLabel()
    {
        if (TextTableHook.Inst.lookup(TableName, TextID) is not { } text) return false;
        Label.Text = text;
        return true;
    }

    void IAwake.awake() => updateLabel();

    void ITableLabel.readTable() => updateLabel();
}
