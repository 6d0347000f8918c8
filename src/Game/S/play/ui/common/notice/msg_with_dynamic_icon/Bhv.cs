using Assets.Framework.res;
using Assets.G.dynamic_asset;

namespace Assets.S.play.ui.common.notice.msg_with_dynamic_icon;

/// <summary>A picture with a title and a description.</summary>
public sealed class Bhv : MsgNotice
{
    const int usualSize = 60;

    internal Bhv() : base(NoticeCard.picture(out var icon, out var title, out var desc), title)
    {
        Desc = desc.format();
        Icon = icon.add(new UI2DSpriteBhv());
    }

    public FormatLabel Desc { get; }

    public UI2DSpriteBhv Icon { get; }

    public Bhv modelIcon(SpriteAssetHandle asset)
    {
        Icon.Asset = asset;
        return this;
    }

    public Bhv modelIcon(string path) => modelIcon(new SpriteAssetHandle(path));

    public Bhv modelSize(int size)
    {
        (Icon.Comp.Width, Icon.Comp.Height) = (size, size);
        return this;
    }

    /// <summary>A row of the notices' texts.</summary>
    public Bhv desc(int textId) => desc("ui.notice", textId);

    public Bhv desc(string table, int textId)
    {
        Desc.showTable(table, textId);
        return this;
    }

    public Bhv desc(string text)
    {
        Desc.showText(text);
        return this;
    }

    public Bhv descAssignFree(string key, string value)
    {
        Desc.assignFree(key, value);
        return this;
    }

    public override void updateUI()
    {
        base.updateUI();
        Desc.updateUI();
    }

    protected override void onReset()
    {
        base.onReset();
        Icon.Asset = null;
        modelSize(usualSize);
    }
}
