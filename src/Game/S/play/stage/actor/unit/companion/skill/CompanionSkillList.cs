/*
 * Keeps the skills of one companion in the order they were added and passes each phase of the
 * battle on to all of them. The class parts fill it through add, and the skills in turn ask it
 * whether the companion is free to use one. The saved numbers a skill is built on are looked up
 * here too.
 */
using Assets.S.play.stage.actor.unit.monster;
using SavedSkill = Assets.game.user.companion.CompanionSkill;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>The skills of a companion on the stage.</summary>
public sealed class CompanionSkillList(CompanionObj owner) : OwnedObj<CompanionObj>(owner)
{
    readonly List<CompanionSkill> skills = [];

    /// <summary>Room for those whom a skill hits; one skill needs it at a time.</summary>
    internal readonly List<MonsterObj> Struck = [];

    /// <summary>
    /// One skill that blocks him is enough to keep all others from starting, itself included.
    /// </summary>
    public bool canUseSkills => liveOwner.isRunningAlive && !liveOwner.skillLock.isLocked && !anyBlocksCompanion;

    public bool anyBlocksCompanion
    {
        get
        {
            foreach (var skill in skills)
                if (skill.blocksCompanion) return true;
            return false;
        }
    }

    /// <summary>A companion has a skill once.</summary>
    public T add<T>(Func<CompanionSkillList, T> create) where T : CompanionSkill
    {
        // The factory isn't called for a skill that is already there, so a second add gives back
        // the first one with its state.
        if (get<T>() is { } known) return known;
        var skill = create(this);
        skills.Add(skill);
        return skill;
    }

    /// <summary>
    /// Answers the first that fits, so asking for a base type gives the one added earliest.
    /// </summary>
    public T? get<T>() where T : CompanionSkill
    {
        foreach (var skill in skills)
            if (skill is T found) return found;
        return null;
    }

    /// <summary>The numbers of one of the companion's saved skills.</summary>
    internal T saved<T>() where T : SavedSkill => liveOwner.model.skills.findSkill<T>()!;

    public void readyAll()
    {
        foreach (var skill in skills) skill.ready();
    }

    public void stopAll()
    {
        foreach (var skill in skills) skill.stop();
    }

    public void refillAll()
    {
        foreach (var skill in skills) skill.refillCharges();
    }

    /// <summary>
    /// No skill may be added meanwhile: a List that changes while it is walked through throws.
    /// </summary>
    public void updateAll(float dt)
    {
        foreach (var skill in skills) skill.update(dt);
    }

    public void cancelBusy()
    {
        // A cancelled skill goes straight back to ready, but the charge it was started with stays
        // spent.
        foreach (var skill in skills)
            if (skill.isBusy) skill.cancel();
    }

    public void releaseAll()
    {
        foreach (var skill in skills) skill.release();
    }

    public void detachAll()
    {
        foreach (var skill in skills) skill.detach();
    }
}
