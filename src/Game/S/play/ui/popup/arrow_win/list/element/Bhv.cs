using Assets.game.arrow;
using Assets.G.dynamic_asset;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win.list.element;

/// <summary>An arrow in the list, with what matters on the page that is open.</summary>
public sealed class Bhv : UiBhv
{
    static readonly Color forGold = new(1, 0.8f, 0.35f), forSouls = new(0.62f, 0.48f, 0.88f);

    public required ArrowSection ArrowObj { get; init; }

    public required UI2DSpriteBhv ModelIcon { get; init; }
    public required FormatLabel Level { get; init; }
    public required FormatLabel LegendLevel { get; init; }
    public required FormatLabel EnchantLevel { get; init; }

    /// <summary>Until the enchantment is done.</summary>
    public required Label RemainTime { get; init; }

    /// <summary>Covers the mark of the chosen arrow.</summary>
    public required Node Inactive { get; init; }

    public required Node Locked { get; init; }
    public required FormatLabel LockedDesc { get; init; }

    /// <summary>Rises behind the icon while the arrow is enchanted.</summary>
    public required Image ModelProgBg { get; init; }

    public required Node ModelEnchantingFg { get; init; }
    public required Node ModelEnchantingIcon { get; init; }

    /// <summary>Something can be done for the arrow on this page.</summary>
    public required Image ModelEnableIcon { get; init; }

    public required Node Gold { get; init; }
    public required Label GoldValue { get; init; }
    public required Node Soul { get; init; }
    public required Label SoulValue { get; init; }

    public Color EnableIconLevelUpColor { get; init; } = forGold;
    public Color EnableIconEnchantColor { get; init; } = forSouls;
    public Color EnableIconLegendaryColor { get; init; } = forSouls;

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    public bool isSelected => ArrowWin.SelectedArrowObj == ArrowObj;

    LongValue level => field ??= new(new FormatLabelCore(Level, "v"));
    LongValue legendLevel => field ??= new(new FormatLabelCore(LegendLevel, "v"), "N0");
    IntValue enchantLevel => field ??= new(new FormatLabelCore(EnchantLevel, "c"));
    IntValue mostEnchantLevel => field ??= new(new FormatLabelCore(EnchantLevel, "m"));
    DurationValue remainTime => field ??= new(new LabelCore(RemainTime));
    BigIntShortValue gold => field ??= new(new LabelCore(GoldValue), "N0");
    BigIntShortValue souls => field ??= new(new LabelCore(SoulValue), "N0");

    internal static Bhv layout(ArrowSection arrow)
    {
        Image rising, enable;
        Node veil, sparkle, locked, gold, soul;
        Label lockedDesc, level, legendLevel, enchantLevel, remainTime, goldValue, soulValue;
        var plate = Style.plate("", new(10, 10, 60, 60), out var icon);
        var row = Style.row(new(0, 0, 270, 80), out var inactive,
            locked = Style.piece("row_locked", new(0, 0, 270, 80), Style.icon("lock", 238, 40, 36), lockedDesc = Style.text("", 82, 44, 12, Ink.Soft, width: 130)),
            plate,
            Style.title(arrow.info.textRow?.name ?? "", 82, 17, width: 150),
            level = Style.text("Lv {v}", 82, 38, 12, Ink.Soft),
            legendLevel = Style.text("@ui.arrow:1311@ {v}", 82, 38, 12, Ink.Soft, width: 176),
            enchantLevel = Style.text(("ui.arrow", 1204, "{c} / {m} enchants"), 82, 38, 12, Ink.Soft),
            remainTime = Style.title("", 105, 60),
            gold = price("gold", out goldValue),
            soul = price("soul", out soulValue),
            enable = Style.markUp(Color.White, 243, 8));
        remainTime.addChild(Style.icon("clock", -14, 10.5f, 21));
        // Behind the icon, in front of the plate.
        icon.setParent(null);
        plate.addChild(rising = Style.fill(Color.hex("7D5FC8"), new(2, 2, 56, 56)));
        plate.addChild(icon);
        plate.addChild(veil = Style.piece("focus", new(0, 0, 60, 60)));
        plate.addChild(sparkle = Style.icon("enchant", 50, 50, 24));
        rising.FillMode = FillMode.Up;
        ((Widget)veil).Color = Color.hex("B49AF0");
        var element = row.add(new Bhv
        {
            ArrowObj = arrow, ModelIcon = icon.add(new UI2DSpriteBhv { Asset = arrow.info.icon }),
            Level = level.format(), LegendLevel = legendLevel.format(), EnchantLevel = enchantLevel.format(), RemainTime = remainTime,
            Inactive = inactive, Locked = locked, LockedDesc = lockedDesc.format(),
            ModelProgBg = rising, ModelEnchantingFg = veil, ModelEnchantingIcon = sparkle, ModelEnableIcon = enable,
            Gold = gold, GoldValue = goldValue, Soul = soul, SoulValue = soulValue,
        });
        ArrowWin.makeContentsLockDesc(element.LockedDesc, arrow.unlockCondition);
        row.touches().Tapped += element.onElementClicked;
        return element;
    }

    static Node price(string resource, out Label value) => new() { Children = [Style.icon(resource, 91, 60, 21), value = Style.title("", 105, 60)] };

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
