using Assets.game.hero;
using Assets.S.play.stage.actor.projectile;

namespace Assets.S.play.stage.actor.unit.hero;

/// <summary>A spell in battle. The saved spell keeps charges and time; this one does what the spell does.</summary>
public abstract class HeroSpell(HeroSpellCaster caster, Spell model) : OwnedObj<HeroSpellCaster>(caster)
{
    /// <summary>A projectile of the spell has hurt a unit: projectile, unit, place and damage.</summary>
    public event Action<HeroSpellPjtLogic, UnitObj, Vector3, BigInt>? onSpellProjectile;

    public Spell model { get; } = model;

    /// <summary>Its time runs, as of the last step.</summary>
    public bool isActive { get; private set; }

    public bool isLocked => model.isLocked;

    public float activeRatio => model.activeRatio;

    public virtual bool castable => liveOwner.allowsCasting && model.canCast && PlayBhv.StageBhv.Director.isInBattleState && !isActive;

    /// <summary>The spell would be cast by itself now.</summary>
    public virtual bool canAutoCast => castable && model.isBuffRunning && hero.isRunningAlive;

    protected HeroLogic hero => liveOwner.liveOwner;

    /// <summary>Colour of the magic that leaves the hero.</summary>
    protected virtual Color tint => Color.White;

    protected virtual bool showsCastEffect => true;

    /// <summary>For the quick slots. False when the spell can't be cast now or nothing came of it.</summary>
    public bool tryCast() => castable && preCast() && cast();

    /// <summary>Ends its time.</summary>
    public void stop()
    {
        model.stopActive();
        refreshActive();
    }

    public void update(float dt)
    {
        onUpdate(dt);
        refreshActive();
    }

    /// <summary>Listens to others; all spells exist.</summary>
    public virtual void attach() { }

    public virtual void detach() { }

    /// <summary>False for a spell that has to wait for the player's answer.</summary>
    protected virtual bool preCast() => true;

    protected abstract bool performCast(ref int activeMs);

    protected virtual void onUpdate(float dt) { }

    /// <summary>Its time begins; also when the stage opens in the middle of it.</summary>
    protected virtual void onActivated() { }

    protected virtual void onDeactivated() { }

    /// <summary>The hero begins to fight, or stops.</summary>
    protected internal virtual void onBattleChanged() { }

    internal void reportHit(HeroSpellPjtLogic projectile, UnitObj target, Vector3 position, BigInt damage) =>
        onSpellProjectile?.Invoke(projectile, target, position, damage);

    protected bool cast()
    {
        if (!castable || !model.cast(performCast)) return false;
        if (showsCastEffect)
        {
            hero.animator.playFire();
            hero.showCast(tint);
        }
        refreshActive();
        return true;
    }

    void refreshActive()
    {
        if (model.isActive == isActive) return;
        isActive = !isActive;
        if (isActive) onActivated();
        else onDeactivated();
    }
}

/// <summary>A spell that sends a projectile straight ahead.</summary>
public abstract class ProjectileHeroSpell : HeroSpell
{
    protected const int LaunchHeight = 60;

    const int reserved = 4;
    const float ahead = 50;

    readonly ActorPool<HeroSpellPjtLogic> projectiles = new();

    protected ProjectileHeroSpell(HeroSpellCaster caster, DamageSpell model) : base(caster, model)
    {
        projectiles.setOnCreated(made =>
        {
            if (!made.init(this))
            {
                made.toDestroy();
                return;
            }
            made.collisionShape(CollisionShape.line, true);
            made.collisionShape(CollisionShape.square, true);
        });
        projectiles.preallocate(reserved);
    }

    public new DamageSpell model => (DamageSpell)base.model;

    protected override void onUpdate(float dt) => projectiles.update(dt);

    protected internal override void onBattleChanged() => projectiles.sendAllToWait();

    protected bool launch(int height, float seconds)
    {
        var facing = hero.liveBhv.isLookLeft ? -1 : 1;
        if (projectiles.takeWaiting(true) is not { isWait: true } taken) return false;
        taken.flight.setMaxFlightTime(seconds);
        return taken.launch(new(hero.x + ahead * facing, height, hero.lane), new(facing, 0, 0));
    }
}
