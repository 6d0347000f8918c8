using Assets.data.table;
using Assets.S.play.stage.actor.unit.companion.skill;

namespace Assets.S.play.stage.actor.projectile;

/// <summary>What a companion's skill sends out.</summary>
public sealed class CompanionSkillPjtLogic : ProjectileLogic
{
    public override ActorKind Kind => ActorKind.pjt_companion_skill;

    /// <summary>The skill whose pool made it.</summary>
    public CompanionSkill ownerSkill { get; private set; } = null!;

    /// <summary>Once for each projectile. False for a skill without a template.</summary>
    public bool init(CompanionSkill skill)
    {
        if (@object != null) return false;
        ownerSkill = skill;
        return load(ResNames.companionSkillProjectile.Replace("{n}", skill.nameKey).Replace("{p}", "pjt"), skill.nameKey);
    }

    protected override int computeDurability() => ownerSkill.projectileStrength;
}
