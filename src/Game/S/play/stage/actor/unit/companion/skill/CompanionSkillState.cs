namespace Assets.S.play.stage.actor.unit.companion.skill;

public enum CompanionSkillState
{
    none,
    /// <summary>The companion doesn't fight.</summary>
    stopped,
    ready,
    casting,
    /// <summary>It does its work.</summary>
    firing,
    finished,
    cancelled,
}

/// <summary>What a skill needs of its companion while it is cast and while it works.</summary>
[Flags]
public enum SkillHolds
{
    none,
    /// <summary>He uses no other skill.</summary>
    lockCasting = 1,
    lockFiring = 2,
    /// <summary>He stands still.</summary>
    haltCasting = 4,
    haltFiring = 8,
    /// <summary>He prepares it.</summary>
    castingPose = 16,
    /// <summary>He throws it.</summary>
    castPose = 32,
    stand = lockCasting | lockFiring | haltCasting | haltFiring,
    attack = stand | castPose,
}
