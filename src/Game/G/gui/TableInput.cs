using Assets.Lib.text;

namespace Assets.G.gui;

/// <summary>Gives the text input on its object a text of the game's tables to show while it is empty.</summary>
public sealed class TableInput : Component, IAwake
{
    public string DT_TableName { get; set; } = "";

    public int DT_TextID { get; set; }

    public TextInput Input => get<TextInput>()!;

    /// <summary>False when the input has this text already, or there is none.</summary>
    public bool changeTableForDefault(string tableName, int id)
    {
        if (tableName == DT_TableName && id == DT_TextID) return false;
        DT_TableName = tableName;
        DT_TextID = id;
        return updateInputForDefault();
    }

    /// <summary>Reads the text anew. Without one the input keeps its own.</summary>
    public bool updateInputForDefault()
    {
        if (TextTableHook.Inst.lookup(DT_TableName, DT_TextID) is not { } text) return false;
        Input.DefaultText = text;
        return true;
    }

    void IAwake.awake() => updateInputForDefault();
}
