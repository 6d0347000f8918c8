using Assets.data.table;
using Assets.Lib.text;

namespace Tests;

/// <summary>What the game says, read from its tables, so that tests hold whatever the words are.</summary>
static class Texts
{
    /// <summary>The text of a table such as "ui.play", with its named places filled.</summary>
    public static string said(string table, int id, params (string Name, object Value)[] values) =>
        filled(GameTableRegistry.Inst.textRegistry.getText(table, id) ?? throw new KeyNotFoundException($"{table} has no text {id}."), values);

    public static string filled(string template, params (string Name, object Value)[] values)
    {
        var text = new TextFormatter(template);
        foreach (var (name, value) in values) Assert.True(text.setFree(name, value.ToString()), $"'{template}' has no place '{name}'.");
        return text.build();
    }
}
