namespace Assets.S.play.ui.common.notice.msg;

/// <summary>A line of text.</summary>
public class Bhv : NoticeItem, ITap
{
    internal Action<Bhv>? clickAction;

    internal Bhv() : this(NoticeCard.line("", out var title), title) { }

    protected Bhv(Widget card, Label title)
    {
        Title = title.format();
        card.add(this);
    }

    public FormatLabel Title { get; }

    public void OnClick() => clickAction?.Invoke(this);

    void ITap.tap() => OnClick();

    public override void updateUI() => Title.updateUI();

    protected override void onReset()
    {
        clickAction = null;
        Title.reset();
    }
}

/// <summary>What a caller fills in before it calls <c>updateUI</c>.</summary>
public static class BhvChain
{
    /// <summary>A row of the notices' texts.</summary>
    public static T title<T>(this T item, int textId) where T : Bhv => item.title("ui.notice", textId);

    public static T title<T>(this T item, string table, int textId) where T : Bhv
    {
        item.Title.showTable(table, textId);
        return item;
    }

    public static T title<T>(this T item, string text) where T : Bhv
    {
        item.Title.showText(text);
        return item;
    }

    /// <summary>Fills a place of the title's text.</summary>
    public static T titleAssignFree<T>(this T item, string key, string value) where T : Bhv
    {
        item.Title.assignFree(key, value);
        return item;
    }

    /// <summary>Hears of taps on the notice.</summary>
    public static T onClick<T>(this T item, Action<Bhv>? action) where T : Bhv
    {
        item.clickAction = action;
        return item;
    }
}
