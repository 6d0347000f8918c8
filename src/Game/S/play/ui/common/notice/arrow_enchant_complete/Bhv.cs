namespace Assets.S.play.ui.common.notice.arrow_enchant_complete;

/// <summary>An arrow has got its enchantment.</summary>
public sealed class Bhv : NoticeItem
{
    public required FormatLabel Desc { get; init; }

    internal static Bhv layout()
    {
        var card = NoticeCard.picture(out var icon, out var title, out var desc);
        icon.Path = "icons/enchant";
        title.add(new FormatLabel { UseTable = true, TableName = "ui.notice", TextID = 10101 });
        return card.add(new Bhv { Desc = desc.add(new FormatLabel { UseTable = true, TableName = "ui.notice", TextID = 10001 }) });
    }

    public Bhv arrowTitle(string text) => assign("a", text);

    public Bhv enchantTitle(string text) => assign("e", text);

    public Bhv enchantValue(string text) => assign("v", text);

    public override void updateUI() => Desc.updateUI();

    Bhv assign(string key, string text)
    {
        Desc.assignFree(key, text);
        return this;
    }
}
