using Assets.game.hero;

namespace Assets.game.advice;

/// <summary>What the advice has to know of monsters, by their level.</summary>
/// <param name="Health">In thousandths.</param>
/// <param name="CastSeconds">Until one throws its first ball.</param>
public sealed record MonsterRules(Func<long, BigInt> Health, Func<long, float> CastSeconds);

/// <summary>Which monsters the hero beats by himself, and what they pay.</summary>
sealed class Farming(HeroStats hero, MonsterRules monsters)
{
    // Of ten monsters the last has six times the health and the gold of the others.
    const int others = 9, champion = 6;

    // Seconds: from one monster to the next, from one ten to the next, of a ball in flight, and from a fall to the next try.
    const double entrance = 0.5, walk = 1.5, flight = 1.5, defeat = 8;

    const int stagesToCompare = 10;

    /// <summary>A lower stage has to pay so much more before it is worth the step back.</summary>
    const double worthIt = 1.1;

    double damage => Math.Max(1, hero.totalArrowDamage.toDouble());

    double interval => hero.attackIntervalMs(false) / 1000.0;

    /// <summary>What a monster pays for each of its levels.</summary>
    double goldFactor => hero.applyKillGoldGain(1000, false).toDouble() / 1000;

    public double health(long level) => monsters.Health(level).toDouble() * (1000 - hero.monsterHpCut.secondary) / 1000;

    /// <summary>The highest that he wins by himself, or one below it that pays more.</summary>
    public long bestStage(long highest)
    {
        var stage = Math.Max(1, highest);
        while (stage > 1 && fightsNeeded(stage) > 1) stage--;
        var (best, gold) = (stage, goldPerMinute(stage));
        for (var i = 1; i < stagesToCompare && stage - i >= 1; i++)
            if (goldPerMinute(stage - i) is var pays && pays > gold * worthIt) (best, gold) = (stage - i, pays);
        return best;
    }

    /// <summary>How often the last monster may throw its ball before it falls.</summary>
    public double fightsNeeded(long stage) => champion * health(stage) / damage / (monsters.CastSeconds(stage) + flight);

    public double goldPerMinute(long stage) =>
        60 * goldFactor * stage * (others + champion) / (others * seconds(stage, 1) + seconds(stage, champion) + walk);

    /// <summary>What a stage pays a minute that is lost again and again to its last monster.</summary>
    public double goldOfTrying(long stage) =>
        60 * goldFactor * stage * others / (others * seconds(stage, 1) + monsters.CastSeconds(stage) + flight + defeat);

    /// <summary>A run of some minutes that begins with monsters of this level.</summary>
    public double goldOfMine(long level, double minutes)
    {
        const int moths = 4, chest = 4, chestGold = 6, peacock = 8, peacockGold = 12, hitsAShot = 2;
        const double wheel = 2.7;
        var (gold, left) = (0.0, 60 * minutes);
        for (var round = 1; left > 0 && chest * health(level) / damage <= monsters.CastSeconds(level) + flight; round++, level++)
        {
            gold += level * (moths + chestGold);
            left -= moths * seconds(level, 1) + seconds(level, chest);
            if (round % 10 != 0) continue;
            // Each hit knocks as much out of it as its end.
            var fight = seconds(level, peacock);
            gold += level * peacockGold * (1 + hitsAShot * fight / interval);
            left -= fight;
        }
        return gold * goldFactor * wheel;
    }

    double seconds(long level, int strength) => Math.Max(interval, strength * health(level) / damage) + entrance;
}
