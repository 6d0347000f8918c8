using Assets.Lib.sound;
using Assets.Lib.statemch;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.monster;
using SavedSkill = Assets.game.user.companion.CompanionSkill;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>
/// A skill in battle. Started on a target it is cast, works for a while, and is ready again as soon as it has a charge,
/// which comes back with time while the companion fights. Its numbers are those of the saved skill.
/// </summary>
public abstract class CompanionSkill : OwnedObj<CompanionSkillList>
{
    readonly SavedSkill saved;
    readonly SkillHolds holds;
    readonly IntStateMch states = new();
    ActorPool<CompanionSkillPjtLogic>? projectiles;
    long cooldownAccum;
    float castLeft, castTotal, stateTime;
    int haltHandle, poseToken;

    protected CompanionSkill(CompanionSkillList list, SavedSkill saved, SkillHolds holds) : base(list)
    {
        (this.saved, this.holds) = (saved, holds);
        states.changeState((int)CompanionSkillState.stopped);
        states.eventEntered += state => onStateEnter((CompanionSkillState)state);
        states.eventExited += state => onStateExit((CompanionSkillState)state);
    }

    public string nameKey => saved.info.boundRow.name;

    /// <summary>How far it reaches; below 1 it reaches everybody.</summary>
    public virtual int range => 0;

    /// <summary>Strength of its projectiles against shields and against other projectiles.</summary>
    public virtual int projectileStrength => 1;

    /// <summary>Counted only when the skill has charges at all.</summary>
    public int charges { get; private set; }

    public bool isCasting => isState(CompanionSkillState.casting);

    public bool isFiring => isState(CompanionSkillState.firing);

    public bool isBusy => isCasting || isFiring;

    /// <summary>0 to 1.</summary>
    public float castProgress => castTotal > 0 ? (castTotal - castLeft) / castTotal : 0;

    /// <summary>What is left of the time until the next charge, 1 to 0.</summary>
    public float cooldownRatio => cooldownTicks > 0 ? Math.Max(0, cooldownTicks - cooldownAccum) * 1000 / cooldownTicks * 0.001f : 0;

    public bool blocksCompanion => isCasting && holds.HasFlag(SkillHolds.lockCasting) || isFiring && holds.HasFlag(SkillHolds.lockFiring);

    public virtual bool canStart => liveOwner.canUseSkills && isState(CompanionSkillState.ready) && (maxCharges < 1 || charges > 0);

    /// <summary>Seconds of its work, as of its last start.</summary>
    public float fireTime { get; private set; }

    public CompanionObj companion => liveOwner.liveOwner;

    /// <summary>Whom it was started on; none when he has fallen or gone meanwhile.</summary>
    protected UnitObj? target { get; private set; }

    /// <summary>In seconds.</summary>
    protected virtual float fireDuration => saved.activeTime.secondary * 0.001f;

    protected float cooldownSeconds => saved.coolTime.secondary * 0.001f;

    /// <summary>-1 to the left, else 1.</summary>
    protected float facing => companion.liveBhv.LookDirectionScale;

    protected CompanionAnimRequests poses => companion.animCtrl.requests;

    protected SkeletonView figure => companion.liveBhv.FirstSkeletonAni!;

    int maxCharges => saved.maxCharges.secondary;

    long cooldownTicks => saved.coolTime.secondary * TimeSpan.TicksPerMillisecond;

    public bool inRange(UnitObj unit) => range < 1 || companion.distance(unit) <= range;

    public bool tryStart()
    {
        if (!canStart) return false;
        castLeft = castTotal = saved.castingTime.secondary * 0.001f;
        fireTime = fireDuration;
        if (maxCharges > 0) charges--;
        change(castTotal > 0 ? CompanionSkillState.casting : CompanionSkillState.firing);
        return true;
    }

    public bool tryStartOn(UnitObj unit)
    {
        if (!canStart || !inRange(unit) || !unit.isRunningAlive) return false;
        target = unit;
        return tryStart();
    }

    public void stop() => change(CompanionSkillState.stopped);

    public void ready() => change(CompanionSkillState.ready);

    public void finish() => change(CompanionSkillState.finished);

    public void cancel() => change(CompanionSkillState.cancelled);

    public void refillCharges()
    {
        charges = maxCharges;
        cooldownAccum = 0;
    }

    public void update(float dt)
    {
        stateTime += dt;
        projectiles?.update(dt);
        recharge((long)(dt * TimeSpan.TicksPerSecond));
        dropLostTarget();
        if (isFiring)
        {
            if (!saved.isEndless && fireTime <= stateTime) finish();
            else onUpdateFiring(dt);
        }
        else if (isCasting)
        {
            castLeft -= dt * companion.castSpeed.factors.product;
            if (castLeft <= 0)
            {
                castLeft = 0;
                change(CompanionSkillState.firing);
            }
            else onUpdateCasting();
        }
        else if (isState(CompanionSkillState.ready)) onUpdateReady();
    }

