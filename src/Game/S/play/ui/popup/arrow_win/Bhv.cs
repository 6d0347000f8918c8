using Assets.game.arrow;
using Assets.game.tables;
using Assets.game.user;
using Assets.G.dynamic_asset;
using Assets.G.gui;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ctrl;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.arrow_win;

/// <summary>Arrows: levels, enchants, legendary levels and the firing order. The list chooses the arrow that the pages show.</summary>
public sealed class Bhv : TabbedWindow
{
    /// <summary>From here on damage is shown in whole points.</summary>
    const int firstWholeDps = 100;

    /// <summary>Notices.</summary>
    const int oneAtATime = 10002, notOwned = 19001;

    static readonly Clip[] conMotions =
    [
        new Clip("select", 0.16f).scale([(0, 1), (0.05f, 1.008f, Ease.Out), (0.16f, 1, Ease.InOut)]),
        new Clip("levelUp", 0.35f)
            .at("ViewHeader/Title").scale([(0, 1), (0.08f, 1.12f, Ease.Out), (0.22f, 1, Ease.InOut)])
            .at("ViewHeader/Flash").color(Color.hex("FFE9A8D0"), Color.hex("FFE9A800")),
    ];

    BigInt? shownDps;

    /// <summary>Who is chosen, and what it does in battle.</summary>
    public required Node ViewHeader { get; init; }

    public required list.Bhv List { get; init; }

    public required TapBhv TabLevelUp { get; init; }
    public required TapBhv TabEnchant { get; init; }
    public required TapBhv TabLegendary { get; init; }
    public required TapBhv TabFiringOrder { get; init; }

    public required NoticeIcon TabLevelUpNoticeIcon { get; init; }
    public required NoticeIcon TabEnchantNoticeIcon { get; init; }
    public required NoticeIcon TabLegendaryNoticeIcon { get; init; }

    public required FormatLabel Title { get; init; }
    public required FormatLabel DPS { get; init; }
    public required FormatLabel FiringCycle { get; init; }
    public required FormatLabel FiringCycleRange { get; init; }

    /// <summary>How many fly at once, when that is more than one.</summary>
    public required FormatLabel StackValue { get; init; }

    public required Animator ModelAni { get; init; }
    public required UI2DSpriteBhv ModelIcon { get; init; }
    public required FxSpriteAnimationPool ModelFxLvUp { get; init; }
    public required FxSpriteAnimationPool ModelFxEnchant { get; init; }
    public required FxSpriteAnimationPool ModelFxLegendary { get; init; }

    public required levelup_page.Bhv LevelUpPage { get; init; }
    public required enchant_page.Bhv EnchantPage { get; init; }
    public required legendary_page.Bhv LegendaryPage { get; init; }
    public required firing_order_page.Bhv FiringOrderPage { get; init; }

    public ArrowSection? SelectedArrowObj { get; private set; }

    public bool isLevelUpPage => currentPage == LevelUpPage;

    internal static ArrowCollection arrows => UserDataHolder.current!.hero.arrows;

    /// <summary>None while the window is shown alone.</summary>
    internal static NoticeCtrl? notices => PlayBhv.Inst?.NoticeCtrl;

    protected override (TapBhv, UiBhv)[] pages =>
        [(TabLevelUp, LevelUpPage), (TabEnchant, EnchantPage), (TabLegendary, LegendaryPage), (TabFiringOrder, FiringOrderPage)];

    IntValue stack => field ??= new(new FormatLabelCore(StackValue, "v"));
    IntValue cycle => field ??= new(new FormatLabelCore(FiringCycle, "v"));
    IntValue shortestCycle => field ??= new(new FormatLabelCore(FiringCycleRange, "min"));
    IntValue longestCycle => field ??= new(new FormatLabelCore(FiringCycleRange, "max"));
    LongValue level => field ??= new(new FormatLabelCore(Title, "l"));

