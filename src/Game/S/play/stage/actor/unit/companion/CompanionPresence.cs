namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>Why a companion is on the stage. Without a reason he leaves.</summary>
public sealed class CompanionPresence
{
    public CompanionPlace reasons { get; private set; }

    public bool hasNoReason => reasons == CompanionPlace.none;

    public void addReasons(CompanionPlace mask) => reasons |= mask;

    public void removeReasons(CompanionPlace mask) => reasons &= ~mask;

    public bool hasAnyReason(CompanionPlace mask) => (reasons & mask) != 0;
}

/// <summary>While anybody holds it, a companion uses no skill; the first one also breaks off what he does.</summary>
public sealed class CompanionSkillLock : OwnedObj<CompanionObj>
{
    public CompanionSkillLock(CompanionObj owner) : base(owner) => locks.anyChange += () => { if (isLocked) owner.skills.cancelBusy(); };

    public FlagSet locks { get; } = new();

    public bool isLocked => locks.isSet;
}
