using Assets.game.advice;
using Assets.game.arrow;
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

    readonly Purchases purchases = new(user);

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

    /// <summary>
    /// The arrow for which the purse does most, of those whose shown price it can pay and whose next purchase is felt. None
    /// where there is no choice.
    /// </summary>
    public ArrowSection? best()
    {
        var arrows = user.hero.arrows;
        if (arrows.arrows.Count(static arrow => !arrow.isLocked) < 2) return null;
        var advice = Purse switch
        {
            Cost.gold => Purchases.best(purchases.arrowsForGold(user.wallet.getGold().toDouble()).Where(isWorthIt)),
            Cost.soul when user.reincarnation.reincarnationCount > 0 => Purchases.best(purchases.legendsForSouls(user.wallet.getSouls().toDouble()).Where(isWorthIt)),
            _ => default,
        };
        return arrows.findArrow((int)advice.Id);

        bool isWorthIt(Advice offer) => arrows.findArrow((int)offer.Id) is { } arrow && (Purse == Cost.soul ? arrow.canLegendaryUp : arrow.canBuy || arrow.canLevelUp)
            && gainOf(arrow) * felt >= user.hero.statsView.totalArrowDamage;
    }

    /// <summary>Damage, which counts in thousandths, in words.</summary>
    /// <param name="whole">That the amount is a part of.</param>
    public static string say(BigInt damage, BigInt whole = default) => damage < firstWhole
        ? MilliFormat.formatMilli(damage.clampToInt64(), 1)
        : ShortNumberFormat.formatPart(damage / 1000, whole / 1000, "N0");
}
