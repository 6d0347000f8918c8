namespace Assets.S.play.stage.actor.unit.monster.defense;

// Walkers with a gait of their own.

/// <summary>Runs to and fro, and gains ground all the same. Near its goal it only runs on.</summary>
public sealed class ZigzagWalkerAi : DefenseMonsterAi
{
    const float forwardSeconds = 0.8f, backSeconds = 0.3f, goal = 100;

    bool isBack;
    float timer;

    public override float moveSpeed => base.moveSpeed * 2.2f;

    public override void onBuild()
    {
        base.onBuild();
        monster.startMove<LinearMover>().setRunStateOnly(false);
    }

    public override void onRunEnter()
    {
        base.onRunEnter();
        monster.moves.mainMover!.startMoving();
        turn(back: false);
    }

    public override void updateRun(float dt, float stateTime)
    {
        base.updateRun(dt, stateTime);
        if (monster.moves.mainMover!.speed <= 0) return;
        timer += dt;
        if (monster.battlefieldX <= goal)
        {
            if (isBack) turn(back: false);
        }
        else if (timer >= (isBack ? backSeconds : forwardSeconds)) turn(!isBack);
    }

    void turn(bool back)
    {
        (isBack, timer) = (back, 0);
        monster.moves.mainMoverAs<LinearMover>()!.moveBySign(back ? 1 : -1);
        if (back) monster.liveBhv.lookRight();
        else monster.liveBhv.lookLeft();
    }
}

/// <summary>A walker that becomes faster, in steps and motions, up to three times.</summary>
public abstract class HasteningWalkerAi : WalkerMonsterAi
{
    /// <summary>In millionths, like all its factors.</summary>
    protected const int Usual = 1_000_000;

    const int fastest = 3 * Usual;

    int speedKey;
    int aniKey;

    /// <summary>Whoever is used again without being built anew goes on from it.</summary>
    protected int speedFactor { get; private set; } = Usual;

    public override void onRunEnter()
    {
        base.onRunEnter();
        apply(1);
    }

    public override void onRunExit()
    {
        base.onRunExit();
        monster.speed.speedFactors.remove(ref speedKey);
        monster.aniSpeed.spriteAnimFactors.remove(ref aniKey);
    }

    protected void setFactor(int factor)
    {
        factor = Math.Clamp(factor, Usual, fastest);
        if (factor == speedFactor) return;
        speedFactor = factor;
        apply(factor * 0.000001f);
    }

    void apply(float factor)
    {
        monster.speed.speedFactors.addOrSet(ref speedKey, factor);
        monster.aniSpeed.spriteAnimFactors.addOrSet(ref aniKey, factor);
    }
}

/// <summary>Starts slowly and runs ever faster until something stops it.</summary>
public sealed class AcceleratingWalkerAi : HasteningWalkerAi
{
    const float gainPerSecond = 400_000;

    public override float moveSpeed => base.moveSpeed * 0.75f;

    public override void onRunEnter()
    {
        base.onRunEnter();
        monster.stun.changed += resetOnStop;
        monster.freeze.changed += resetOnStop;
    }

    public override void onRunExit()
    {
        monster.stun.changed -= resetOnStop;
        monster.freeze.changed -= resetOnStop;
        base.onRunExit();
    }

    public override void updateRun(float dt, float stateTime)
    {
        base.updateRun(dt, stateTime);
        if (!isStopped) setFactor(speedFactor + (int)(dt * gainPerSecond));
    }

    bool isStopped => monster.stun.active || monster.freeze.isFrozen;

    void resetOnStop()
    {
        if (isStopped) setFactor(Usual);
    }
}

/// <summary>The more it is hurt, the redder and faster it gets.</summary>
public sealed class EnragingWalkerAi : HasteningWalkerAi
{
    const int colorPriority = 450;

    static readonly Color rage = new(1, 0.25f, 0.25f);

    int colorHandle;

    public override void onRunEnter()
    {
        base.onRunEnter();
        colorHandle = monster.liveBhv.LayeredColor.add(colorPriority, Color.White);
    }

    public override void updateRun(float dt, float stateTime)
    {
        base.updateRun(dt, stateTime);
        var health = monster.hitPoints.ratio();
        monster.liveBhv.LayeredColor.set(colorPriority, colorHandle, Color.lerp(rage, Color.White, health));
        setFactor((int)((1 - health) * 2 * Usual) + Usual);
    }

    public override void onRunExit()
    {
        monster.Bhv?.LayeredColor.remove(colorPriority, colorHandle);
        colorHandle = 0;
        base.onRunExit();
    }
}

/// <summary>Fast, but every hit throws it back.</summary>
public sealed class RecoilWalkerAi : WalkerMonsterAi
{
    public override float moveSpeed => base.moveSpeed * 2;

    public override void onDamaged(BigInt amount, DamageInfo info)
    {
        base.onDamaged(amount, info);
        if (!info.effectDamage) monster.knockback(100, 2);
    }
}

/// <summary>Leaves its shell on the field, as a wall for those who come after it.</summary>
public sealed class BarrierLeaverAi : WalkerMonsterAi
{
    const int shell = 10002;

    public override void onBuild()
    {
        base.onBuild();
        monster.finishTimes.setDeadFinish(0.2f).setDeadFade(0);
    }

    public override void onFinishExit()
    {
        base.onFinishExit();
        if (!monster.isDead || PlayBhv.StageBhv.EnemyBarrierPool.takeEmpty(createIfNone: false) is not { } barrier) return;
        if (!barrier.init(shell, monster.shieldGauge.getMax())) return;
        barrier.collisionShape(CollisionShape.line, true);
        barrier.toRun();
        barrier.setPosition(monster.position);
    }
}
