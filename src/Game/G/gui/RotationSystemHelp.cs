using Assets.game.core;
using Assets.Lib.text;

namespace Assets.G.gui;

/// <summary>Shows another piece of advice each time it is built, also after a restart of the game.</summary>
public sealed class RotationSystemHelp : UiBhv
{
    int shown = -1;

    public Label? Title { get; init; }

    public Label? Desc { get; init; }

    public RotationSystemHelp nextHelp()
    {
        helpID(StoredSettings.rotationHelpId switch
        {
            1001 => 1002,
            1002 => 1003,
            1003 => 1004,
            1004 => 990101,
            _ => 1001,
        });
        StoredSettings.rotationHelpId = shown;
        return this;
    }

    public RotationSystemHelp helpID(int id)
    {
        if (id == shown) return this;
        shown = id;
        show(Title, "help.title", id);
        show(Desc, "help.desc", id);
        return this;
    }

    protected override void onCreate() => nextHelp();

    static void show(Label? label, string table, int id)
    {
        if (label != null) label.Text = TextTableHook.Inst.lookup(table, id) ?? "";
    }
}
