using Assets.game.user.companion;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>Makes the hits of a skill from its saved numbers.</summary>
public sealed class SkillDamageBuilder(SkillAttackStats stats)
{
    readonly DamageInfo info = new();

    /// <summary>The next hit. The same object each time.</summary>
    public DamageInfo build() => info.reset()
        .setBaseDamage(stats.damage.secondary)
        .setShieldDamage(stats.hitCount.secondary)
        .setCritChance(stats.critChance.secondary)
        .setCritBonus(stats.critDamage.secondary)
        .setPierce(RateMath.PerMille.rollChance(stats.pierceChance.secondary))
        .setShieldBreak(RateMath.PerMille.rollChance(stats.breakChance.secondary))
        .setDropsGold(RateMath.PerMille.rollChance(stats.goldDropChance.secondary))
        .calculate();
}
