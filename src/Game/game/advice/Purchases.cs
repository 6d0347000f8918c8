using Assets.game.archery;
using Assets.game.arrow;
using Assets.game.hero;
using Assets.game.tables;
using Assets.game.user;
using Assets.game.user.buff;
using GoldenTouch = Assets.game.hero.GoldGainSkill;

namespace Assets.game.advice;

/// <summary>What a purse does for the hero's damage if all of it goes into one thing, and which thing that is.</summary>
sealed class Purchases(GameUserData user)
{
    /// <summary>Damage grows about with the root of what is earned, and of the smith's luck.</summary>
    const double ofIncome = 0.5;

    /// <summary>A buff is over after some minutes.</summary>
    const double forAWhile = 0.5;

    /// <summary>Of all hits, those that only wear down a shield.</summary>
    const double shielded = 0.15;

    /// <summary>Milliseconds for which one keeps the smith at it.</summary>
    const int patience = 60_000;

    public const int GoldRelic = 201;

    const int damageRelic = 101, criticalRelic = 401, tinOpener = 501, straightThrough = 2;

    readonly HeroSection hero = user.hero;

    HeroStats stats => hero.statsView;

    /// <summary>Of the monsters to hit, in thousandths. What a hit does beyond that is lost, so many light arrows may beat a heavy one.</summary>
    public double Health { get; set; } = double.PositiveInfinity;

    public static Advice best(IEnumerable<Advice> offers) => offers.DefaultIfEmpty().MaxBy(static offer => offer.Gain);

    /// <summary>Damage, not skills that bring more gold by and by.</summary>
    public IEnumerable<Advice> forGold(double gold) =>
        hero.archery.skills.OfType<RateArcherySkill>().Select(skill => new Advice(AdviceKind.archery, skill.skillId, practising(skill, gold), Done: skill.isLearned ? skill.level : -1))
            .Concat(arrowsForGold(gold)).Append(new(AdviceKind.bow, 0, improving(gold), Done: hero.bow.getImproveLevel()));

    IEnumerable<Advice> arrowsForGold(double gold) =>
        hero.arrows.arrows.Select(arrow => new Advice(AdviceKind.arrow, arrow.kindId, raising(arrow, gold), Done: arrow.isOwned ? arrow.level : 0));

    public IEnumerable<Advice> forGems(double gems) =>
        hero.relics.relics.Select(relic => new Advice(AdviceKind.relic, relic.id, finding(relic, gems), Done: relic.isOwned ? relic.level : 0));

    /// <param name="hasLived">Legends are for those who have.</param>
    public IEnumerable<Advice> forSouls(double souls, bool hasLived)
    {
        var bow = hero.bow;
        if (bow.canEvolve) yield return new(AdviceKind.evolution, 0, harder(bow.view.nextEvolutionAttackPower.secondary.toDouble() / bow.view.attackPower.secondary.toDouble()), Done: bow.getEvolveLevel());
        foreach (var skill in hero.skills.skills)
            if (skill is { isLocked: false, isMaxLevel: false }) yield return new(AdviceKind.skill, skill.id, training(skill, souls), Done: skill.level);
        if (!hasLived) yield break;
        foreach (var legend in legendsForSouls(souls)) yield return legend;
    }

    IEnumerable<Advice> legendsForSouls(double souls)
    {
        foreach (var arrow in hero.arrows.arrows)
        {
            if (!arrow.isOwned) continue;
            var (plan, rate) = (arrow.legendaryPlan, arrow.stats.legendaryRatePerLevel.secondary.toDouble());
            var factor = (1000 + rate * weightFor(plan, arrow.legendaryLevel, 1, souls)) / (1000 + rate * plan.currentStairValue.toDouble());
            yield return new(AdviceKind.legend, arrow.kindId, more(arrow, factor - 1), Done: arrow.legendaryLevel);
        }
    }

    /// <summary>Of the skill's next purchase.</summary>
    public double gainOf(ArcherySkill skill) => skill is RateArcherySkill ? nextOf(skill) : 0;

    /// <summary>What it adds to the gold of all monsters, as <see cref="gainOf(ArcherySkill)"/> tells of the damage.</summary>
    public double goldOf(ArcherySkill skill) => skill is RateArcherySkill ? 0 : nextOf(skill);

    /// <inheritdoc cref="goldOf(ArcherySkill)"/>
    public static double goldOf(Skill skill) => skill is not GoldenTouch { isMaxLevel: false } ? 0
        : grow(GoldenTouch.PerWeight * skill.costCalculator.currentStairValue.toDouble(), GoldenTouch.PerWeight * skill.costCalculator.targetStairValue.toDouble());

