using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.companion;

public enum CompanionBehaviourKind
{
    none,
    idle,
    follow,
    battle,
}

/// <summary>Lets a companion do as the hero does: walk with him, and fight while he fights.</summary>
public sealed class CompanionBehaviour(CompanionObj owner) : OwnedObj<CompanionObj>(owner)
{
    /// <summary>Beside the hero a companion is a little slower than he, so that he finds his place again, or faster.</summary>
    const int trailing = -100, catchingUp = 200;

    readonly StateMachine states = new();
    readonly CompanionFollowBehaviour following = new();

    public bool isFighting => states.isCurrent((int)CompanionBehaviourKind.battle);

    public bool isFollowing => states.isCurrent((int)CompanionBehaviourKind.follow);

    public bool isFollowingHero => isFollowing && following.order.target == hero;

    static hero.HeroLogic hero => PlayBhv.StageBhv.HeroObj;

    bool isOnStage => liveOwner.isEnter || liveOwner.isRunning;

    /// <summary>Once, when the companion has got his class.</summary>
    public void setupStates(CompanionClassPart kind)
    {
        states.addState((int)CompanionBehaviourKind.idle, new CompanionIdleState().setOwner(this));
        states.addState((int)CompanionBehaviourKind.follow, following.setOwner(this));
        states.addState((int)CompanionBehaviourKind.battle, new CompanionFightState(kind).setOwner(this));
    }

    /// <summary>Begins anew when he stands already.</summary>
    public void toIdle()
    {
        if (isOnStage) states.change((int)CompanionBehaviourKind.idle);
    }

    public void toFight()
    {
        if (liveOwner.isRunning && !isFighting) states.change((int)CompanionBehaviourKind.battle);
    }

    /// <summary>Keeps him beside the unit. Who follows already keeps his order. None for who isn't on the stage.</summary>
    public FollowOrder? followTarget(UnitObj target, float offset)
    {
        if (!isOnStage) return null;
        if (isFollowing) return following.order;
        states.change((int)CompanionBehaviourKind.follow);
        return following.order.reset().setTarget(target).setOffset(offset);
    }

    /// <summary>In his place in the formation.</summary>
    public FollowOrder? followHero() => followTarget(hero, liveOwner.formation.offset)?.setSpeedDeltas(trailing, catchingUp);

    public void clear() => states.stop();

    public void update(float dt)
    {
        if (!isOnStage)
        {
            clear();
            return;
        }
        if (states.isIdle()) toIdle();
        states.fixedUpdate(dt);
        if (liveOwner.isEnter)
        {
            if ((hero.isEnter || hero.isRunning || hero.isFinish) && !isFollowing) followHero()?.setRunOnArrival(true);
        }
        else if (hero.isEnter) followHero();
        else if (hero.isRunning)
        {
            if (hero.behaviour.isBattle) toFight();
            else if ((hero.behaviour.isIdle || hero.behaviour.isMove) && !isFollowing) followHero();
        }
    }

    /// <summary>Tells the order of a companion who takes another place in the formation.</summary>
    internal void onOffsetChanged(float offset)
    {
        if (isFollowingHero) following.order.setOffset(offset);
    }
}

public abstract class CompanionBehaviourState : State
{
    CompanionBehaviour behaviour = null!;

    protected CompanionObj companion => behaviour.liveOwner;

    public CompanionBehaviourState setOwner(CompanionBehaviour owner)
    {
        behaviour = owner;
        return this;
    }
}

public sealed class CompanionIdleState : CompanionBehaviourState;

/// <summary>He thinks about what to do, unless one of his skills keeps him busy.</summary>
public sealed class CompanionFightState(CompanionClassPart kind) : CompanionBehaviourState
{
    const float thinkInterval = 0.1f;

    float sinceThought;

    protected override void onBegin()
    {
        base.onBegin();
        sinceThought = 0;
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        sinceThought += dt;
        if (sinceThought < thinkInterval || companion.skills.anyBlocksCompanion) return;
        sinceThought = 0;
        kind.think();
    }

    protected override void onEnd()
    {
        base.onEnd();
        companion.skills.cancelBusy();
    }
}