    /// <summary>The companion has left for good.</summary>
    public void release()
    {
        stop();
        projectiles?.destroyAll();
        onRelease();
    }

    /// <summary>Takes back what the skill has changed in the saved companion.</summary>
    protected internal virtual void detach() { }

    protected virtual void onStop() { }

    /// <summary>Also when something breaks the cast off.</summary>
    protected virtual void onCastEnd() { }

    protected virtual void onFireBegin() { }

    protected virtual void onFireEnd() { }

    protected virtual void onUpdateReady() { }

    protected virtual void onUpdateCasting() { }

    protected virtual void onUpdateFiring(float dt) { }

    /// <summary>Frees effects that nobody else shows.</summary>
    protected virtual void onRelease() { }

    protected void reserveProjectiles(int count)
    {
        projectiles = new();
        projectiles.setOnCreated(made => { if (!made.init(this)) made.toDestroy(); });
        projectiles.preallocate(count);
    }

    /// <summary>None when the skill has no projectiles.</summary>
    protected CompanionSkillPjtLogic? launch(Vector3 position, Vector3 direction)
    {
        const float longestFlight = 15;
        if (projectiles?.takeWaiting(true) is not { isWait: true } taken) return null;
        taken.flight.setMaxFlightTime(longestFlight);
        taken.launch(position, direction);
        return taken;
    }

    /// <summary>Hits all monsters within the range before the companion and answers how many they are.</summary>
    protected int strikeAhead(DamageInfo info, Action<MonsterObj> onHit)
    {
        var middle = companion.x + 0.5f * range * facing;
        var struck = liveOwner.Struck;
        // Who dies leaves the stage's list at once.
        struck.AddRange(PlayBhv.StageBhv.MonsterCtrl.running.items);
        var hits = 0;
        foreach (var monster in struck)
        {
            if (!monster.isRunningAlive || !monster.overlapX(middle, range)) continue;
            companion.dealDamage(monster, info);
            onHit(monster);
            hits++;
        }
        struck.Clear();
        return hits;
    }

    protected static void playFx(int sound) => SoundManager.Inst.playFx(sound);

    bool isState(CompanionSkillState state) => states.isState((int)state);

    void change(CompanionSkillState state) => states.changeState((int)state);

    void onStateEnter(CompanionSkillState state)
    {
        stateTime = 0;
        switch (state)
        {
            case CompanionSkillState.stopped:
                projectiles?.sendAllToWait();
                target = null;
                onStop();
                break;
            case CompanionSkillState.ready:
                target = null;
                castLeft = castTotal = fireTime = 0;
                break;
            case CompanionSkillState.casting:
                dropLostTarget();
                if (holds.HasFlag(SkillHolds.haltCasting)) halt();
                if (holds.HasFlag(SkillHolds.castingPose)) poseToken = poses.castingPoseTokens.hold();
                break;
            case CompanionSkillState.firing:
                dropLostTarget();
                if (holds.HasFlag(SkillHolds.haltFiring)) halt();
                onFireBegin();
                if (holds.HasFlag(SkillHolds.castPose)) poseToken = poses.castPoseTokens.hold();
                if (!saved.isEndless && fireTime == 0) finish();
                break;
            case CompanionSkillState.finished or CompanionSkillState.cancelled:
                ready();
                break;
        }
    }

    void onStateExit(CompanionSkillState state)
    {
        if (state is not (CompanionSkillState.casting or CompanionSkillState.firing)) return;
        (state == CompanionSkillState.casting ? poses.castingPoseTokens : poses.castPoseTokens).release(ref poseToken);
        companion.speed.factors.remove(ref haltHandle);
        if (state == CompanionSkillState.firing) onFireEnd();
        else onCastEnd();
    }

    void halt() => haltHandle = companion.speed.factors.add(0);

    void dropLostTarget()
    {
        if (target is { isRunningAlive: false }) target = null;
    }

    void recharge(long ticks)
    {
        if (maxCharges < 1) return;
        if (charges >= maxCharges || cooldownTicks == 0)
        {
            refillCharges();
            return;
        }
        cooldownAccum += ticks;
        if (cooldownAccum < cooldownTicks) return;
        charges = (int)Math.Min(maxCharges, charges + cooldownAccum / cooldownTicks);
        cooldownAccum = charges < maxCharges ? cooldownAccum % cooldownTicks : 0;
    }
}
