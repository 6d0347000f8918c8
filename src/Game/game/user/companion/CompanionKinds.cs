using static Assets.game.user.companion.CompanionEffect;
using static Assets.game.user.companion.CompanionTraits;
using static Assets.game.user.companion.EffectFormat;

namespace Assets.game.user.companion;

// What makes each companion. All ids are rows of tables and keys of saved files; the lists are in the order in which
// the windows show them.

/// <summary>The swordfighter.</summary>
public sealed class CompanionKind101 : Companion
{
    public const int Id = 101;

    public CompanionKind101() : base(Id, new(hp: 5000, dp: 3000, weight: 100_000, moveSpeed: 250_000))
    {
        skills.registerSkill(new CompanionSkill101001()).registerSkill(new CompanionSkill101002());
        traits
            .register(hp(10100001))
            .register(dp(10100002))
            .register(critChance(10100021))
            .register(critDamage(10100022))
            .register(pierceChance(10100031))
            .register(goldDropChance(10100041))
            .register(skillPower(10101001, c => cuts(c)?.attackStats))
            .register(new(10101003, new(1500, 500, 750), decrease(35, percent, c => cuts(c)?.coolTime)))
            .register(new(10101004, new(1500, 250, 250), add(10, number, c => cuts(c)?.range)))
            .register(new(10101002, new(1500, 350, 500), add(8000, thousandths, c => cuts(c)?.attackStats.effectTime)))
            .register(new(10102001, new(1500, 250, 400), add(10_000, thousandths, c => c.skills.findSkill<CompanionSkill101002>()?.weightBonus)))
            .register(experience())
            .register(bow());
        equipment.registerEquipment(new(10001,
            increase(1000, factor, c => cuts(c)?.attackStats.damageRatio),
            add(3000, thousandths, c => c.getStats().dp)));
        offerCommonEquipment();
    }

    static CompanionSkill101001? cuts(Companion companion) => companion.skills.findSkill<CompanionSkill101001>();
}

/// <summary>The wizard.</summary>
public sealed class CompanionKind201 : Companion
{
    public const int Id = 201;

    public CompanionKind201() : base(Id, new(hp: 5000, dp: 0, weight: 100_000, moveSpeed: 200_000))
    {
        skills.registerSkill(new CompanionSkill201001()).registerSkill(new CompanionSkill201002());
        traits
            .register(hp(10200001))
            .register(critChance(10200021))
            .register(critDamage(10200022))
            .register(pierceChance(10200031))
            .register(goldDropChance(10200041))
            .register(skillPower(10201001, c => small(c)?.attackStats, c => great(c)?.attackStats))
            .register(new(10201003, new(1500, 500, 800), decrease(50, percent, c => small(c)?.castingTime, c => great(c)?.castingTime)))
            .register(unused(10201002))
            .register(new(10202001, new(3000, 500, 350), add(50, percent, c => great(c)?.attackStats.breakChance)))
            .register(experience())
            .register(bow());
        equipment.registerEquipment(new(20001,
            increase(1000, factor, c => small(c)?.attackStats.damageRatio, c => great(c)?.attackStats.damageRatio),
            add(30_000, thousandths, c => small(c)?.attackStats.effectTime, c => great(c)?.attackStats.effectTime)));
        offerCommonEquipment();
    }

    static CompanionSkill201001? small(Companion companion) => companion.skills.findSkill<CompanionSkill201001>();

    static CompanionSkill201002? great(Companion companion) => companion.skills.findSkill<CompanionSkill201002>();
}

/// <summary>The priest.</summary>
public sealed class CompanionKind301 : Companion
{
    public const int Id = 301;

    public CompanionKind301() : base(Id, new(hp: 5000, dp: 0, weight: 100_000, moveSpeed: 200_000))
    {
        skills.registerSkill(new CompanionSkill301001()).registerSkill(new CompanionSkill301002());
        traits
            .register(hp(10300001))
            .register(skillPower(10301001, c => curse(c)?.attackStats))
            .register(unused(10301002))
            .register(new(10301006, new(1500, 500, 800), decrease(100, percent, c => curse(c)?.castingTime)))
            .register(new(10301005, new(1500, 500, 800), addMs(200, seconds, c => curse(c)?.duration)))
            .register(new(10301004, new(1500, 350, 500), add(30, percent, c => curse(c)?.slow)))
            .register(new(10301003, new(1500, 350, 500), add(30, percent, c => curse(c)?.damageTakenBonus)))
            .register(new(10302001, new(1500, 500, 250), add(1000, thousandths, c => heal(c)?.healing)))
            .register(experience())
            .register(bow());
        equipment.registerEquipment(new(30001,
            increase(1000, factor, c => curse(c)?.attackStats.damageRatio),
            add(250, percent, c => curse(c)?.slow),
            add(150, percent, c => curse(c)?.damageTakenBonus),
            add(5000, thousandths, c => heal(c)?.healing)));
        offerCommonEquipment();
    }

    static CompanionSkill301001? curse(Companion companion) => companion.skills.findSkill<CompanionSkill301001>();

    static CompanionSkill301002? heal(Companion companion) => companion.skills.findSkill<CompanionSkill301002>();
}

/// <summary>The vampire.</summary>
public sealed class CompanionKind401 : Companion
{
    public const int Id = 401;

    public CompanionKind401() : base(Id, new(hp: 10_000, dp: 0, weight: 200_000, moveSpeed: 300_000))
    {
        skills.registerSkill(new CompanionSkill401001()).registerSkill(new CompanionSkill401002());
        traits
            .register(hp(10400001))
            .register(weight(10400004))
            .register(critChance(10400021))
            .register(critDamage(10400022))
            .register(damageRatio(10400011))
            .register(pierceChance(10400031))
            .register(goldDropChance(10400041))
            .register(skillPower(10401001, c => c.skills.findSkill<CompanionSkill401001>()?.attackStats))
            .register(new(10402001, new(1500, 500, 800), add(1000, seconds, c => pulse(c)?.duration)))
            .register(new(10402002, new(1500, 350, 500), add(20, percent, c => pulse(c)?.timeCut)))
            .register(experience())
            .register(bow());
        equipment.registerEquipment(new(40001,
            increase(1000, factor, c => c.skills.findSkill<CompanionSkill401001>()?.attackStats.damageRatio),
            add(250, percent, c => pulse(c)?.timeCut),
            addBig(500, percent, c => c.getStats().damageRatio)));
        offerCommonEquipment();
    }

    static CompanionSkill401002? pulse(Companion companion) => companion.skills.findSkill<CompanionSkill401002>();
}
