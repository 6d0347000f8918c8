using Assets.game.hero;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.status_win.status_page.element.stat;

/// <summary>A number of the hero, the bow or the town.</summary>
public sealed class Bhv() : element.Bhv(new ValueFace())
{
    static HeroStats hero => UserDataHolder.user.hero.statsView;

    static BowView bow => UserDataHolder.user.hero.bow.view;

    static TownSection town => UserDataHolder.user.town;

    protected override Action? valueOf(int textId) => textId switch
    {
        10301 => exact(() => bow.displayAttackPowerCurrent),
        10302 => perBillion(() => Math.Min(bow.improveChance.secondary, RateMath.PerBillion.Certain)),
        10303 => perBillion(() => bow.improveChance.applySecondary(RateMath.PerBillion.Certain) - RateMath.PerBillion.Certain),

        10202 => shotsPerSecond(),
        10203 => chance(() => hero.critChance.secondary),
        10204 => perMille(() => hero.critDamage.secondary),
        10205 => damagePerSecond(),

        10401 => bonus(hero.applyGoldGain),
        10402 => chance(() => hero.goldOnHitChance.secondary),
        10403 => bonus(hero.applySoulGain),
        10404 => perMille(() => hero.stageRollChance.secondary),
        10405 => bonus(hero.applyKillGoldGain),
        10406 => bonus(hero.applyKillSoulGain),

        10801 => whole(() => hero.waveSize.secondary),
        10802 => chance(() => hero.defensePenetrationChance.secondary),
        10803 => perMille(() => hero.projectileContinueChance.secondary),
        10804 => perMille(() => hero.knockbackChance.secondary),

        10501 => exact(() => town.taxGold),
        10502 => digitsOf(() => town.population, "c") + digitsOf(() => town.maxPopulation, "m"),
        10503 => exact(() => hero.monsterRewardBonus.secondary),
        10504 => whole(() => town.influence),
        10505 => bonus(hero.applyTownSoulBonus),
        10506 => exact(() => town.reincarnationSouls),
        10507 => bonus(hero.applyTaxGoldBonus),

        10701 => perMille(() => hero.monsterHpCut.secondary),
        10702 => perMille(() => hero.statusEffectTimeBonus.secondary),
        10703 => perMille(() => hero.monsterDamageCut.secondary),
        10704 => perMille(() => hero.specialMonsterChance.secondary),
        10705 => perMille(() => hero.monsterCastChance.secondary),
        10706 => perMille(() => hero.monsterCastTimeBonus.secondary),
        10707 => perMille(() => hero.castingDamageBonus.secondary),
        10708 => perMille(() => hero.castInterruptGoldBonus.secondary),
        _ => null,
    };

    /// <summary>For those that may add up to more than is certain.</summary>
    Action chance(Func<int> read) => perMille(() => Math.Min(read(), 1000));

    Action shotsPerSecond()
    {
        const int secondsPerHour = 3600;
        var value = Text.thousandths("v", 3);
        return () => value.set(hero.attackSpeed.secondary * 1000L / secondsPerHour);
    }

    /// <summary>The first arrows do less than one, which would read 0.</summary>
    Action damagePerSecond()
    {
        var (showWhole, shown) = (exact(() => hero.totalArrowDamageK), BigIntConst.Zero);
        return () =>
        {
            showWhole();
            var little = hero.totalArrowDamageK.isZero ? hero.totalArrowDamage : BigIntConst.Zero;
            if (little == shown) return;
            shown = little;
            if (!little.isZero) Text.assignFree("v", MilliFormat.formatMilli(little.clampToInt64(), 1));
        };
    }

    /// <summary>What the bonuses add to a hundred, which is percent.</summary>
    Action bonus(Func<BigInt, bool, BigInt> apply) => exact(() => apply(100, false) - 100);
}
