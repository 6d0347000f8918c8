using Assets.Lib.text;

namespace Assets.G.textmp;

/// <summary>Gives the text on the stage on its object a text of the game's tables, in the player's language.</summary>
public sealed class TableText : Component, IAwake
{
    public string TableName { get; set; } = "";

    public int TextID { get; set; }

    public StageText TMPText => (StageText)Node;

    /// <summary>False when it shows this text already, or there is none.</summary>
    public bool changeTable(string tableName, int id)
    {
        if (tableName == TableName && id == TextID) return false;
        (TableName, TextID) = (tableName, id);
        return updateText();
    }

    /// <summary>Reads the text anew. Without one it stays as it is.</summary>
    public bool updateText()
    {
        if (TextTableHook.Inst.lookup(TableName, TextID) is not { } text) return false;
        TMPText.Text = text;
        return true;
    }

    void IAwake.awake() => updateText();
}
