using Assets.game.arrow;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.projectile.arrow;

namespace Assets.S.play.stage.actor.unit.hero;

/// <summary>Shoots one kind of arrow: it knows with which volleys the kind flies, and keeps its arrows in a pool.</summary>
public sealed class ArrowShooter : OwnedObj<HeroBow>
{
    readonly ActorPoolRegistry<ArrowLogic> pools = new();
    readonly ActorPool<ArrowLogic> mainPool;

    public ArrowShooter(HeroBow bow, ArrowSection arrow, ArrowLook look) : base(bow)
    {
        (this.arrow, this.look) = (arrow, look);
        mainPool = registerPool(look.Name, look.Ready, ArrowMode.main);
        if (look.Leaves is { } left) registerPool(left, look.Ready, ArrowMode.fragment);
    }

    /// <summary>The saved arrow, whose numbers count.</summary>
    public ArrowSection arrow { get; }

    public ArrowLook look { get; }

    /// <summary>Volleys until the kind flies again; it joins one that finds less than 1.</summary>
    public int volleyCooldown { get; private set; }

    public HeroLogic hero => liveOwner.liveOwner;

    public bool canFire => arrow.hasOwnedState && hero.isRunningAlive;

    /// <summary>It joins the next volley.</summary>
    public bool isNext => arrow.hasOwnedState && volleyCooldown <= 1;

    /// <summary>The arrow in the archer's hand.</summary>
    public Sprite? picture => field ??= arrow.picture;

    /// <summary>One arrow from the bow's string; none when the kind or the hero can't.</summary>
    public ArrowLogic? fire()
    {
        if (!canFire || mainPool.takeWaiting(true) is not { isWait: true } taken) return null;
        liveOwner.computeLaunch(out var position, out var direction);
        taken.flight.setMaxFlightTime(3);
        if (!taken.launch(position, direction)) return null;
        liveOwner.noteShot();
        return taken;
    }

    public bool rollTriple() => RateMath.PerMille.rollChance(arrow.stats.tripleShotChance.secondary);

    public bool rollDouble() => RateMath.PerMille.rollChance(arrow.stats.extraShotChance.secondary);

    /// <summary>A volley begins. Answers how many arrows of the kind fly with it.</summary>
    public int joinVolley(bool allKinds)
    {
        volleyCooldown = allKinds ? 0 : volleyCooldown - 1;
        if (!canFire || volleyCooldown >= 1) return 0;
        rerollCooldown();
        return arrow.stats.arrowCount.secondary;
    }

    public void clearCooldown() => volleyCooldown = 0;

    public void reset()
    {
        pools.sendAllToWait();
        volleyCooldown = 0;
    }

    public void update(float dt) => pools.update(dt);

    /// <summary>A waiting arrow of a further pool, or none.</summary>
    public ArrowLogic? takeProjectile(string name) => pools.findPool(name)?.takeWaiting(true) is { isWait: true } taken ? taken : null;

    /// <summary>Makes a hit of this kind, with its chances rolled.</summary>
    public DamageInfo buildDamage(DamageInfo info)
    {
        var stats = arrow.stats;
        return info.reset()
            .setBaseDamage(stats.hitDamage.secondary)
            .setCritChance(stats.critChance.secondary)
            .setCritBonus(stats.critDamage.secondary)
            .setPierce(RateMath.PerMille.rollChance(stats.bypassChance.secondary))
            .setShieldBreak(RateMath.PerMille.rollChance(stats.pierceChance.secondary))
            .setDropsGold(RateMath.PerMille.rollChance(stats.goldDropChance.secondary));
    }

    public void reportHit(ArrowLogic arrow, UnitObj target, Vector3 position, BigInt damage) =>
        liveOwner.raiseArrowHit(this, arrow, target, position, damage);

    ActorPool<ArrowLogic> registerPool(string name, int preloadCount, ArrowMode mode) =>
        pools.register(name, preloadCount, made => setUp(made, name, mode));

    void setUp(ArrowLogic made, string name, ArrowMode mode)
    {
        made.init(this, name, mode);
        if (mode != ArrowMode.main) return;
        made.collidesWith(ActorKind.monster, true);
        made.collidesWith(ActorKind.pjt_monster_spell, true);
        made.collidesWith(ActorKind.enemy_barrier, true);
        made.collisionShape(CollisionShape.line, true);
        made.collisionShape(CollisionShape.square, true);
    }

    void rerollCooldown()
    {
        var (least, most) = (arrow.stats.minInterval.secondary, arrow.stats.maxInterval.secondary);
        volleyCooldown = least < most ? Rand.next(least, most + 1) : least;
    }
}