    /// <inheritdoc cref="gainOf(ArcherySkill)"/>
    public double gainOf(Skill skill)
    {
        var plan = skill.costCalculator;
        return skill switch
        {
            { isMaxLevel: true } => 0,
            BowAttackSkill => grow(BowAttackSkill.PerWeight * plan.currentStairValue.toDouble(), BowAttackSkill.PerWeight * plan.targetStairValue.toDouble()),
            SkillKind601 eye => hitting(stats.critChance.secondary + eye.nextGain, stats.critDamage.secondary),
            BowEvolutionSkill wood => grow(ofAllBows(wood, skill.level), ofAllBows(wood, plan.targetLevel)),
            _ => 0,
        };

        double ofAllBows(BowEvolutionSkill wood, long level) => hero.bow.getEvolveLevel() * wood.levelBonus(level).toDouble();
    }

    /// <summary>Of the relic's next level.</summary>
    public double gainOf(RelicSection relic) => relic.id == GoldRelic || relic is { isOwned: true, isMaxLevel: true } ? 0 : nextOf(relic);

    /// <inheritdoc cref="goldOf(ArcherySkill)"/>
    public double goldOf(RelicSection relic) => relic.id == GoldRelic && !(relic.isOwned && relic.isMaxLevel) ? nextOf(relic) / ofIncome : 0;

    /// <summary>What pierces, as long as most hits don't.</summary>
    public Advice forArmour()
    {
        const int often = 500;
        if (stats.defensePenetrationChance.secondary >= often) return default;
        if (hero.skills.find(tinOpener) is { canLevelUp: true } opener) return new(AdviceKind.pierce, tinOpener, Done: opener.level);
        return hero.archery.findById(straightThrough) is { canLearn: true } or { canLevelUp: true } ? new(AdviceKind.pierce, straightThrough) : default;
    }

    /// <summary>A faster game helps who wins; who falls only falls sooner.</summary>
    public Advice forNothing(bool isWinning) => best(user.buffs.getBuffs().Where(buff => buff.isGift && (isWinning || buff.getId() != Buff.GameSpeed))
        .Select(buff => new Advice(AdviceKind.buff, buff.getId(), forAWhile * starting(buff), Done: buff.getUseCount())));

    double starting(Buff buff) => (buff.getId(), buff) switch
    {
        (Buff.FastShots, StatBuff<int> shots) => Math.Log(1 + (double)shots.bonus / stats.attackSpeed.secondary),
        (Buff.GameSpeed, _) => Math.Log(2),     // twice as much happens in the same time
        _ => 0,
    };

    /// <summary>The bow, as far as luck and time allow.</summary>
    double improving(double gold)
    {
        var bow = hero.bow;
        if (bow.getForgeRunState() != 0) return 0;
        double now = bow.getImproveLevel(), later = now;
        var luck = bow.view.improveChance.secondary / (double)BowRules.improveChanceFor(bow.getImproveLevel());
        var step = bow.improveBonusSkill is { level: > 0 and var level } ? level + 2 : 1;
        for (var i = patience / bow.forge.forgeIntervalMs; i > 0 && (gold -= BowRules.improveGoldCostFor((int)later).toDouble()) >= 0; i--)
            later += step * Math.Min(1, luck * BowRules.improveChanceFor((int)later) / 1e9);
        return harder((1 + later) / (1 + now));
    }

    double raising(ArrowSection arrow, double gold)
    {
        if (arrow.isLocked) return 0;
        var plan = arrow.levelUpPlan;
        if (!arrow.isOwned) gold -= plan.buyPrice.toDouble();
        return gold < 0 ? 0 : more(arrow, weightFor(plan, arrow.level, 0, gold) / plan.currentStairValue.toDouble() - (arrow.isOwned ? 1 : 0));
    }

    double nextOf(ArcherySkill skill) => practising(skill, (skill.isLearned ? skill.prices.levelUpPrice : skill.prices.learnPrice).toDouble());

    double practising(ArcherySkill skill, double gold)
    {
        if (skill.isLocked || skill.isMaxLevel) return 0;
        if (!skill.isLearned) gold -= skill.prices.learnPrice.toDouble();
        if (gold < 0) return 0;
        var level = skill.level;
        while (level < skill.maxLevel && (gold -= skill.prices.priceAt(level).toDouble()) >= 0) level++;
        if (skill is RateArcherySkill rated) return practising(rated, skill.isLearned ? rated.rateAt(skill.level) : 0, rated.rateAt(level));
        return Math.Log((1000 + archery.GoldGainSkill.PerLevel * level) / (1000.0 + (skill.isLearned ? archery.GoldGainSkill.PerLevel * skill.level : 0)));
    }

    /// <summary>With the skill's rate before and after, in thousandths.</summary>
    double practising(RateArcherySkill skill, double now, double later)
    {
        switch (skill)
        {
            case AttackSpeedSkill:
                // A running buff adds shots that the skill doesn't raise.
                return Math.Log(1 + stats.attackSpeed.primary * (later - now) / (1000 + now) / stats.attackSpeed.secondary);
            case BypassChanceSkill: return shielded * (later - now) / 1000;
            case CritChanceSkill:
                var steel = hero.arrows.findArrow(ArrowSection.FirstKind)!;
                return hitting(stats.critChance.secondary + later - now, stats.critDamage.secondary) + (skill.isLearned ? 0 : more(steel, 1.0 / steel.stats.arrowCount.secondary));
            default: return Math.Log(volleys(later) / volleys(now));
        }
    }

