using Assets.game.arrow;
using Assets.game.tables;
using Assets.game.user;
using Assets.G.dynamic_asset;
using Assets.G.gui;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.arrow_win;

/// <summary>Arrows: levels, enchants, legendary levels and the firing order. The list chooses the arrow that the pages show.</summary>
public sealed class Bhv : TabbedWindow
{
    /// <summary>Notices.</summary>
    const int oneAtATime = 10002, notOwned = 19001;

    const int enchantHelp = 50101;

    /// <summary>From here on damage is shown in whole points.</summary>
    const int firstWholeDps = 100;

    BigInt? shownDps;

    Bhv()
    {
        const float right = 768;
        var scraps = new Rect(321, 70, 140, 140);
        WindowFrame.large(("ui.arrow", 1011, "Arrows"), hasTabs: true, [Motion.nudge("select"), Motion.levelUp("ViewHeader")],
            TabLevelUp = TapBhv.tab(("ui.arrow", 1001, "Level up"), 0, TabLevelUpNoticeIcon = NoticeIcon.badge(Cost.gold, 84, 0)),
            TabEnchant = TapBhv.tab(("ui.arrow", 1002, "Enchant"), 1, TabEnchantNoticeIcon = NoticeIcon.badge(Cost.soul, 84, 0)),
            TabLegendary = TapBhv.tab(("ui.arrow", 1003, "Legendary"), 2, TabLegendaryNoticeIcon = NoticeIcon.badge(Cost.soul, 84, 0)),
            TabFiringOrder = TapBhv.tab(("ui.arrow", 1004, "Firing order"), 3),
            List = new list.Bhv(),
            ViewHeader = Style.detail("ViewHeader", "{t}  Lv {l}", out var icon, out var title,
                IconFx.layer("level_up", scraps, out var levelFx),
                IconFx.layer("enchant", scraps, out var enchantFx),
                IconFx.layer("legendary", scraps, out var legendFx),
                Style.text(("ui.arrow", 1012, "Damage per second"), 444, 140, 12, Ink.Soft),
                DPS = Style.title("{v}", right, 140, align: TextAlign.Right).format(),
                Style.rule(444, 152.5f, 324),
                Style.text(("ui.arrow", 1013, "Interval in shots"), 444, 165, 12, Ink.Soft),
                FiringCycle = Style.title(("ui.arrow", 1014, "{v}"), right, 165, align: TextAlign.Right).format(),
                FiringCycleRange = Style.title(("ui.arrow", 1015, "{min} to {max}"), right, 165, align: TextAlign.Right).format()),
            LevelUpPage = new levelup_page.Bhv(),
            EnchantPage = new enchant_page.Bhv(),
            LegendaryPage = new legendary_page.Bhv(),
            FiringOrderPage = new firing_order_page.Bhv()).add(this);

        Title = title.format();
        ModelIcon = icon.add(new UI2DSpriteBhv());
        var model = icon.Parent!;
        ModelAni = model.add(new Animator(new Clip("idle", 1), Motion.pop("levelUp", 0.85f)));
        model.addChild(Style.piece("spell_count", new(50, 62, 30, 17), StackValue = Style.title("x{v}", 15, 8.5f, 12, Ink.Bone, TextAlign.Center).format()));
        (ModelFxLvUp, ModelFxEnchant, ModelFxLegendary) = (levelFx, enchantFx, legendFx);
    }

    /// <summary>Who is chosen, and what it does in battle.</summary>
    public Node ViewHeader { get; }

    public list.Bhv List { get; }

    public TapBhv TabLevelUp { get; }
    public TapBhv TabEnchant { get; }
    public TapBhv TabLegendary { get; }
    public TapBhv TabFiringOrder { get; }

    public NoticeIcon TabLevelUpNoticeIcon { get; }
    public NoticeIcon TabEnchantNoticeIcon { get; }
    public NoticeIcon TabLegendaryNoticeIcon { get; }

    public FormatLabel Title { get; }
    public FormatLabel DPS { get; }
    public FormatLabel FiringCycle { get; }
    public FormatLabel FiringCycleRange { get; }

    /// <summary>How many fly at once, when that is more than one.</summary>
    public FormatLabel StackValue { get; }

    public Animator ModelAni { get; }
    public UI2DSpriteBhv ModelIcon { get; }
    public FxSpriteAnimationPool ModelFxLvUp { get; }
    public FxSpriteAnimationPool ModelFxEnchant { get; }
    public FxSpriteAnimationPool ModelFxLegendary { get; }

    public levelup_page.Bhv LevelUpPage { get; }
    public enchant_page.Bhv EnchantPage { get; }
    public legendary_page.Bhv LegendaryPage { get; }
    public firing_order_page.Bhv FiringOrderPage { get; }

    public ArrowSection? SelectedArrowObj { get; private set; }

    public bool isLevelUpPage => currentPage == LevelUpPage;

    internal static ArrowCollection arrows => UserDataHolder.user.hero.arrows;

    protected override (TapBhv, UiBhv)[] pages =>
        [(TabLevelUp, LevelUpPage), (TabEnchant, EnchantPage), (TabLegendary, LegendaryPage), (TabFiringOrder, FiringOrderPage)];

    LongValue stack => field ??= StackValue.number("v");
    LongValue cycle => field ??= FiringCycle.number("v");
    LongValue shortestCycle => field ??= FiringCycleRange.number("min");
    LongValue longestCycle => field ??= FiringCycleRange.number("max");
    LongValue level => field ??= Title.number("l");

    [Template("play/window/arrow_win")]
    static Node layout() => new Bhv();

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
                PlayBhv.Notices?.showMsg(oneAtATime);
                break;
            case RefusalCode.WrongState or RefusalCode.LevelTooLow:
                PlayBhv.Notices?.showMsg(notOwned);
                break;
            default:
                PlayBhv.Notices?.showResultOf(result);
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
        PlayBhv.Inst?.HelpTriggerCtrl.trigger(enchantHelp);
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
            ? MilliFormat.formatMilli(stats.currentDps.clampToInt64(), 1)
            : ShortNumberFormat.formatShort(stats.currentDpsUnits));
        DPS.updateUI();
    }
}
