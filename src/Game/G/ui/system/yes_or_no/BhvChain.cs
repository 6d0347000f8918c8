namespace Assets.G.ui.system.yes_or_no;

/// <summary>What a caller sets before it shows a question. Each callback replaces the last one of its kind.</summary>
public static class BhvChain
{
    /// <summary>Asks with a row of a text table.</summary>
    public static T title<T>(this T dialog, string table, int id) where T : Bhv
    {
        dialog.Title.showTable(table, id);
        return dialog;
    }

    public static T title<T>(this T dialog, string text) where T : Bhv
    {
        dialog.Title.showText(text);
        return dialog;
    }

    /// <summary>Fills a place of the title's text.</summary>
    public static T titleAssignFree<T>(this T dialog, string key, string value) where T : Bhv
    {
        dialog.Title.assignFree(key, value);
        return dialog;
    }

    public static T onYes<T>(this T dialog, Action callback) where T : Bhv
    {
        dialog.yes.callback = callback;
        return dialog;
    }

    public static T onYes<T>(this T dialog, Action<Bhv> callback) where T : Bhv
    {
        dialog.yes.dialogCallback = callback;
        return dialog;
    }

    public static T onNo<T>(this T dialog, Action callback) where T : Bhv
    {
        dialog.no.callback = callback;
        return dialog;
    }

    public static T onNo<T>(this T dialog, Action<Bhv> callback) where T : Bhv
    {
        dialog.no.dialogCallback = callback;
        return dialog;
    }

    public static T onYesOrNo<T>(this T dialog, Action<bool> callback) where T : Bhv
    {
        dialog.answered = callback;
        return dialog;
    }

    public static T hideOnYes<T>(this T dialog, bool hide) where T : Bhv
    {
        dialog.yes.hides = hide;
        return dialog;
    }

    public static T hideOnNo<T>(this T dialog, bool hide) where T : Bhv
    {
        dialog.no.hides = hide;
        return dialog;
    }

    /// <summary>The question goes by itself when what it asks about has ended meanwhile.</summary>
    public static T onlyWhile<T>(this T dialog, Func<bool> matters) where T : Bhv
    {
        dialog.stillMatters = matters;
        return dialog;
    }

    /// <summary>For how many seconds after it appears the dialog ignores answers.</summary>
    public static T safeTime<T>(this T dialog, float seconds) where T : Bhv
    {
        dialog.safeSeconds = seconds;
        return dialog;
    }
}