    /// <summary>All arrows, if so many shots in a thousand fire every kind at once.</summary>
    double volleys(double chance)
    {
        var sum = 0.0;
        foreach (var arrow in hero.arrows.arrows)
        {
            if (!arrow.isOwned) continue;
            var (min, max) = (arrow.stats.minInterval.secondary, Math.Max(arrow.stats.minInterval.secondary, arrow.stats.maxInterval.secondary));
            var (usual, always) = ((1.0 / min + 1.0 / max) / 2, stats.extraShotChance.secondary / 1000.0);
            sum += arrow.stats.currentDps.toDouble() * (usual + (1 - usual) * chance / 1000) / (usual + (1 - usual) * always);
        }
        return sum;
    }

    double training(Skill skill, double souls)
    {
        var plan = skill.costCalculator;
        if (skill is BowAttackSkill) return harder((1000 + BowAttackSkill.PerWeight * weightFor(plan, skill.level, 1, souls)) / (1000 + BowAttackSkill.PerWeight * plan.currentStairValue.toDouble()));
        if (souls < plan.totalCost.toDouble()) return 0;
        return skill switch
        {
            ImproveChanceSkill => ofIncome * Math.Log((1.0 + plan.targetLevel) / (1 + skill.level)),
            // A success counts for one and, on average, one more than the level.
            SkillKind1502 => ofIncome * Math.Log((2.0 + plan.targetLevel) / (skill.level == 0 ? 1 : 2 + skill.level)),
            _ => gainOf(skill),
        };
    }

    double nextOf(RelicSection relic) => relic.isOwned ? finding(relic, relic.level, relic.level + 1) : finding(relic, 0, relic.level);

    double finding(RelicSection relic, double gems)
    {
        if (relic.isLocked || relic.isMaxLevel) return 0;
        var cost = relic.levelUpCost;
        if (!relic.isOwned) gems -= cost.gemPrice.toDouble();
        return gems < 0 ? 0 : finding(relic, relic.isOwned ? relic.level : 0, Math.Min(relic.maxLevel, relic.level + (int)(gems / cost.levelUpGemCost.toDouble())));
    }

    /// <summary>From one level to another.</summary>
    double finding(RelicSection relic, int now, int later) =>
        relic.id switch
        {
            damageRelic => harder((later + 1.0) / (now + 1)),
            GoldRelic => ofIncome * Math.Log((later + 1.0) / (now + 1)),
            criticalRelic => hitting(stats.critChance.secondary, stats.critDamage.secondary + CritDamageRelic.PerLevel * (later - now)),
            _ => 0,
        };

    /// <summary>With other critical hits, in thousandths.</summary>
    double hitting(double chance, double extra) =>
        harder((1 + Math.Min(1000, chance) * extra / 1e6) / (1 + Math.Min(1000, stats.critChance.secondary) * (double)stats.critDamage.secondary / 1e6));

    /// <summary>An arrow hits so many times harder than now in addition.</summary>
    double more(ArrowSection arrow, double times) => Math.Log(strike(1, arrow, times) / strike(1));

    /// <summary>All arrows hit harder by a factor.</summary>
    double harder(double factor) => Math.Log(strike(factor) / strike(1));

    /// <summary>What all arrows take from the monsters in a second.</summary>
    double strike(double factor, ArrowSection? raised = null, double times = 0)
    {
        var sum = 0.0;
        foreach (var arrow in hero.arrows.arrows)
        {
            var now = (arrow.isOwned ? 1 : 0) + (arrow == raised ? times : 0);
            if (now > 0) sum += arrow.stats.currentDps.toDouble() * Math.Min(now * factor, Health / Math.Max(1, arrow.stats.shotDamage(false).toDouble()));
        }
        return Math.Max(1, sum);
    }

    /// <summary>
    /// What the levels of a thing weigh when the purse is empty. Each unit of weight costs as much more as the first
    /// two differ, so the sum grows by the square.
    /// </summary>
    /// <param name="start">The first unit's price in such differences.</param>
    static double weightFor(LevelUpPlan plan, long level, double start, double purse)
    {
        double now = plan.currentStairValue.toDouble(), next = plan.targetStairValue.toDouble(), shift = start - 0.5;
        var unit = plan.totalCost.toDouble() / (square(next + shift) - square(now + shift));
        var step = Math.Pow(2, level / ArrowSection.LevelsPerStair);
        return now + step * Math.Floor((Math.Sqrt(square(now + shift) + purse / unit) - shift - now) / step + 1e-6);
    }

    static double square(double value) => value * value;

    /// <summary>Of a factor in thousandths above one.</summary>
    static double grow(double now, double later) => Math.Log((1000 + later) / (1000 + now));
}
