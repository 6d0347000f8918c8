using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.fx;
using Assets.game.core;

namespace Assets.S.play.stage.actor.projectile;

/// <summary>What is seen of a projectile. It also starts the attacks on the units that it touches and tells the logic how they ended.</summary>
public abstract class Bhv : ActorBhv
{
    /// <summary>Shown when a hit did nothing to its target.</summary>
    public const string Blocked = "hit/blocked";

    /// <summary>How far into the body the pictures of hits lie at most, so that a volley doesn't strike one point.</summary>
    const float deepest = 40;

    /// <summary>Degrees by which they are turned at most.</summary>
    const float mostTurned = 25;

    /// <summary>Size of the picture of a hit by its force: a scratch, a good one, a third of a life.</summary>
    static readonly Curve burstSize = [(0, 0.62f), (0.03f, 0.8f), (0.12f, 1), (0.35f, 1.3f)];

    readonly List<TrailView> trails = [];
    (float Time, float Speed) templateRotation;
    float rotationElapsed;

    // How the hit ended that is just being shown.
    DamageOutcome outcome;
    float force;

    public static HeroLogic HeroObj => PlayBhv.StageBhv.HeroObj;

    public ProjectileLogic PjtObj => (ProjectileLogic)Obj;

    /// <summary>Seconds of one cycle in which the picture turns; 0 for a picture that doesn't.</summary>
    public float SkeletonRotationTime { get; set; }

    /// <summary>Turns in a cycle.</summary>
    public float SkeletonRotationSpeed { get; set; } = 1;

    public bool EnableRotation { get; set; } = true;

    /// <summary>In degrees, from the whole turn down to 0.</summary>
    public float SkeletonRotationAngle =>
        SkeletonRotationTime == 0 ? 0 : SkeletonRotationSpeed * (1 - rotationElapsed / SkeletonRotationTime) * 360;

    /// <summary>Prepares movers and parts, once, when the logic has got this object.</summary>
    public abstract void buildObject();

    protected override bool shrinks => true;

    /// <summary>Starts the flight.</summary>
    public virtual bool doShoot(Vector3 direction) => true;

    /// <summary>Shows a hit, also one that did nothing to the target.</summary>
    public abstract void onHit(ActorObj target, Vector3 position);

    public virtual void onBroken() { }

    public override void fixedStep(float dt)
    {
        base.fixedStep(dt);
        if (Entity != null) updateRotation(fixedDeltaTime);
    }

    public override void recycle()
    {
        base.recycle();
        EnableRotation = true;
        clearTrails();
    }

    public override void restoreInputInfo()
    {
        base.restoreInputInfo();
        (SkeletonRotationTime, SkeletonRotationSpeed) = templateRotation;
    }

    public void clearTrails()
    {
        foreach (var trail in trails) trail.clear();
    }

    public void updateRotation(float dt)
    {
        if (!EnableRotation || Transparent == 0 || SkeletonRotationTime <= 0) return;
        rotationElapsed = (rotationElapsed + dt) % SkeletonRotationTime;
        Skeleton.Angle = SkeletonRotationAngle;
    }

    /// <summary>Lets the attacker hit a unit with this projectile.</summary>
    protected bool hitUnit(UnitObj attacker, UnitObj target, DamageInfo info, Vector3 position) =>
        attacker.dealDamage(target, info, (check, report) =>
        {
            // A splash or a listener may hit the target again, which writes the report anew.
            var (result, damage) = (report.outcome, report.damage);
            // A wall lives on its shield, so that no hit on it bounces.
            if (target.Kind != ActorKind.enemy_barrier) (outcome, force) = (result, report.force);
            PjtObj.registerHit(target, position, report.shieldAbsorbed);
            outcome = DamageOutcome.none;
            if (check == DamageCheck.take_damage && result is DamageOutcome.damaged or DamageOutcome.killed)
                PjtObj.onDamageDealt(target, position, damage);
        });

    protected static void playFx(int sound) => SoundManager.Inst.playFx(sound);

    /// <summary>The player may switch the pictures of hits off. The other effects show always.</summary>
    protected static bool hitFxEnabled => GameOptions.Inst.hitFx;

    /// <summary>Hidden until it is shown.</summary>
    protected static SpriteEffect takeEffect(string name) => PlayBhv.StageBhv.SprFx.play(name);

    protected void showHit(string effect, int sound, Vector3 position)
    {
        position.X += World.Current.Random.nextFloat(0, deepest);
        var bounces = outcome is DamageOutcome.shielded or DamageOutcome.defended;
        if (hitFxEnabled) showBurst(bounces ? Blocked : effect, position);
        playFx(bounces ? SoundId.Blocked : sound);
    }

    /// <summary>No two look the same.</summary>
    void showBurst(string effect, Vector3 position)
    {
        var chance = World.Current.Random;
        var size = (outcome == DamageOutcome.none ? 1 : burstSize.at(force)) * chance.nextFloat(0.92f, 1.08f);
        takeEffect(effect).placeAt(position).setScale(size, size).setRotation(chance.nextFloat(-mostTurned, mostTurned)).show();
    }

    protected static Vector3 pointOf(ContactRecord contact) => new(contact.contactPoint, 0);

    protected override void saveInputInfo()
    {
        base.saveInputInfo();
        templateRotation = (SkeletonRotationTime, SkeletonRotationSpeed);
    }

    protected override void onPartsFound()
    {
        base.onPartsFound();
        Node.findAll(trails, includeInactive: true);
    }
}
