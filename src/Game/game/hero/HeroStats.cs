using Assets.data.user;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>
/// The hero's stat sheet. Each number starts from a fixed base; skills, relics, skins, buffs and the town raise it by
/// modifiers. Battle and town read <c>secondary</c>, descriptions and rewards <c>primary</c>. Chances and rates are
/// in thousandths.
/// </summary>
public sealed partial class HeroStats : StatCtrl<HeroSection>
{
    public HeroStats(HeroSection hero) : base(hero)
    {
        shieldBreak = number(1);
        goldGainBonus = big(0);
        goldGainMultiplier = big(1000);
        goldOnHitChance = number(0);
        killGoldBonus = big(0);
        killGoldMultiplier = big(1000);
        soulGainBonus = big(0);
        soulGainMultiplier = big(1000);
        stageRollChance = number(200);
        killSoulBonus = big(0);
        killSoulMultiplier = big(1000);
        defensePenetrationChance = number(0);
        penetrationLink = defensePenetrationChance.combiner(ModifierOps.add);
        critChance = number(0);
        critChanceLink = critChance.combiner(ModifierOps.add);
        critDamage = number(1000);
        critDamageLink = critDamage.combiner(ModifierOps.add);
        projectileContinueChance = number(0);
        continueLink = projectileContinueChance.combiner(ModifierOps.add);
        attackSpeed = number(1800);
        knockbackChance = number(0);
        extraShotChance = number(0);
        monsterHpCut = number(0);
        statusEffectTimeBonus = number(0);
        monsterDamageCut = number(0);
        specialMonsterChance = number(10);
        rewardMultiplyChance = number(0);
        rewardMultiplier = number(5);
        monsterCastChance = number(30);
        monsterCastTimeBonus = number(0);
        castInterruptGoldBonus = number(0);
        castingDamageBonus = number(0);
        taxGoldBonus = number(0);
        taxGoldMultiplier = number(1000);
        taxIntervalCut = number(0);
        goldOnHitLink = goldOnHitChance.combiner(ModifierOps.add);
        monsterRewardBonus = big(0);
        townPopulationCap = big(100);
        townIncomeBonus = number(0);
        townIncomeMultiplier = number(1000);
        waveSize = number(10);
        jumpStageLimit = whole(1);
        rewardCountFactor = whole(1);
        specialRewardMultiplier = big(1000);
        cxpGainBonus = whole(0);
        cxpGainMultiplier = whole(1000);
    }

    // Hits.

    /// <summary>Shield points that one hit removes.</summary>
    public ReactValue<int> shieldBreak { get; }

    /// <summary>Shots per hour.</summary>
    public ReactValue<int> attackSpeed { get; }

    public ReactValue<int> critChance { get; }

    /// <summary>Damage that a critical hit adds.</summary>
    public ReactValue<int> critDamage { get; }

    /// <summary>A hit passes the guard of a monster.</summary>
    public ReactValue<int> defensePenetrationChance { get; }

    /// <summary>A projectile flies on after a hit, where the stage allows it.</summary>
    public ReactValue<int> projectileContinueChance { get; }

    /// <summary>An arrow deflects the spell of a monster.</summary>
    public ReactValue<int> knockbackChance { get; }

    /// <summary>A shot fires every kind of arrow.</summary>
    public ReactValue<int> extraShotChance { get; }

    // Gold, souls and other rewards.

    public ReactValue<BigInt> goldGainBonus { get; }
    public ReactValue<BigInt> goldGainMultiplier { get; }
    public ReactValue<BigInt> killGoldBonus { get; }
    public ReactValue<BigInt> killGoldMultiplier { get; }
    public ReactValue<int> goldOnHitChance { get; }
    public ReactValue<BigInt> soulGainBonus { get; }
    public ReactValue<BigInt> soulGainMultiplier { get; }
    public ReactValue<BigInt> killSoulBonus { get; }
    public ReactValue<BigInt> killSoulMultiplier { get; }

    /// <summary>A stage has a monster that carries souls.</summary>
    public ReactValue<int> stageRollChance { get; }

    /// <summary>A kill drops <see cref="rewardMultiplier"/> times as much.</summary>
    public ReactValue<int> rewardMultiplyChance { get; }

    public ReactValue<int> rewardMultiplier { get; }

    /// <summary>Multiplies the prizes of the roulette dungeon.</summary>
    public ReactValue<long> rewardCountFactor { get; }

    /// <summary>Gold of bonus monsters.</summary>
    public ReactValue<BigInt> specialRewardMultiplier { get; }

    public ReactValue<long> cxpGainBonus { get; }
    public ReactValue<long> cxpGainMultiplier { get; }

    // Town and new lives.

    public ReactValue<int> taxGoldBonus { get; }
    public ReactValue<int> taxGoldMultiplier { get; }

    /// <summary>Shortens the wait between two taxes.</summary>
    public ReactValue<int> taxIntervalCut { get; }

    /// <summary>More people from a population stage.</summary>
    public ReactValue<BigInt> monsterRewardBonus { get; }

    public ReactValue<BigInt> townPopulationCap { get; }
    public ReactValue<int> townIncomeBonus { get; }
    public ReactValue<int> townIncomeMultiplier { get; }

    /// <summary>The furthest stage that a new life may begin with.</summary>
    public ReactValue<long> jumpStageLimit { get; }

    // Monsters.

    /// <summary>Part of their health that monsters lack.</summary>
    public ReactValue<int> monsterHpCut { get; }

    /// <summary>Lengthens the casts of monsters' spells.</summary>
    public ReactValue<int> statusEffectTimeBonus { get; }

    /// <summary>Cuts what monsters heal.</summary>
    public ReactValue<int> monsterDamageCut { get; }

    /// <summary>A monster is dazed when it wants to cast.</summary>
    public ReactValue<int> monsterCastChance { get; }

    /// <summary>Lengthens the daze.</summary>
    public ReactValue<int> monsterCastTimeBonus { get; }

    /// <summary>More gold from dazed monsters.</summary>
    public ReactValue<int> castInterruptGoldBonus { get; }

    /// <summary>More damage to dazed monsters.</summary>
    public ReactValue<int> castingDamageBonus { get; }

    /// <summary>Monsters of a stage.</summary>
    public ReactValue<int> waveSize { get; }

    public ReactValue<int> specialMonsterChance { get; }

    // Modifiers by which arrows and companions take over the hero's chances.

    public ValueCombiner<int> penetrationLink { get; }
    public ValueCombiner<int> critChanceLink { get; }
    public ValueCombiner<int> critDamageLink { get; }
    public ValueCombiner<int> goldOnHitLink { get; }
    public ValueCombiner<int> continueLink { get; }

    ReactValue<int> number(int start) => this.addInt(() => start);

    ReactValue<long> whole(long start) => this.addLong(() => start);

    ReactValue<BigInt> big(BigInt start) => this.addBig(() => start);
}
