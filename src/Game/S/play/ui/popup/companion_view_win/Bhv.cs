using Assets.game.user;
using Assets.game.user.companion;
using Assets.G.dynamic_asset;
using Assets.G.gui;
using Assets.Lib.text;
using Assets.S.play.ctrl;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_view_win;

/// <summary>One companion: who he is, his traits and his equipment.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip levelUp = new Clip("levelUp", 0.35f)
        .at("Header/Title").scale([(0, 1), (0.08f, 1.12f, Ease.Out), (0.22f, 1, Ease.InOut)])
        .at("Header/Level").scale([(0, 1), (0.08f, 1.2f, Ease.Out), (0.22f, 1, Ease.InOut)])
        .at("Header/Flash").color(Color.hex("FFE9A8D0"), Color.hex("FFE9A800"));

    public required TapBhv TabInfo { get; init; }
    public required TapBhv TabTrait { get; init; }
    public required TapBhv TabEquip { get; init; }

    public required info_page.Bhv InfoPage { get; init; }
    public required trait_page.Bhv TraitPage { get; init; }
    public required equip_page.Bhv EquipPage { get; init; }

    public required NoticeIcon TabCanHireNoticeIcon { get; init; }
    public required NoticeIcon TabTraitCanLevelUpNoticeIcon { get; init; }
    public required NoticeIcon TabEquipCanBuyNoticeIcon { get; init; }

    public required FormatLabel ModelLevel { get; init; }
    public required UI2DSpriteBhv ModelImg { get; init; }
    public required Label ModelTitle { get; init; }
    public required FxSpriteAnimationPool ModelFx { get; init; }

    public Companion? CompanionObj { get; private set; }

    /// <summary>None while the window is shown alone.</summary>
    internal static NoticeCtrl? notices => PlayBhv.Inst?.NoticeCtrl;

    protected override (TapBhv, UiBhv)[] pages => [(TabInfo, InfoPage), (TabTrait, TraitPage), (TabEquip, EquipPage)];

    LongValue level => field ??= new(new FormatLabelCore(ModelLevel, "c"));
    LongValue mostLevel => field ??= new(new FormatLabelCore(ModelLevel, "m"));

    [Template("play/window/companion_view_win")]
    static Node layout()
    {
        TapBhv info, trait, equip;
        NoticeIcon canHire, canLevelUp, canBuy;
        info_page.Bhv infoPage;
        trait_page.Bhv traitPage;
        equip_page.Bhv equipPage;
        Label title, level;
        FxSpriteAnimationPool fx;
        var model = Portrait.standing(new(14, 14, 180, 238));
        var flash = Style.fill(Color.Clear, new(34, 106, 204, 267));
        flash.Name = "Flash";
        var window = WindowFrame.large(("ui.companion", 101, "Companion"), hasTabs: true, [levelUp],
            info = TapBhv.tab(("ui.companion", 1000101, "Info"), 0, canHire = NoticeIcon.badge(Cost.gem, 87, -4)),
            trait = TapBhv.tab(("ui.companion", 1000102, "Traits"), 1, canLevelUp = NoticeIcon.badge(Cost.soul, 87, -4)),
            equip = TapBhv.tab(("ui.companion", 1000103, "Equipment"), 2, canBuy = NoticeIcon.badge(Cost.gem, 87, -4)),
            new Node("Header")
            {
                Children =
                [
                    Style.sheet(new(16, 88, 240, 376)),
                    Style.showcase(new(32, 104, 208, 272), model.Node),
                    flash,
                    IconFx.layer("level_up", new(16, 120, 240, 240), out fx),
                    title = Style.title("", 136, 401, 19, align: TextAlign.Center, width: 208),
                    level = Style.title(("ui.companion", 1010001, "Level {c} / {m}"), 136, 427, 14, Ink.Soft, TextAlign.Center, 208),
                ],
            },
            Style.sheet(new(264, 88, 520, 376)),
            infoPage = info_page.Bhv.layout(),
            traitPage = trait_page.Bhv.layout(),
            equipPage = equip_page.Bhv.layout());
        (title.Name, level.Name) = ("Title", "Level");
        window.add(new Bhv
        {
            TabInfo = info, TabTrait = trait, TabEquip = equip, InfoPage = infoPage, TraitPage = traitPage, EquipPage = equipPage,
            TabCanHireNoticeIcon = canHire, TabTraitCanLevelUpNoticeIcon = canLevelUp, TabEquipCanBuyNoticeIcon = canBuy,
            ModelLevel = level.format(), ModelImg = model, ModelTitle = title, ModelFx = fx,
        });
        return window;
    }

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
            ModelImg.Asset = companion.info.icon;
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
        if (CompanionObj == null) companionObj(UserDataHolder.current!.companions.getCompanions().FirstOrDefault());
    }

    protected override void onClosing() => stepBack();
}
