using Assets.data.ads;
using Assets.Lib.statemch;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes;

public enum StageModeStatus
{
    none,
    /// <summary>At rest, ready to run.</summary>
    wait,
    run,
    /// <summary>Another mode was asked for; this one comes to its end.</summary>
    finish,
}

/// <summary>A way of playing the stage: the phases it passes through, and the parts that bring its monsters.</summary>
public abstract class StageMode(int id, Director director) : OwnedObj<Director>(director)
{
    readonly List<ModePart> parts = [];
    int battlefieldHandle;
    long runStart;
    long pauseStart;
    bool pauseCounted;

    public int id { get; } = id;

    public StageModeStatus status { get; private set; }

    /// <summary>None until the mode has a state.</summary>
    protected StateMachine? stateMch { get; private set; }

    /// <summary>1, or the reason against it.</summary>
    public virtual int canStart => isWaiting ? ResultCode.Success : ModeCode.NotWaiting;

    public bool isReady => canStart == ResultCode.Success;

    public bool isWaiting => status == StageModeStatus.wait;

    public bool isRunning => status == StageModeStatus.run;

    public bool isFinished => status == StageModeStatus.finish;

    public virtual bool isInBattleState => stateMch?.isCurrent(ModeStateId.Battle) ?? false;

    public virtual bool hasTimedSpawnPart { get; private set; }

    /// <summary>Monsters with souls leave them here.</summary>
    public virtual bool paysSoulDrops => false;

    /// <summary>When the run began, on the clock that no setting moves.</summary>
    public long runStartTicks => runStart;

    public long wallClockSinceRunStart => now - runStart;

    /// <summary>Time played in this run.</summary>
    protected long runTicks { get; private set; }

    /// <summary>Time of this run in which adverts were shown.</summary>
    protected long pausedTicks { get; private set; }

    /// <summary>Time since the run began in which the game stood still.</summary>
    public long wallClockLagTicks => runStart <= 0 ? 0 : wallClockSinceRunStart - runTicks;

    /// <summary>The same without pauses for adverts: how long the player was away.</summary>
    public long unaccountedTicks => Math.Max(0, wallClockLagTicks - pausedTicks);

    protected static HeroLogic heroObj => PlayBhv.StageBhv.HeroObj;

    static long now => World.Current.Clock.Steady() + 1;    // 0 stands for never

    // Each answers whether the status has changed.

    public bool toWait() => changeStatus(StageModeStatus.wait);

    public bool toRun() => changeStatus(StageModeStatus.run);

    public bool toFinish() => changeStatus(StageModeStatus.finish);

    /// <summary>One step in the scene's time.</summary>
    public void update(float dt)
    {
        if (isRunning) runTicks += (long)(dt * TimeSpan.TicksPerSecond);
        else if (!isFinished) return;
        for (var i = 0; i < parts.Count; i++) parts[i].update(dt);
        stateMch?.fixedUpdate(dt);
        onUpdate(dt);
    }

    public void updateFrame()
    {
        if (!isRunning && !isFinished) return;
        stateMch?.update();
        onFrame();
        refreshUI();
    }

    public void setBattlefield(float left, float right) => battlefieldHandle = PlayBhv.StageBhv.BF.set(left, right);

    public void setBattlefieldAroundCamera(float leftOffset, float rightOffset) =>
        battlefieldHandle = PlayBhv.StageBhv.BF.setAroundCamera(leftOffset, rightOffset);

    public void releaseBattlefield()
    {
        if (battlefieldHandle < 1) return;
        PlayBhv.StageBhv.BF.release(battlefieldHandle);
        battlefieldHandle = 0;
    }

    /// <summary>False, and the panels stay, while the monster enters or is beaten.</summary>
    public bool showTargetMonster(MonsterObj? monster, bool alsoBottom)
    {
        if (monster != null && (monster.isDead || !monster.isRunning || monster.targetMark.marked)) return false;
        PlayBhv.UIBhv?.updateTargetMonster(monster, alsoBottom);
        return true;
    }

    public virtual void refreshUI() { }

    public virtual void returnToProgressMode() => owner!.startProgressMode();

    /// <summary>Only pauses that begin while an advert shows are excused.</summary>
    public virtual void onPause()
    {
        if (!isRunning) return;
        pauseStart = now;
        pauseCounted = RewardAdsCtrl.status == AdsStatus.showing;
    }

    public virtual void onResume()
    {
        if (isRunning && pauseStart > 0 && pauseCounted) pausedTicks += now - pauseStart;
        pauseCounted = false;
        pauseStart = 0;
    }

    protected virtual void onBeginWait() { }
    protected virtual void onEndWait() { }
    protected virtual void onBeginRun() { }
    protected virtual void onEndRun() { }
    protected virtual void onBeginFinish() { }
    protected virtual void onEndFinish() { }

    protected virtual void onUpdate(float dt) { }

    protected virtual void onFrame() { }

    protected void addState<T>(int stateId) where T : State, new() => (stateMch ??= new(this)).addState<T>(stateId);

    protected T addPart<T>() where T : ModePart, new()
    {
        var part = new T();
        part.setOwner(this);
        hasTimedSpawnPart |= part is TimedSpawnPart;
        parts.Add(part);
        return part;
    }

    bool changeStatus(StageModeStatus to)
    {
        switch (status, to)
        {
            case (StageModeStatus.none, _):
                break;
            case (StageModeStatus.wait, StageModeStatus.run):
                onEndWait();
                break;
            case (StageModeStatus.run, StageModeStatus.wait or StageModeStatus.finish):
                onEndRun();
                break;
            case (StageModeStatus.finish, StageModeStatus.wait):
                onEndFinish();
                break;
            default:
                return false;
        }
        status = to;
        if (to == StageModeStatus.wait) beginWait();
        else if (to == StageModeStatus.run) beginRun();
        else onBeginFinish();
        return true;
    }

    void beginWait()
    {
        pauseCounted = false;
        pauseStart = 0;
        releaseBattlefield();
        foreach (var part in parts) part.toWait();
        StageReset.resetAll();
        onBeginWait();
    }

    void beginRun()
    {
        pausedTicks = runTicks = 0;
        runStart = now;
        StageReset.resetAll();
        onBeginRun();
        refreshUI();
    }
}

/// <summary>A mode with one part that brings one monster after another; the panels show the last.</summary>
public abstract class SingleWaveMode<T> : StageMode where T : ModePart, new()
{
    protected SingleWaveMode(int id, Director director) : base(id, director) => mainPart = addPart<T>();

    public T mainPart { get; }

    public override void refreshUI()
    {
        base.refreshUI();
        if (mainPart.isRunning) showTargetMonster(mainPart.lastMonster, true);
    }
}

/// <summary>A mode with one part.</summary>
public abstract class SinglePartMode<T> : StageMode where T : ModePart, new()
{
    protected SinglePartMode(int id, Director director) : base(id, director) => mainPart = addPart<T>();

    public T mainPart { get; }
}
