namespace Assets.S.play.ui.common;

/// <summary>The words on a ticket for levels: its own for a single one, their number for several.</summary>
sealed class LevelUpCaption
{
    const int several = 401;

    readonly FormatLabel words;
    readonly string table;
    readonly int single;
    long shown = 1;

    public LevelUpCaption(Label caption)
    {
        words = caption.format();
        (table, single) = (words.TableName, words.TextID);
    }

    public void show(long levels)
    {
        if (levels == shown) return;
        shown = levels;
        if (levels > 1) words.showTable("global", several);
        else words.showTable(table, single);
        words.assignFree("v", levels.ToString());
        words.updateUI();
    }
}
