using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.hero;
using Assets.data.table;

namespace Assets.S.play.stage.actor.projectile;

/// <summary>How an arrow came to be.</summary>
public enum ArrowMode
{
    none = 0,
    /// <summary>Shot by the bow.</summary>
    main = 1,
    /// <summary>Left behind by another arrow; it moves and hits in its own way.</summary>
    fragment = 101,
}

/// <summary>An arrow of the hero, of any kind: the kinds differ in their views.</summary>
public sealed class ArrowLogic : ProjectileLogic
{
    readonly DamageInfo damageInfo = new();

    public override ActorKind Kind => ActorKind.pjt_arrow;

    public new ArrowBhv? Bhv => base.Bhv as ArrowBhv;

    /// <summary>The kind of arrow that it belongs to; none before <see cref="init"/>.</summary>
    public ArrowShooter ownerSlot { get; private set; } = null!;

    public ArrowMode mode { get; private set; }

    /// <summary>Once for each arrow. False for a kind without a template: such an arrow is of no use.</summary>
    public bool init(ArrowShooter slot, string name, ArrowMode mode)
    {
        if (mode == ArrowMode.none || ownerSlot != null) return false;
        ownerSlot = slot;
        this.mode = mode;
        return load(ResNames.arrowProjectile.Replace("{n}", name), name);
    }

    /// <summary>For what another arrow leaves behind.</summary>
    public bool launchFrom(ArrowLogic? parent, Vector3 position, Vector3 direction) =>
        parent != null && mode != ArrowMode.main && launch(position, direction);

    /// <summary>The next hit. The same object each time.</summary>
    public DamageInfo makeDamageInfo() => ownerSlot.buildDamage(damageInfo).setShieldDamage(durability);

    internal void resetDamageInfo() => damageInfo.reset();

    protected override int computeDurability() => mode == ArrowMode.main ? ownerSlot.arrow.stats.clashStrength.secondary : 1;

    /// <summary>An arrow may throw the spell of a monster away, however strong that is.</summary>
    protected override void onHitTarget(ActorObj target, Vector3 position)
    {
        base.onHitTarget(target, position);
        if (target is not MonsterSpellPjtLogic spell || mode != ArrowMode.main) return;
        if (!RateMath.PerMille.rollChance(ownerSlot.hero.section.statsView.knockbackChance.secondary)) return;
        spell.endReaction.setFlyAway(Vector3.Normalize(new(1, 1, 0)), 1500, 1, true);
        spell.markBroken();
    }

    protected internal override void onDamageDealt(UnitObj target, Vector3 position, BigInt amount)
    {
        base.onDamageDealt(target, position, amount);
        ownerSlot.reportHit(this, target, position, amount);
    }

    protected override ActorState newWaitState() => new ArrowWaitState();
}

public sealed class ArrowWaitState : ProjectileWaitState
{
    protected override void onBegin()
    {
        base.onBegin();
        pjt.liveBhv.restoreInputInfo();
        ((ArrowLogic)pjt).resetDamageInfo();
        pjt.liveBhv.modelScale(1, 1);
    }
}
