using Assets.Framework.res;
using Assets.game.tables;
using Assets.Lib.sound;

namespace Assets.S.play.stage.actor.unit.enemy_barrier;

/// <summary>A wall that a monster leaves behind. It has no life but its shield, which arrows wear down.</summary>
public sealed class EnemyBarrierObj : UnitObj
{
    /// <summary>Key in the scene's context of the number of standing barriers, an int64.</summary>
    public const string RunningCount = "stage.actor.unit.enemy_barrier.running_count";

    const int cantBuild = 216027823;

    long durability;

    public EnemyBarrierObj() => build(PlayBhv.StageBhv.EnemyBarrierPf);

    public override ActorKind Kind => ActorKind.enemy_barrier;

    public override bool IsRecyclable => true;

    /// <summary>How it looks; none while it is parked.</summary>
    public BarrierSprDefine? definition { get; private set; }

    internal static long runningCount
    {
        get => PlayBhv.Current.Context.get(RunningCount, 0L);
        set => PlayBhv.Current.Context.set(RunningCount, value);
    }

    /// <summary>Makes a parked barrier one of this kind, with so many shield points. Then it waits.</summary>
    public bool init(int barrierId, long durability)
    {
        if (durability <= 0) return fail(101);
        if (new BarrierRowHandle(barrierId).row is not { } row) return fail(102);
        if (NamedResCache<BarrierSprDefine>.get(row.name) is not { ready: true } look) return fail(103, row.name);
        (this.durability, definition) = (durability, look);
        liveBhv.build();
        return toWait();
    }

    public override void refreshStats()
    {
        base.refreshStats();
        shieldGauge.setMax(durability);
    }

    public override bool recycle()
    {
        if (!base.recycle()) return false;
        durability = 0;
        definition = null;
        return true;
    }

    /// <summary>It has no hit points to lose, so every hit is one on its shield.</summary>
    protected override void onShieldHit()
    {
        base.onShieldHit();
        liveBhv.RootAniCtrl?.play("damaged");
    }

    protected override ActorState newRunState() => new EnemyBarrierRunState();

    protected override ActorState newFinishState() => new EnemyBarrierFinishState();

    static bool fail(params object[] values)
    {
        Log.error(cantBuild, false, values);
        return false;
    }
}

public sealed class EnemyBarrierRunState : UnitRunState
{
    protected override void onBegin()
    {
        base.onBegin();
        unit.refreshStats();
        unit.shieldGauge.fill();
        unit.liveBhv.changeFirstAni(UnitAniKind.idle, useDataLoop: true, loop: true);
        PlayBhv.StageBhv.attachShieldBar(unit);
        EnemyBarrierObj.runningCount++;
    }

    protected override void onEnd()
    {
        base.onEnd();
        EnemyBarrierObj.runningCount--;
    }
}

/// <summary>A broken wall turns grey and is gone.</summary>
public sealed class EnemyBarrierFinishState : UnitFinishState
{
    const float seconds = 0.5f;

    protected override void onBegin()
    {
        base.onBegin();
        if (!unit.isDead) return;
        unit.liveBhv.GrayScale = 1;
        PlayBhv.StageBhv.showDeparture(unit);
        SoundManager.Inst.playFx(SoundId.BarrierBreaks);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) unit.toEmpty();
    }

    protected override void onEnd()
    {
        base.onEnd();
        if (unit.Bhv is { } view) (view.Transparent, view.GrayScale) = (1, 0);
    }
}