    [Template("play/window/arrow_win")]
    static Node layout()
    {
        const float right = 768;
        TapBhv levelUp, enchant, legendary, firingOrder;
        NoticeIcon canLevelUp, canEnchant, canLegend;
        Node header;
        Image icon;
        Label title, dps, cycle, cycleRange, stack;
        FxSpriteAnimationPool levelFx, enchantFx, legendFx;
        list.Bhv list;
        levelup_page.Bhv levelUpPage;
        enchant_page.Bhv enchantPage;
        legendary_page.Bhv legendaryPage;
        firing_order_page.Bhv firingOrderPage;
        var flash = Style.fill(Color.Clear, new(342, 94, 436, 92));
        flash.Name = "Flash";
        var model = Style.plate("", new(352, 101, 78, 78), out icon, 0.92f);
        model.addChild(Style.piece("spell_count", new(50, 62, 30, 17), stack = Style.title("x{v}", 15, 8.5f, 12, Ink.Bone, TextAlign.Center)));
        var window = WindowFrame.large(("ui.arrow", 1011, "Arrows"), hasTabs: true, conMotions,
            levelUp = TapBhv.tab(("ui.arrow", 1001, "Level up"), 0, canLevelUp = NoticeIcon.badge(Cost.gold, 84, 0)),
            enchant = TapBhv.tab(("ui.arrow", 1002, "Enchant"), 1, canEnchant = NoticeIcon.badge(Cost.soul, 84, 0)),
            legendary = TapBhv.tab(("ui.arrow", 1003, "Legendary"), 2, canLegend = NoticeIcon.badge(Cost.soul, 84, 0)),
            firingOrder = TapBhv.tab(("ui.arrow", 1004, "Firing order"), 3),
            list = arrow_win.list.Bhv.layout(),
            header = new("ViewHeader")
            {
                Children =
                [
                    Style.sheet(new(336, 88, 448, 376)),
                    flash,
                    model,
                    IconFx.layer("level_up", new(321, 70, 140, 140), out levelFx),
                    IconFx.layer("enchant", new(321, 70, 140, 140), out enchantFx),
                    IconFx.layer("legendary", new(321, 70, 140, 140), out legendFx),
                    title = Style.title("{t}  Lv {l}", 444, 112, 18, width: 320),
                    Style.text(("ui.arrow", 1012, "Damage per second"), 444, 140, 12, Ink.Soft),
                    dps = Style.title("{v}", right, 140, align: TextAlign.Right),
                    Style.rule(444, 152.5f, 324),
                    Style.text(("ui.arrow", 1013, "Attacks per shot"), 444, 165, 12, Ink.Soft),
                    cycle = Style.title(("ui.arrow", 1014, "{v}"), right, 165, align: TextAlign.Right),
                    cycleRange = Style.title(("ui.arrow", 1015, "{min} to {max}"), right, 165, align: TextAlign.Right),
                ],
            },
            levelUpPage = levelup_page.Bhv.layout(),
            enchantPage = enchant_page.Bhv.layout(),
            legendaryPage = legendary_page.Bhv.layout(),
            firingOrderPage = firing_order_page.Bhv.layout());
        title.Name = "Title";
        window.add(new Bhv
        {
            Con = window.Con, ViewHeader = header, List = list,
            TabLevelUp = levelUp, TabEnchant = enchant, TabLegendary = legendary, TabFiringOrder = firingOrder,
            TabLevelUpNoticeIcon = canLevelUp, TabEnchantNoticeIcon = canEnchant, TabLegendaryNoticeIcon = canLegend,
            Title = title.format(), DPS = dps.format(), FiringCycle = cycle.format(), FiringCycleRange = cycleRange.format(), StackValue = stack.format(),
            ModelAni = model.add(new Animator(new Clip("idle", 1), Motion.pop("levelUp", 0.85f))), ModelIcon = icon.add(new UI2DSpriteBhv()),
            ModelFxLvUp = levelFx, ModelFxEnchant = enchantFx, ModelFxLegendary = legendFx,
            LevelUpPage = levelUpPage, EnchantPage = enchantPage, LegendaryPage = legendaryPage, FiringOrderPage = firingOrderPage,
        });
        return window;
    }

    public Bhv pageLevelUp() => showPage(this, LevelUpPage);

    public Bhv pageEnchant() => showPage(this, EnchantPage);

