using Assets.Framework.res;
using Assets.G.dynamic_asset;

namespace Assets.S.play.ui.common.notice.unlock;

/// <summary>
/// Something new can be had: it rises out of a card, large, with its name on a ribbon and scraps around it. Over a window
/// only the ribbon is left, so that no button lies below it.
/// </summary>
public sealed class Bhv : NoticeItem
{
    /// <summary>Beside the rewards of a victory there is no room for more.</summary>
    const float middle = 155, width = 2 * middle, height = 116, ribbonTop = 74, ribbonHeight = 30;

    /// <summary>Seconds in which a tap was meant for what lay there before.</summary>
    const float surprise = 0.6f;

    static readonly Clip rise = new Clip("show", 0.5f)
        .y([(0, -46), (0.12f, -46), (0.36f, 5, Ease.Out), (0.5f, 0, Ease.InOut)])
        .scale([(0, 0.4f), (0.12f, 0.4f), (0.36f, 1.1f, Ease.Out), (0.5f, 1, Ease.InOut)]);

    readonly Node scene;
    readonly Widget ribbon;
    Action<Bhv>? clickAction;
    double shownAt;

    internal Bhv()
    {
        Label title;
        Widget cross;
        var icon = Style.icon("", middle, 31, 92);
        icon.add(new Animator(rise));
        var card = new Widget
        {
            Box = new(0, 0, width, height),
            Children =
            [
                scene = Style.notice(new(0, 0, width, height),
                    Style.showcase(new(8, 8, width - 16, 84)),
                    new Widget { Box = new(middle, 40, 0, 0), Children = [IconFx.cheer()] },
                    icon),
                ribbon = Style.piece("ribbon", new(13, ribbonTop, width - 26, ribbonHeight),
                    title = Style.title("", middle - 13, 14.5f, 16, Ink.Bone, TextAlign.Center, 222),
                    cross = NoticeCard.close(14.5f, width - 30)),
            ],
        };
        ((Image)cross).Values.AddColor = Ink.Bone;
        Close = cross;
        title.Shadow = new(Color.hex("84241A"));
        card.add(new HitShape());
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
        Bg.touches().Tapped += onTapped;
    }

    protected override void onShown()
    {
        base.onShown();
        shownAt = World.Current.Time.Total;
        fit();
    }

    protected override void onFrame(float dt) => fit();

    protected override void onReset()
    {
        ModelIcon.Asset = null;
        clickAction = null;
    }

    void onTapped()
    {
        if (World.Current.Time.Total >= shownAt + surprise) OnClick();
    }

    void fit()
    {
        scene.Active = !PlayBhv.isWindowOpen;
        Face.Height = scene.Active ? height : ribbonHeight;
        ribbon.Box = ribbon.Box with { Y = scene.Active ? ribbonTop : 0 };
    }

    Bhv title(int textId, string? name)
    {
        Title.showTable("ui.notice", textId);
        if (name != null) Title.assignFree("v", name);
        Title.updateUI();
        return this;
    }
}
