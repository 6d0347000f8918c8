using Assets.game.arrow;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win;

/// <summary>Compares what a purse does for the arrows: gold for their levels, or souls for their legends.</summary>
sealed class ArrowOffers(GameUserData user)
{
    /// <summary>From here on damage is shown in whole points.</summary>
    static readonly BigInt firstWhole = 100_000;

    /// <summary>A part of all damage.</summary>
    const int felt = 1000;

    /// <summary>None where nothing is sold that can be compared.</summary>
    public Cost? Purse { get; set; }

    /// <summary>What the arrow's next purchase adds to its damage per second.</summary>
    public BigInt gainOf(ArrowSection arrow) => (Purse, arrow) switch
    {
        (_, { isLocked: true }) => default,
        (Cost.gold, { isMaxLevel: false }) => arrow.stats.purchaseGain,
        (Cost.soul, { isOwned: true, isMaxLegendaryLevel: false }) => arrow.stats.legendaryGain,
        _ => default,
    };

    /// <summary>The arrow that gains most for its price, of those that the purse can pay and that are felt. None where there is no choice.</summary>
    public ArrowSection? best()
    {
        var arrows = user.hero.arrows.arrows;
        if (arrows.Count(static arrow => !arrow.isLocked) < 2 || Purse == Cost.soul && user.reincarnation.reincarnationCount == 0) return null;
        var least = user.hero.statsView.totalArrowDamage / felt;
        return arrows.Where(arrow => canPay(arrow) && gainOf(arrow) > least).MaxBy(worth);
    }

    /// <summary>For the price of its first level, so that it doesn't matter how many one press buys.</summary>
    double worth(ArrowSection arrow)
    {
        LevelUpPlan plan = Purse == Cost.soul ? arrow.legendaryPlan : arrow.levelUpPlan;
        var (now, next) = (plan.currentStairValue.toDouble(), plan.targetStairValue.toDouble());
        return gainOf(arrow).toDouble() / price(arrow).toDouble() * (arrow.isOwned ? (now + next) / (2 * now + 1) : 1);
    }

    /// <summary>Damage, which counts in thousandths, in words.</summary>
    public static string say(BigInt damage) => damage < firstWhole
        ? MilliFormat.formatMilli(damage.clampToInt64(), 1)
        : ShortNumberFormat.formatShort(damage / 1000, "N0");

    bool canPay(ArrowSection arrow) => Purse switch
    {
        Cost.gold => arrow.canBuy || arrow.canLevelUp,
        Cost.soul => arrow.canLegendaryUp,
        _ => false,
    };

    BigInt price(ArrowSection arrow) => Purse == Cost.soul ? arrow.legendaryPlan.soulCost : arrow.isOwned ? arrow.levelUpPlan.levelUpCost : arrow.levelUpPlan.buyPrice;
}