    /// <summary>Opens the page where one enchantment can be seen.</summary>
    public Bhv pageEnchant(ArrowEnchant enchant)
    {
        pageEnchant();
        EnchantPage.scrollToElement(enchant);
        return this;
    }

    public Bhv pageLegendary() => showPage(this, LegendaryPage);

    public Bhv pageFiringOrder() => showPage(this, FiringOrderPage);

    public Bhv selectArrowObj(ArrowSection? arrow)
    {
        if (arrow == null || arrow == SelectedArrowObj) return this;
        SelectedArrowObj = arrow;
        if (!isShown) return this;
        LevelUpPage.resetScroll();
        EnchantPage.rebuildElements();
        updateUI();
        return this;
    }

    /// <summary>Celebrates a level that was bought, or says why it wasn't.</summary>
    internal void showOutcome(QueryResult result, FxSpriteAnimationPool fx, int sound)
    {
        switch (result.code)
        {
            case ResultCode.Success:
                playLevelUpAni();
                fx.play();
                SoundManager.Inst.playFx(sound);
                updateUI();
                break;
            case RefusalCode.Busy:
                notices?.showMsg(oneAtATime);
                break;
            case RefusalCode.WrongState:
                notices?.showMsg(notOwned);
                break;
            default:
                notices?.showResultOf(result);
                break;
        }
    }

    public void playBuyAni() => playAni("select");

    public void playLevelUpAni() => playAni("levelUp");

    /// <summary>Says at which stage a thing opens. Other conditions leave the label as it is.</summary>
    public static void makeContentsLockDesc(FormatLabel label, UnlockCondition condition) => StageLockCaption.fill(label, condition, "ui.arrow", 102);

    public override void updateUI()
    {
        if (SelectedArrowObj is not { } arrow) return;
        ModelIcon.Asset = arrow.info.icon;
        Title.assignFree("t", arrow.info.textRow?.name);
        level.set(arrow.level);
        Title.updateUI();
        updateStats(arrow.stats);
        if (LevelUpPage.isShown) LevelUpPage.updateUI();
        if (EnchantPage.isShown) EnchantPage.updateUI();
        if (LegendaryPage.isShown) LegendaryPage.updateUI();
    }

    protected override void onCreate()
    {
        base.onCreate();
        this.updateUIOnUpdate(true);
        TabEnchant.onClick(onTabEnchantClicked);
    }

    protected override void onShown()
    {
        base.onShown();
        if (SelectedArrowObj == null) selectArrowObj(arrows.findArrow(ArrowSection.FirstKind));
        EnchantPage.buildElements();
    }

    protected override void onReset()
    {
        base.onReset();
        EnchantPage.destroyElements();
    }

    protected override void onPageChanged()
    {
        // The firing order takes the whole window.
        var hasArrow = currentPage != FiringOrderPage;
        ViewHeader.Active = hasArrow;
        if (hasArrow) List.show();
        else List.hide();
    }

    void onTabEnchantClicked()
    {
        pageEnchant();
        PlayBhv.Inst?.HelpTriggerCtrl.trigger(50101);
    }

    void playAni(string state)
    {
        conAni.play(state);
        ModelAni.play("levelUp");
    }

    void updateStats(ArrowStats stats)
    {
        var count = stats.arrowCount.secondary;
        StackValue.Node.Parent!.Active = count > 1;
        stack.set(count);
        StackValue.updateUI();

        var (min, max) = (stats.minInterval.secondary, stats.maxInterval.secondary);
        var isRange = min < max;
        FiringCycleRange.Node.Active = isRange;
        FiringCycle.Node.Active = !isRange;
        if (isRange)
        {
            shortestCycle.set(min);
            longestCycle.set(max);
            FiringCycleRange.updateUI();
        }
        else
        {
            cycle.set(min);
            FiringCycle.updateUI();
        }

        if (shownDps == stats.currentDps) return;
        shownDps = stats.currentDps;
        DPS.assignFree("v", stats.currentDpsUnits < firstWholeDps
            ? MilliFormat.formatMilli(stats.currentDps.toInt64(), 1)
            : ShortNumberFormat.formatShort(stats.currentDpsUnits, null));
        DPS.updateUI();
    }
}
