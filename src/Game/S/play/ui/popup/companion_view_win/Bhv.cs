using Assets.game.user;
using Assets.game.user.companion;
using Assets.G.gui;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_view_win;

/// <summary>One companion: who he is, his traits and his equipment.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip levelUp = Motion.levelUp("Header").at("Header/Level").scale([(0, 1), (0.08f, 1.2f, Ease.Out), (0.22f, 1, Ease.InOut)]);

    /// <summary>Who a companion is: the row of this number and his id.</summary>
    const int whoTexts = 1011000;

    static readonly Rect home = new(32, 100, 208, 240);

    readonly Node model;
    readonly Label about;

    Bhv()
    {
        Label level;
        var flash = Style.fill(Color.Clear, home);
        flash.Name = "Flash";
        WindowFrame.large(("ui.companion", 101, "Companion"), hasTabs: true, [levelUp],
            TabInfo = TapBhv.tab(("ui.companion", 1000101, "Info"), 0, TabCanHireNoticeIcon = NoticeIcon.badge(Cost.gem, 87, -4)),
            TabTrait = TapBhv.tab(("ui.companion", 1000102, "Traits"), 1, TabTraitCanLevelUpNoticeIcon = NoticeIcon.badge(Cost.soul, 87, -4)),
            TabEquip = TapBhv.tab(("ui.companion", 1000103, "Equipment"), 2, TabEquipCanBuyNoticeIcon = NoticeIcon.badge(Cost.gem, 87, -4)),
            new Node("Header")
            {
                Children =
                [
                    Style.sheet(new(16, 88, 240, 376)),
                    model = new(),
                    flash,
                    IconFx.layer("level_up", new(16, 102, 240, 240), out var fx),
                    ModelTitle = Style.title("", 136, 356, 18, align: TextAlign.Center, width: 208),
                    level = Style.title(("ui.companion", 1010001, "Lv {c} / {m}"), 136, 378, 13, Ink.Soft, TextAlign.Center, 208),
                    about = Style.paragraph("", new(34, 392, 206, 0), 11, Ink.Soft, step: 15),
                ],
            },
            Style.sheet(new(264, 88, 520, 376)),
            InfoPage = new info_page.Bhv(),
            TraitPage = new trait_page.Bhv(),
            EquipPage = new equip_page.Bhv()).add(this);
        (ModelTitle.Name, level.Name) = ("Title", "Level");
        (ModelLevel, ModelFx) = (level.format(), fx);
    }

    public TapBhv TabInfo { get; }
    public TapBhv TabTrait { get; }
    public TapBhv TabEquip { get; }

    public info_page.Bhv InfoPage { get; }
    public trait_page.Bhv TraitPage { get; }
    public equip_page.Bhv EquipPage { get; }

    public NoticeIcon TabCanHireNoticeIcon { get; }
    public NoticeIcon TabTraitCanLevelUpNoticeIcon { get; }
    public NoticeIcon TabEquipCanBuyNoticeIcon { get; }

    public FormatLabel ModelLevel { get; }
    public Label ModelTitle { get; }
    public FxSpriteAnimationPool ModelFx { get; }

    public Companion? CompanionObj { get; private set; }

    protected override (TapBhv, UiBhv)[] pages => [(TabInfo, InfoPage), (TabTrait, TraitPage), (TabEquip, EquipPage)];

    LongValue level => field ??= ModelLevel.number("c");
    LongValue mostLevel => field ??= ModelLevel.number("m");

    [Template("play/window/companion_view_win")]
    static Node layout() => new Bhv();

    public Bhv pageInfo() => showPage(this, InfoPage);

    public Bhv pageTrait() => showPage(this, TraitPage);

    public Bhv pageEquip() => showPage(this, EquipPage);

    /// <summary>Shows this companion.</summary>
    public Bhv companionObj(Companion? companion)
    {
        if (companion == CompanionObj) return this;
        CompanionObj = companion;
        if (companion != null)
        {
            ModelTitle.Text = companion.info.textRow?.name ?? "";
            foreach (var old in model.Children) old.destroy();
            model.addChild(CompanionHome.view(companion, home, 1.45f));
            about.Text = TextTableHook.Inst.lookup("ui.companion", whoTexts + companion.getKindId()) ?? "";
        }
        InfoPage.onChangeTarget();
        TraitPage.onChangeTarget();
        EquipPage.onChangeTarget();
        if (!isShown) return this;
        updateUI();
        currentPage?.updateUI();
        return this;
    }

    public override void updateUI()
    {
        if (CompanionObj is { } companion)
        {
            level.set(companion.getLevel());
            mostLevel.set(companion.getMaxLevel());
            ModelLevel.updateUI();
        }
        updateNoticeIcon();
    }

    public void updateNoticeIcon()
    {
        TabCanHireNoticeIcon.showCount(CompanionObj is { canHire: true } ? 1 : 0);
        TabTraitCanLevelUpNoticeIcon.showCount(CompanionObj?.traits.countUpgradable() ?? 0);
        TabEquipCanBuyNoticeIcon.showCount(CompanionObj?.equipment.countBuyable() ?? 0);
    }

    /// <summary>The companion has got better.</summary>
    internal void playLevelUpAni()
    {
        conAni.play("levelUp");
        ModelFx.play();
    }

    protected override void onCreate()
    {
        base.onCreate();
        this.updateUIOnUpdate(true);
    }

    protected override void onShown()
    {
        base.onShown();
        if (CompanionObj == null) companionObj(UserDataHolder.user.companions.getCompanions().FirstOrDefault());
    }

    protected override void onClosing() => stepBack();
}
