using Assets.game.core;
using Assets.game.user.companion;
using SavedSkill = Assets.game.user.companion.CompanionSkill;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>The priest's magic: it needs a target until it leaves his staff.</summary>
public abstract class PriestSkill(CompanionSkillList list, SavedSkill data) : CompanionSkill(list, data, SkillHolds.attack)
{
    const string staffEffect = "companion/priest/Priest_magic_castinng";

    protected override float fireDuration => 1;

    protected override void onUpdateCasting()
    {
        if (target == null) cancel();
    }

    protected override void onFireBegin()
    {
        if (target == null) cancel();
        else figure.Happened += onAnimationEvent;
    }

    protected override void onFireEnd() => figure.Happened -= onAnimationEvent;

    protected override void onRelease() => PlayBhv.StageBhv.ParticleFx.unload(staffEffect);

    /// <summary>The magic reaches a target that still stands.</summary>
    protected abstract void reach(UnitObj unit);

    void onAnimationEvent(string animation, string name)
    {
        if (animation != "cast" || name != "fire") return;
        SkillFx.showAtStaff(figure, staffEffect);
        if (target is { isRunningAlive: true } unit) reach(unit);
    }
}

/// <summary>Heals a companion.</summary>
public sealed class PriestHealingSkill : PriestSkill
{
    const string healEffect = "companion_skill/Priest_Healing";

    readonly CompanionSkill301002 data;

    public PriestHealingSkill(CompanionSkillList list) : this(list, list.saved<CompanionSkill301002>()) { }

    PriestHealingSkill(CompanionSkillList list, CompanionSkill301002 data) : base(list, data) => this.data = data;

    public override int range => data.range.secondary;

    protected override void reach(UnitObj unit)
    {
        companion.healAmount(unit, data.healing.secondary, continuous: false);
        if (GameOptions.Inst.hitFx) SkillFx.showOn(unit, healEffect);
        playFx(SoundId.Heal);
    }

    protected override void onRelease()
    {
        base.onRelease();
        PlayBhv.StageBhv.ParticleFx.unload(healEffect);
    }
}

/// <summary>Curses a monster, worse with every time.</summary>
public sealed class PriestCurseSkill : PriestSkill
{
    readonly DeferredList<PriestCurseEffect> running = new();

    public PriestCurseSkill(CompanionSkillList list) : this(list, list.saved<CompanionSkill301001>()) { }

    PriestCurseSkill(CompanionSkillList list, CompanionSkill301001 data) : base(list, data)
    {
        this.data = data;
        damage = new(data.attackStats);
    }

    public CompanionSkill301001 data { get; }

    public SkillDamageBuilder damage { get; }

    public override int range => data.range.secondary;

    protected override void reach(UnitObj unit)
    {
        if (unit.statusEffects.apply<PriestCurseEffect>(made => made.skill = this) is { } curse)
        {
            curse.setMaxStacks(data.maxCurses.secondary);
            curse.duration = data.duration.secondary * 0.001f;
            curse.restartTimer();
        }
        playFx(SoundId.Curse);
    }

    /// <summary>All curses end with his fight.</summary>
    protected override void onStop() => running.forEach(static (_, curse) => curse.cancel());

    protected override void onRelease()
    {
        base.onRelease();
        PlayBhv.StageBhv.ParticleFx.unload(PriestCurseEffect.Sign);
    }

    internal void onCurseBegun(PriestCurseEffect curse) => running.add(curse);

    internal void onCurseEnded(PriestCurseEffect curse) => running.remove(curse);
}
