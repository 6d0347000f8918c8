using Assets.game.arrow;
using Assets.G.dynamic_asset;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win.list.element;

/// <summary>An arrow in the list, with what matters on the page that is open.</summary>
public sealed class Bhv : UiBhv
{
    static readonly Color forGold = new(1, 0.8f, 0.35f), forSouls = new(0.62f, 0.48f, 0.88f);

    /// <summary>How much higher a price stands that has no level above it.</summary>
    const float lift = 11;

    internal Bhv(ArrowSection arrow)
    {
        ArrowObj = arrow;
        var row = Style.row(new(0, 0, 270, 80), out var inactive,
            Locked = Style.piece("row_locked", new(0, 0, 270, 80), Style.icon("lock", 238, 40, 36), LockedDesc = Style.text("", 82, 44, 12, Ink.Soft, width: 130).format()),
            Style.piece("plate", new(10, 10, 60, 60),
                ModelProgBg = Style.fill(Color.hex("7D5FC8"), new(2, 2, 56, 56)),
                ModelIcon = Style.icon("", 30, 30, 54).add(new UI2DSpriteBhv { Asset = arrow.info.icon }),
                ModelEnchantingFg = new Image { Path = "kit/focus", Box = new(0, 0, 60, 60), Color = Color.hex("B49AF0") },
                ModelEnchantingIcon = Style.icon("enchant", 50, 50)),
            Style.title(arrow.info.textRow?.name ?? "", 82, 17, width: 150),
            Level = Style.text("Lv {v}", 82, 38, 12, Ink.Soft).format(),
            LegendLevel = Style.text("@ui.arrow:1311@ {v}", 82, 38, 12, Ink.Soft, width: 176).format(),
            EnchantLevel = Style.text(("ui.arrow", 1204, "{c} / {m} enchantments"), 82, 38, 12, Ink.Soft).format(),
            RemainTime = Style.title("", 105, 60),
            Gold = price(Cost.gold, out var goldValue),
            Soul = price(Cost.soul, out var soulValue),
            ModelEnableIcon = Style.piece("mark_up", new(243, 8, 18, 19)));
        (Inactive, GoldValue, SoulValue) = (inactive, goldValue, soulValue);
        RemainTime.addChild(Style.icon("clock", -14, 10.5f, 21));
        ModelProgBg.FillMode = FillMode.Up;
        ArrowWin.makeContentsLockDesc(LockedDesc, arrow.unlockCondition);
        row.add(this);
        row.touches().Tapped += onElementClicked;
    }

    public ArrowSection ArrowObj { get; }

    public UI2DSpriteBhv ModelIcon { get; }
    public FormatLabel Level { get; }
    public FormatLabel LegendLevel { get; }
    public FormatLabel EnchantLevel { get; }

    /// <summary>Until the enchantment is done.</summary>
    public Label RemainTime { get; }

    /// <summary>Covers the mark of the chosen arrow.</summary>
    public Node Inactive { get; }

    public Node Locked { get; }
    public FormatLabel LockedDesc { get; }

    /// <summary>Rises behind the icon while the arrow is enchanted.</summary>
    public Image ModelProgBg { get; }

    public Node ModelEnchantingFg { get; }
    public Node ModelEnchantingIcon { get; }

    /// <summary>Something can be done for the arrow on this page.</summary>
    public Image ModelEnableIcon { get; }

    public Node Gold { get; }
    public Label GoldValue { get; }
    public Node Soul { get; }
    public Label SoulValue { get; }

    public Color EnableIconLevelUpColor { get; init; } = forGold;
    public Color EnableIconEnchantColor { get; init; } = forSouls;
    public Color EnableIconLegendaryColor { get; init; } = forSouls;

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    public bool isSelected => ArrowWin.SelectedArrowObj == ArrowObj;

