using Assets.data.table;
using Assets.game.hero;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.hero;

namespace Assets.S.play.stage.actor.projectile;

/// <summary>What a hero's spell sends out.</summary>
public sealed class HeroSpellPjtLogic : ProjectileLogic
{
    readonly DamageInfo damageInfo = new();

    public override ActorKind Kind => ActorKind.pjt_hero_spell;

    /// <summary>The spell whose pool made it.</summary>
    public ProjectileHeroSpell? spell { get; private set; }

    HeroStats heroStats => spell!.liveOwner.liveOwner.section.statsView;

    /// <summary>Once for each projectile. False for a spell without a template.</summary>
    public bool init(ProjectileHeroSpell spell)
    {
        if (this.spell != null) return false;
        this.spell = spell;
        var name = spell.model.nameKey;
        return load(ResNames.heroSpellProjectile.Replace("{n}", name).Replace("{p}", "pjt"), name);
    }

    /// <summary>The next hit. The same object each time.</summary>
    public DamageInfo makeDamageInfo() => damageInfo.reset()
        .setBaseDamage(spell!.model.attack)
        .setShieldDamage(durability)
        .setCritChance(heroStats.critChance.secondary)
        .setCritBonus(heroStats.critDamage.secondary)
        .setPierce(rollPierce())
        .setDropsGold(RateMath.PerMille.rollChance(heroStats.goldOnHitChance.secondary));

    /// <summary>The hit passes a block and a shield.</summary>
    public bool rollPierce() => RateMath.PerMille.rollChance(heroStats.defensePenetrationChance.secondary);

    /// <summary>Where monsters come in crowds, the projectile flies on.</summary>
    public bool rollContinue() => RateMath.PerMille.rollChance(heroStats.projectileContinueChance.secondary);

    protected override int computeDurability() => spell!.model.secondaryValue;

    protected internal override void onDamageDealt(UnitObj target, Vector3 position, BigInt amount)
    {
        base.onDamageDealt(target, position, amount);
        spell!.reportHit(this, target, position, amount);
    }
}
