using Assets.G.dynamic_asset;
using Assets.game.tables;

namespace Assets.S.play.ui.common.notice.unlock;

/// <summary>Something new can be had.</summary>
public sealed class Bhv : NoticeItem
{
    Action<Bhv>? clickAction;

    internal Bhv()
    {
        var title = Style.title("", 80, 33, 14);
        var card = NoticeCard.picture(out var icon, title);
        Bg = card;
        ModelIcon = icon.add(new UI2DSpriteBhv());
        Title = title.format();
        card.add(this);
    }

    public Node Bg { get; }

    public UI2DSpriteBhv ModelIcon { get; }

    public FormatLabel Title { get; }

    public Bhv spellTitle(string name) => title(70101, name);

    public Bhv arrowSpellTitle(string name) => title(70102, name);

    public Bhv skillTitle(string name) => title(70103, name);

    public Bhv relicTitle(string name) => title(70104, name);

    public Bhv townDefenseTitle() => title(70105, null);

    public Bhv reincarTitle() => title(70106, null);

    public Bhv buffTitle(string name) => title(70107, name);

    public Bhv dungeonTitle(string name) => title(70108, name);

    public Bhv heroSkinTitle(string name) => title(70109, name);

    public Bhv companionTitle(string name) => title(70110, name);

    public Bhv title(string text)
    {
        Title.showText(text);
        return this;
    }

    public Bhv icon(SpriteAssetHandle asset)
    {
        ModelIcon.Asset = asset;
        return this;
    }

    /// <summary>Hears of taps on the notice.</summary>
    public Bhv onClick(Action<Bhv> action)
    {
        clickAction = action;
        return this;
    }

    public void OnClick() => clickAction?.Invoke(this);

    protected override void onCreate()
    {
        base.onCreate();
        Bg.touches().Tapped += OnClick;
    }

    protected override void onReset()
    {
        ModelIcon.Asset = null;
        clickAction = null;
    }

    Bhv title(int textId, string? name)
    {
        Title.showTable("ui.notice", textId);
        if (name != null) Title.assignFree("v", name);
        Title.updateUI();
        return this;
    }
}
