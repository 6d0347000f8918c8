/*
 * Picks a companion's pose and switches a state machine to it. On each update, and whenever a
 * skill's request changes, decide compares what choose answers with the current pose and changes
 * the machine only if they differ. Hits go another way: react puts the machine into damaged or
 * defend directly, and choose lets that pose stand until one of higher rank is wanted.
 */
using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>
/// The values serve as ids of the machine's states; none has no state registered.
/// </summary>
public enum CompanionAnimKind
{
    none,
    idle,
    damaged,
    defend,
    move,
    dead,
    casting,
    cast,
    skill,
}

/// <summary>Keeps a companion's pose in step with what happens to him. Whoever changes something that matters lets it decide anew.</summary>
public sealed class CompanionAnimCtrl : OwnedObj<CompanionObj>
{
    readonly StateMachine machine = new();

    public CompanionAnimCtrl(CompanionObj owner) : base(owner)
    {
        registerState(CompanionAnimKind.idle, new CompanionAnimIdleState());
        registerState(CompanionAnimKind.casting, new CompanionAnimCastingState());
        registerState(CompanionAnimKind.damaged, new CompanionAnimDamagedState());
        registerState(CompanionAnimKind.defend, new CompanionAnimDefend());
        registerState(CompanionAnimKind.cast, new CompanionAnimCast());
        registerState(CompanionAnimKind.skill, new CompanionAnimSkill());
        registerState(CompanionAnimKind.move, new CompanionAnimMove());
        registerState(CompanionAnimKind.dead, new CompanionAnimDead());
        requests = new(this);
    }

    public CompanionAnimKind current => (CompanionAnimKind)machine.getCurrentId();

    /// <summary>The poses that his skills ask for.</summary>
    public CompanionAnimRequests requests { get; }

    public void update(float dt)
    {
        // The pose advances first, so that decide already sees what the step did to the machine.
        machine.fixedUpdate(dt);
        decide();
    }

    /// <summary>Takes the pose that fits, unless he has it already.</summary>
    public void decide()
    {
        var companion = liveOwner;
        // Outside of entering, running and finishing he holds no pose, so the machine stops.
        if (!companion.isEnter && !companion.isRunning && !companion.isFinish) stop();
        else if (choose(companion) is var next && next != current) machine.change((int)next);
    }

    public void onShieldHit() => react(CompanionAnimKind.defend);

    public void onDamaged() => react(CompanionAnimKind.damaged);

    public void stop() => machine.stop();

    /// <summary>
    /// The first match wins: death, skill, cast, casting, walk, then standing. Damaged and defend
    /// are only kept here, never begun. Hit while idle, he stays in damaged; if he then walks, move
    /// takes over, and after the walk comes idle, not damaged. In death a damaged pose is kept as
    /// long as the machine stands in it.
    /// </summary>
    CompanionAnimKind choose(CompanionObj companion)
    {
        if (companion.isDead) return current == CompanionAnimKind.damaged ? current : CompanionAnimKind.dead;
        if (requests.skillPose) return CompanionAnimKind.skill;
        if (requests.wantsCastPose) return CompanionAnimKind.cast;
        if (requests.wantsCastingPose) return CompanionAnimKind.casting;
        if (companion.moves.mainMover is { isMoving: true, speed: > 0 }) return CompanionAnimKind.move;
        return current is CompanionAnimKind.damaged or CompanionAnimKind.defend ? current : CompanionAnimKind.idle;
    }

    /// <summary>Only who stands still shows the hit with his whole body.</summary>
    void react(CompanionAnimKind kind)
    {
        // Plays in every pose, so a hit during a cast still shows on the root while the cast pose
        // goes on.
        liveOwner.Bhv?.RootAniCtrl?.play("damaged");
        if (current is CompanionAnimKind.idle or CompanionAnimKind.damaged or CompanionAnimKind.defend) machine.change((int)kind);
    }

    void registerState(CompanionAnimKind kind, CompanionAnimState state) => machine.addState((int)kind, state.setCtrl(this));
}

/// <summary>Poses that a companion's skills ask for; each one gives its token back.</summary>
public sealed class CompanionAnimRequests : OwnedObj<CompanionAnimCtrl>
{
    public CompanionAnimRequests(CompanionAnimCtrl owner) : base(owner)
    {
        // A token taken or given back changes the pose at once, not only at the next update.
        castPoseTokens.anyChange += owner.decide;
        castingPoseTokens.anyChange += owner.decide;
    }

    /// <summary>A skill moves the figure itself.</summary>
    public bool skillPose { get; private set; }

    public FlagSet castPoseTokens { get; } = new();

    public FlagSet castingPoseTokens { get; } = new();

    public bool wantsCastPose => !skillPose && castPoseTokens.isSet;

    /// <summary>
    /// Ranks the requests as choose does: of skill, cast and casting at most one is wanted at a
    /// time.
    /// </summary>
    public bool wantsCastingPose => !skillPose && !castPoseTokens.isSet && castingPoseTokens.isSet;

    public void beginSkillPose() => setSkillPose(true);

    public void endSkillPose() => setSkillPose(false);

    /// <summary>
    /// A plain flag, not a count: after two begins a single end clears it. It is set before decide
    /// runs, since choose reads it.
    /// </summary>
    void setSkillPose(bool on)
    {
        if (on == skillPose) return;
        skillPose = on;
        liveOwner.decide();
    }
}