    LongValue level => field ??= Level.number("v");
    LongValue legendLevel => field ??= LegendLevel.number("v");
    LongValue enchantLevel => field ??= EnchantLevel.number("c");
    LongValue mostEnchantLevel => field ??= EnchantLevel.number("m");
    DurationValue remainTime => field ??= RemainTime.time();
    BigIntShortValue gold => field ??= GoldValue.amount();
    BigIntShortValue souls => field ??= SoulValue.amount();

    public override void updateUI()
    {
        updateEnchanting();
        Inactive.Active = !isSelected;
        var isLocked = ArrowObj.isLocked;
        Locked.Active = isLocked;
        var isLegendary = !isLocked && ArrowWin.LegendaryPage.isShown;
        var isEnchant = !isLocked && ArrowWin.EnchantPage.isShown;
        updateLevel(isShown: !isLocked && !isLegendary && !isEnchant);
        updateEnchant(isEnchant);
        updateLegendary(isLegendary);
        if (isLocked) ModelEnableIcon.Active = false;
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    static Node price(Cost cost, out Label value)
    {
        value = Style.title("", 105, 60);
        value.paidIn(cost);
        return new() { Children = [Style.icon(cost.ToString(), 91, 60, 21), value] };
    }

    void onElementClicked() => ArrowWin.selectArrowObj(ArrowObj);

    void updateEnchanting()
    {
        var slot = ArrowObj.collection.enchanting.slot;
        var isEnchanting = slot.arrowId == ArrowObj.kindId;
        ModelEnchantingFg.Active = ModelProgBg.Active = ModelEnchantingIcon.Active = isEnchanting;
        if (isEnchanting) ModelProgBg.Fill = slot.progress;
    }

    void updateLevel(bool isShown)
    {
        var isOwned = ArrowObj.isOwned;
        Level.Node.Active = isShown && isOwned;
        Gold.Active = isShown && !ArrowObj.isMaxLevel;
        Gold.Y = isOwned ? 0 : lift;
        Style.underName(Level.Label, !Gold.Active);
        if (!isShown) return;
        level.set(ArrowObj.level);
        Level.updateUI();
        gold.set(isOwned ? ArrowObj.levelUpPlan.levelUpCost : ArrowObj.levelUpPlan.buyPrice);
        enable(ArrowObj.canBuy || ArrowObj.canLevelUp, EnableIconLevelUpColor);
    }

    void updateEnchant(bool isShown)
    {
        var slot = ArrowObj.collection.enchanting.slot;
        EnchantLevel.Node.Active = isShown;
        RemainTime.Active = isShown && slot.arrowId == ArrowObj.kindId;
        Style.underName(EnchantLevel.Label, !RemainTime.Active);
        if (!isShown) return;
        enchantLevel.set(ArrowObj.enchants.totalLevel());
        mostEnchantLevel.set(ArrowObj.enchants.totalMaxLevel());
        EnchantLevel.updateUI();
        if (RemainTime.Active) remainTime.set(slot.remainingMs, DurationStyle.ClockCeil);
        enable(ArrowObj.enchants.countStartable() > 0, EnableIconEnchantColor);
    }

    void updateLegendary(bool isShown)
    {
        LegendLevel.Node.Active = isShown && ArrowObj.legendaryLevel > 0;
        Soul.Active = isShown && !ArrowObj.isMaxLegendaryLevel;
        Soul.Y = ArrowObj.legendaryLevel > 0 ? 0 : lift;
        Style.underName(LegendLevel.Label, !Soul.Active);
        if (!isShown) return;
        legendLevel.set(ArrowObj.legendaryLevel);
        LegendLevel.updateUI();
        souls.set(ArrowObj.legendaryPlan.soulCost);
        enable(ArrowObj.canLegendaryUp, EnableIconLegendaryColor);
    }

    void enable(bool canDo, Color color)
    {
        ModelEnableIcon.Active = canDo;
        ModelEnableIcon.Color = color;
    }
}
