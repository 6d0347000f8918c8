using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.stage.actor.projectile;

/// <summary>
/// Whatever flies over the stage and hits. It waits in the pool of whoever launches it, flies, and goes back. Its
/// durability is its strength against shields and against other projectiles: it breaks when one of them swallows it all.
/// </summary>
public abstract class ProjectileLogic : ActorObj
{
    public override bool IsRecyclable => false;

    public new PjtBhv? Bhv => base.Bhv as PjtBhv;

    public new PjtBhv liveBhv => (PjtBhv)base.liveBhv;

    public Vector3 launchPos { get; private set; }

    /// <summary>Fixed when the flight begins.</summary>
    public int durability { get; private set; }

    public bool broken { get; private set; }

    public FlightOptions flight { get; } = new();

    public EndReaction endReaction { get; } = new();

    /// <summary>False unless the projectile waits.</summary>
    public bool launch(Vector3 position, Vector3 direction)
    {
        if (!isWait) return false;
        broken = false;
        launchPos = position;
        setPosition(position);
        return toRun() && liveBhv.doShoot(direction);
    }

    /// <summary>Notes a hit, also one that the target refused, with the part of the durability that it swallowed.</summary>
    public void registerHit(ActorObj target, Vector3 position, long absorbed)
    {
        Bhv?.onHit(target, position);
        onHitTarget(target, position);
        if (absorbed >= durability) markBroken();
    }

    public void markBroken()
    {
        broken = true;
        Bhv?.onBroken();
        toFinish();
    }

    /// <summary>Strength of the next flight.</summary>
    protected abstract int computeDurability();

    protected virtual void onHitTarget(ActorObj target, Vector3 position) { }

    /// <summary>A hit has hurt or killed the unit.</summary>
    protected internal virtual void onDamageDealt(UnitObj target, Vector3 position, BigInt amount) { }

    protected override ActorState newWaitState() => new ProjectileWaitState();

    protected override ActorState newRunState() => new ProjectileRunState();

    protected override ActorState newFinishState() => new ProjectileFinishState();

    /// <summary>Gives a new projectile its scene object; false when there is no such template.</summary>
    protected bool load(string path, string name)
    {
        if (!build(path)) return false;
        liveObject.Name = name;
        liveBhv.buildObject();
        return toWait();
    }

    /// <summary>Two projectiles strike each other; the weaker one breaks, or both.</summary>
    protected override void onCollisionFirstWithPjt(ContactRecord contact, ProjectileLogic other)
    {
        base.onCollisionFirstWithPjt(contact, other);
        // Both sides are told of the contact, but after the first time one of them doesn't fly any more.
        if (!isCollidable || !other.isCollidable) return;
        var point = new Vector3(contact.contactPoint, 0);
        registerHit(other, point, other.durability);
        other.registerHit(this, point, durability);
    }

    internal void refreshDurability() => durability = computeDurability();
}
