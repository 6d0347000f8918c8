namespace Assets.S.play.ui.common.notice.arrow_enchant_complete;

/// <summary>An arrow has got its enchantment.</summary>
public sealed class Bhv : NoticeItem
{
    internal Bhv()
    {
        NoticeCard.picture(out var icon, out var title, out var desc).add(this);
        icon.Path = "icons/enchant";
        title.add(new FormatLabel { UseTable = true, TableName = "ui.notice", TextID = 10101 });
        Desc = desc.add(new FormatLabel { UseTable = true, TableName = "ui.notice", TextID = 10001 });
    }

    public FormatLabel Desc { get; }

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
