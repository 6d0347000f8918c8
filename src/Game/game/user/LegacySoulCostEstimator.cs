using Assets.game.tables;

namespace Assets.game.user;

/// <summary>
/// What souls could be spent on when the first version saved a game, at the prices of that time. It counted none.
/// </summary>
static class LegacySoulCostEstimator
{
    const int levelsPerStair = 100;

    /// <summary>For all that the player has.</summary>
    public static BigInt estimate(GameUserData user)
    {
        BigInt total = 0;
        for (var grade = 0; grade < user.hero.bow.getEvolveLevel(); grade++) total += estimateSoulPrice(25L * grade + 150, grade, 1000);
        foreach (var arrow in user.hero.arrows.arrows)
        {
            total += arrow.enchants.totalLevel() * (BigInt)500;
            if (arrow.legendaryLevel > 0) total += StagePriceFormula.seriesTotal(0, weight(arrow.legendaryLevel), 1, 1);
        }
        foreach (var skill in user.hero.skills.skills) total += estimateSkillSouls(skill.id, skill.level);
        return total;
    }

    public static BigInt estimateSoulPrice(long x, int extraMultiplier, int scale) =>
        StagePriceFormula.priceBy(x, extraMultiplier, scale, growth(x), share(x), boost(x));

    public static BigInt estimateSkillSouls(int id, long level) => level <= 0 ? 0 : id switch
    {
        101 => StagePriceFormula.seriesTotal(0, weight(level), 1, 1),
        201 => weight(level) * 50,
        401 => sum(level, static j => estimateSoulPrice(3 * j + 150, 0, 1000)),
        1201 => sum(level, static j => estimateSoulPrice(j + 150, 0, 500)),
        1301 => sum(level, static j => estimateSoulPrice(5 * j + 200, 0, 1000)),
        1501 => StagePriceFormula.seriesTotal(0, level, 50, 50),
        1502 => sum(level, static j => estimateSoulPrice(j + 100, 0, 500)),
        _ => 0,
    };

    static BigInt weight(long level) => new StairLevel(levelsPerStair).setLevel(level).weightedTotal ?? 0;

    static BigInt sum(long levels, Func<long, BigInt> price)
    {
        BigInt total = 0;
        for (var j = 0L; j < levels; j++) total += price(j);
        return total;
    }

    static BigInt growth(long x)
    {
        if (x < 150) return 1000;
        BigInt growth = 1000 + 100 * ((BigInt)x - 149);
        return x < 250 ? growth : growth * (1 + Math.Min(9, (x - 250) / 50 + 1));
    }

    static int share(long x)
    {
        var share = 200L;
        if (x >= 200) share += 10 * Math.Min(50, (x - 200) / 5 + 1);
        if (x >= 300) share += 50 * Math.Min(5, (x - 300) / 100 + 1);
        return (int)Math.Min(1000, share);
    }

    static int boost(long x)
    {
        if (x < 150) return 1000;
        var boost = 1000 + 100 * (int)Math.Min(100, (x - 150) / 3 + 1);
        return x < 350 ? boost : boost * ((int)Math.Min(4, (x - 350) / 100 + 1) + 1);
    }
}
