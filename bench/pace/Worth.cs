using Assets.Lib.core;
using Assets.game.user;

namespace Bench.pace;

/// <summary>How good a player's numbers are: a sum of logarithms, so that a tenth more is worth the same at any time.</summary>
static class Worth
{
    /// <summary>Damage grows about with the root of what is earned.</summary>
    const double income = 0.5;

    const double rarely = 0.1;

    static readonly BigInt sample = 1_000_000_000;

    public static double of(GameUserData user)
    {
        var hero = user.hero.statsView;
        return ln(hero.totalArrowDamage) - ln(1000 - hero.monsterHpCut.secondary) - income * ln(hero.waveSize.secondary)
            + income * (ln(hero.applyKillGoldGain(sample, false)) + ln(hero.applyKillSoulGain(sample, false)))
            + income * (ln(user.hero.bow.view.improveChance.secondary) + ln(1000 + (user.hero.bow.improveBonusSkill?.level ?? 0) * 1000))
            + income * ln(1000 + hero.rewardMultiplyChance.secondary * (hero.rewardMultiplier.secondary - 1))
            + income * (ln(hero.stageRollChance.secondary) + ln(1000 + hero.defensePenetrationChance.secondary)) + rarely * ln(hero.jumpStageLimit.secondary)
            + rarely * (ln(hero.applyTaxGoldBonus(sample, false)) + ln(hero.townPopulationCap.secondary) - ln(1000 - hero.taxIntervalCut.secondary))
            + rarely * (ln(1000 + hero.goldOnHitChance.secondary) + ln(1000 + hero.monsterCastChance.secondary) + ln(hero.specialRewardMultiplier.secondary));
    }

    /// <summary>What a change would add. It is tried on and taken back.</summary>
    public static double gain(GameUserData user, Action put, Action takeBack)
    {
        var before = of(user);
        put();
        var after = of(user);
        takeBack();
        return after - before;
    }

    /// <summary>0 for less than 1.</summary>
    public static double ln(BigInt value)
    {
        if (value < 1) return 0;
        var text = value.toText();
        var digits = Math.Min(15, text.Length);
        return Math.Log(double.Parse(text.AsSpan(0, digits))) + (text.Length - digits) * Math.Log(10);
    }
}
