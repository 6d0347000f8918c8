using Assets.Framework.res;
using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>The motions that a monster shows.</summary>
public enum MonsterAniStateKind
{
    none,
    idle,
    casting,
    damaged,
    cast,
    stun,
    frozen,
    move,
    dead,
}

/// <summary>Keeps a monster's motion in step with what happens to it. Whoever changes something that matters lets it decide anew.</summary>
public sealed class MonsterStateDriver : OwnedObj<MonsterObj>
{
    /// <summary>Parts of its life that a hit takes: below the first it hardly feels it, from the second on it is thrown.</summary>
    const float scratch = 0.02f, hard = 0.15f;

    readonly StateMachine stateMachine;

    public MonsterStateDriver(MonsterObj owner) : base(owner)
    {
        stateMachine = new(this);
        registerState(MonsterAniStateKind.idle, new MonsterAniIdleState());
        registerState(MonsterAniStateKind.casting, new MonsterAniCastingState());
        registerState(MonsterAniStateKind.damaged, new MonsterAniDamagedState());
        registerState(MonsterAniStateKind.cast, new MonsterAniCastState());
        registerState(MonsterAniStateKind.stun, new MonsterAniStunState());
        registerState(MonsterAniStateKind.frozen, new MonsterAniFrozenState());
        registerState(MonsterAniStateKind.move, new MonsterAniMoveState());
        registerState(MonsterAniStateKind.dead, new MonsterAniDeadState());
        castRequest = new(this);
    }

    /// <summary>How the monster looks; none while it is parked.</summary>
    public MonsterSprDefine? model { get; private set; }

    public MonsterCastRequest castRequest { get; }

    public MonsterAniStateKind current => (MonsterAniStateKind)stateMachine.getCurrentId();

    /// <summary>False when there is nothing to show.</summary>
    public bool setModel(MonsterSprDefine? model)
    {
        this.model = model;
        return model is { ready: true };
    }

    public void update(float dt)
    {
        stateMachine.fixedUpdate(dt);
        decide();
    }

    /// <summary>Takes the motion that fits, unless it runs already.</summary>
    public void decide()
    {
        var monster = liveOwner;
        if (monster.isEnter) enter(MonsterAniStateKind.idle);
        else if (!monster.isRunning && !monster.isFinish) stop();
        else if (choose(monster) is var next && next != MonsterAniStateKind.none) enter(next);
    }

    /// <summary>The monster reels, unless it does something that goes before.</summary>
    public void onDamaged()
    {
        playRootDamaged();
        if (current is MonsterAniStateKind.none or MonsterAniStateKind.idle or MonsterAniStateKind.casting or MonsterAniStateKind.damaged)
            stateMachine.change((int)MonsterAniStateKind.damaged);
    }

    /// <summary>The shield took the hit.</summary>
    public void onDefended() => playRootDamaged();

    public void stop() => stateMachine.stop();

    public void reset()
    {
        stop();
        model = null;
        castRequest.clear();
    }

    /// <summary>None while a hit still shows and nothing stronger ends it.</summary>
    MonsterAniStateKind choose(MonsterObj monster)
    {
        var reels = current == MonsterAniStateKind.damaged;
        if (monster.isDead) return reels ? MonsterAniStateKind.none : MonsterAniStateKind.dead;
        if (monster.moves.mainMover is { isMoving: true, speed: > 0 }) return MonsterAniStateKind.move;
        if (monster.freeze.isFrozen) return MonsterAniStateKind.frozen;
        if (monster.stun.active) return MonsterAniStateKind.stun;
        if (castRequest.isCast) return MonsterAniStateKind.cast;
        if (reels) return MonsterAniStateKind.none;
        return castRequest.isCasting ? MonsterAniStateKind.casting : MonsterAniStateKind.idle;
    }

    void enter(MonsterAniStateKind state)
    {
        if (current != state) stateMachine.change((int)state);
    }

    /// <summary>A scratch doesn't interrupt a harder blow.</summary>
    void playRootDamaged()
    {
        if (liveOwner.Bhv?.RootAniCtrl is not { } root) return;
        var force = liveOwner.damageReport.force;
        if (force >= scratch || root is { StateName: "idle" } or { NormalizedTime: >= 1 }) root.play(force < hard ? "damaged" : "struck");
    }

    void registerState(MonsterAniStateKind kind, MonsterAniState state) => stateMachine.addState((int)kind, state.setCtrl(this));
}
