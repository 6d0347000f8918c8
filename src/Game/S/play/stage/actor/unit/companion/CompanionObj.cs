using Assets.game.user.companion;
using Assets.Lib.observable;
using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit.companion.kind;
using Assets.S.play.stage.actor.unit.companion.skill;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>
/// A companion who fights beside the hero. He comes onto the stage, keeps his place in the formation, fights as his
/// class does, and leaves when nobody wants him there any more. Who has fallen comes back whole the next time.
/// </summary>
public sealed partial class CompanionObj : UnitObj
{
    const int cantBuild = 2044066693;

    public CompanionObj()
    {
        damageTexts = new DamageTextBatcher(this).setAttached(true);
        animCtrl = new(this);
        targeting = new(this);
        skills = new(this);
        behaviour = new(this);
        speed = new(this);
        castSpeed = new(this);
        slow = new(this);
        skillLock = new(this);
        formation = new(this);
    }

    public override ActorKind Kind => ActorKind.companion;

    public override bool IsRecyclable => false;

    public override float? shadowWidth => base.shadowWidth * floor?.ShadowScale;

    /// <summary>Opens under him when he has fallen.</summary>
    internal Trapdoor? floor => (Trapdoor?)Bhv?.Node;

    /// <summary>The hired companion whom this one shows.</summary>
    public Companion model { get; private set; } = null!;

    public CompanionStatSheet stats => model.getStats();

    /// <summary>What he does in battle.</summary>
    public CompanionClassPart kind { get; private set; } = null!;

    public DamageTextBatcher damageTexts { get; }

    public CompanionAnimCtrl animCtrl { get; }

    public CompanionTargeting targeting { get; }

    public skill.CompanionSkillList skills { get; }

    public CompanionBehaviour behaviour { get; }

    public CompanionSpeed speed { get; }

    public CompanionCastSpeed castSpeed { get; }

    public CompanionSlow slow { get; }

    public CompanionSkillLock skillLock { get; }

    public CompanionPresence presence { get; } = new();

    public CompanionPlace placeFlags => presence.reasons;

    public CompanionFormation formation { get; }

    /// <summary>How often he has come onto the stage since he was called.</summary>
    public int enterCount { get; private set; }

    /// <summary>How often he has reached his place there.</summary>
    public int runCount { get; private set; }

    /// <summary>Makes him this companion, for good. Then he waits.</summary>
    public bool build(Companion? companion)
    {
        var code = tryBuild(companion);
        if (code == 0) return toWait();
        Log.error(cantBuild, false, code, model?.getKindId() ?? 0);
        return false;
    }

    /// <summary>One more wants him on the stage. Who was already to leave comes anew.</summary>
    public void call(CompanionPlace place)
    {
        if (presence.hasNoReason) enterCount = runCount = 0;
        presence.addReasons(place);
    }

    /// <summary>Only who fights learns from it.</summary>
    public bool giveExp(long amount) => isRunningAlive && model.addExp(amount);

    public override void refreshStats()
    {
        base.refreshStats();
        mass = stats.weight.secondary;
        hitPoints.setMaximum(kind.maxHp);
        shieldGauge.setMax(kind.maxDefense);
        speed.refresh();
    }

    /// <summary>With the numbers that he has now.</summary>
    public void refill()
    {
        refreshStats();
        hitPoints.fill();
        shieldGauge.fill();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        damageTexts.update(dt);
        animCtrl.update(dt);
        formation.update(dt);
        if (presence.hasNoReason && (isEnter || isRunning)) toFinish();
    }

    protected override void onBeginWait()
    {
        base.onBeginWait();
        damageTexts.reset().setAttached(true);
    }

    protected override void onBeginEnter()
    {
        base.onBeginEnter();
        enterCount = RateMath.addCapped(enterCount, 1);
    }

    protected override void onBeginRun()
    {
        base.onBeginRun();
        runCount = RateMath.addCapped(runCount, 1);
        model.levelledUp += onLevelUp;
        stats.eventNodeChanged += onStatsChanged;
    }

    protected override void onEndRun()
    {
        base.onEndRun();
        forgetModel();
    }

    /// <summary>The saved companion outlives the stage.</summary>
    protected internal override void onObjectDestroyed()
    {
        forgetModel();
        skills.detachAll();
        base.onObjectDestroyed();
    }

    protected internal override void onDestroyed()
    {
        base.onDestroyed();
        skills.releaseAll();
    }

    protected override ActorState newWaitState() => new CompanionWaitState();
    protected override ActorState newEnterState() => new CompanionEnterState();
    protected override ActorState newRunState() => new CompanionRunState();
    protected override ActorState newFinishState() => new CompanionFinishState();

    static CompanionClassPart? createKind(int companionId) => companionId switch
    {
        CompanionKind101.Id => new SlashCompanionKind(),
        CompanionKind201.Id => new WizardCompanionKind(),
        CompanionKind301.Id => new PriestClassPart(),
        CompanionKind401.Id => new VampireCompanionKind(),
        _ => null,
    };

    /// <summary>Answers 0, or the step that failed.</summary>
    int tryBuild(Companion? companion)
    {
        if (companion == null) return 1;
        if (model != null!) return 2;
        model = companion;
        if (!build(companion.info.modelObjectPath!)) return 3;
        if (createKind(companion.getKindId()) is not { } made)
        {
            destroy();
            return 4;
        }
        liveObject.Name = companion.info.boundRow.name;
        kind = made;
        kind.setOwner(this);
        kind.init();
        behaviour.setupStates(kind);
        return 0;
    }

    void forgetModel()
    {
        if (model == null!) return;
        model.levelledUp -= onLevelUp;
        stats.eventNodeChanged -= onStatsChanged;
    }

    void onLevelUp(Companion companion, long levels)
    {
        if (!isRunningAlive) return;
        PlayBhv.StageBhv.pushLevelUp(this);
        SkillFx.hang("companion_skill/level_up", this, 0, -1);
        SoundManager.Inst.playFx(SoundId.CompanionLevel);
        refill();
    }

    void onStatsChanged(Observable node) => refreshStats();
}
