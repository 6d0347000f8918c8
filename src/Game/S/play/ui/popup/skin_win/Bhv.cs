using Assets.game.hero;
using Assets.game.user;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.skin_win;

/// <summary>The hero's wardrobe.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip[] conMotions =
    [
        new Clip("select", 0.3f).at("SkinPage/Model").scale([(0, 1), (0.08f, 1.06f, Ease.Out), (0.3f, 1, Ease.InOut)]),
        new Clip("levelUp", 0.45f)
            .at("SkinPage/Model").scale([(0, 0.8f), (0.18f, 1.1f, Ease.Out), (0.45f, 1, Ease.InOut)])
            .at("SkinPage/Flash").color(Color.hex("FFE9A8D0"), Color.hex("FFE9A800")),
    ];

    Bhv()
    {
        WindowFrame.large(("ui.hero_skin", 10001, "Wardrobe"), hasTabs: true, conMotions,
            TabSkin = TapBhv.tab(("ui.hero_skin", 101, "Costumes"), 0, TabSkinBuyNoticeIcon = NoticeIcon.badge(Cost.gem, 84, 0)),
            Style.sheet(WindowFrame.Page),
            SkinPage = new skin_page.Bhv()).add(this);
    }

    public TapBhv TabSkin { get; }

    /// <summary>Skins that were unlocked or can be bought.</summary>
    public NoticeIcon TabSkinBuyNoticeIcon { get; }

    public skin_page.Bhv SkinPage { get; }

    public bool isSkinPage => currentPage == SkinPage;

    internal static SkinCollectionSection skins => UserDataHolder.user.hero.skins;

    internal static SkinNewBadges badges => UserDataHolder.user.newBadges.skinNewBadges;

    protected override (TapBhv, UiBhv)[] pages => [(TabSkin, SkinPage)];

    [Template("play/window/skin_win")]
    static Node layout() => new Bhv();

    public Bhv pageSkin() => showPage(this, SkinPage);

    /// <summary>Writes a skin's name, or its short one where the name would take two lines.</summary>
    internal static void writeName(Label label, SkinSection skin)
    {
        if (skin.row.textRow is not { } text) return;
        label.Text = text.name;
        if (label.PrintedHeight / label.Size >= 2 && text.shortName != "") label.Text = text.shortName;
    }
}
