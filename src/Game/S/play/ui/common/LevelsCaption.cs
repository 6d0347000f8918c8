namespace Assets.S.play.ui.common;

/// <summary>The words on a ticket for levels: its own for a single one, their number for several.</summary>
sealed class LevelsCaption(Label caption)
{
    const int several = 401;

    readonly FormatLabel words = caption.format();
    readonly string table = caption.format().TableName;
    readonly int single = caption.format().TextID;
    long shown = 1;

    public void show(long levels)
    {
        if (levels == shown) return;
        shown = levels;
        if (levels > 1) words.showTable("global", several);
        else words.showTable(table, single);
        words.assignFree("v", levels.ToString("N0"));
        words.updateUI();
    }
}
