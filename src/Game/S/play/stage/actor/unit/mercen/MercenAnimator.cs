/*
 * Chooses a mercenary's motion from his state and runs it on a state machine. Each update first
 * steps the running motion; then refresh compares it with what choose finds and changes only on a
 * difference. Hits come in through onDamaged, and the damaged motion ends itself by stopping the
 * machine and refreshing.
 */
using Assets.Framework.res;
using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.mercen;

public enum MercenAnimStateId
{
    none,
    enter,
    idle,
    damaged,
    move,
    dead,
}

/// <summary>Keeps a mercenary's motion in step with what happens to him.</summary>
public sealed class MercenAnimator : OwnedObj<MercenLogic>
{
    readonly StateMachine machine = new();

    public MercenAnimator(MercenLogic owner) : base(owner)
    {
        // Whatever choose can return must be registered here; none has no state.
        registerState(MercenAnimStateId.enter, new MercenAniEnterState());
        registerState(MercenAnimStateId.idle, new MercenAniIdleState());
        registerState(MercenAnimStateId.move, new MercenAniMoveState());
        registerState(MercenAnimStateId.dead, new MercenAniDeadState());
        registerState(MercenAnimStateId.damaged, new MercenAnimDamagedState());
    }

    /// <summary>How he looks; none while he is parked.</summary>
    public MercenSprDefine? aniData { get; private set; }

    public MercenAnimStateId current => (MercenAnimStateId)machine.getCurrentId();

    /// <summary>False when there is nothing to show.</summary>
    public bool bindAniData(string name)
    {
        aniData = NamedResCache<MercenSprDefine>.get(name);
        return aniData is { ready: true };
    }

    public void update(float dt)
    {
        machine.fixedUpdate(dt);
        refresh();
    }

    /// <summary>Takes the motion that fits, unless it runs already.</summary>
    public void refresh()
    {
        var mercen = liveOwner;
        // Outside entering, running and finishing no motion may go on.
        if (!mercen.isEnter && !mercen.isRunning && !mercen.isFinish) stop();
        else if (choose(mercen) is var next && next != current) machine.change((int)next);
    }

    public void onDamaged()
    {
        liveOwner.Bhv?.RootAniCtrl?.play("damaged");
        // One who walks keeps his motion and shows only the body's recoil; a further hit while
        // damaged asks for that state again.
        if (current is MercenAnimStateId.idle or MercenAnimStateId.damaged) machine.change((int)MercenAnimStateId.damaged);
    }

    public void stop() => machine.stop();

    public void reset()
    {
        stop();
        aniData = null;
    }

    /// <summary>
    /// Entering comes first. A deadly hit is played out: damaged stays until its 0.2 seconds are
    /// over and it stops the machine, and only then does the choice fall on dead. For the living,
    /// moving cuts the damaged motion short.
    /// </summary>
    MercenAnimStateId choose(MercenLogic mercen)
    {
        if (mercen.isEnter) return MercenAnimStateId.enter;
        var reels = current == MercenAnimStateId.damaged;
        if (mercen.isDead) return reels ? current : MercenAnimStateId.dead;
        if (mercen.moves.mainMover is { isMoving: true, speed: > 0 }) return MercenAnimStateId.move;
        return reels ? current : MercenAnimStateId.idle;
    }

    void registerState(MercenAnimStateId id, MercenAniState state) => machine.addState((int)id, state.link(this));
}
