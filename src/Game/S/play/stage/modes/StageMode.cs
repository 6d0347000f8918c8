using Assets.data.ads;
using Assets.game.tables;
using Assets.Lib.statemch;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes;

/// <summary>A way of playing the stage: the phases it passes through, and the parts that bring its monsters.</summary>
public abstract class StageMode(int id, Director director) : RunCycle<Director>(director)
{
    readonly List<ModePart> parts = [];
    int battlefieldHandle;
    long runStart;
    long pauseStart;
    bool pauseCounted;

    public int id { get; } = id;

    /// <summary>None where nobody looks.</summary>
    public IModeScreen? screen { get; set; }

    /// <summary>The phases.</summary>
    protected StateMachine stateMch => field ??= newMachine();

    /// <summary>1, or the reason against it.</summary>
    public virtual int canStart => isWaiting ? ResultCode.Success : ModeCode.NotWaiting;

    public bool isReady => canStart == ResultCode.Success;

    public virtual bool isInBattleState => stateMch.isCurrent(ModeStateId.Battle);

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

    /// <summary>One step in the scene's time.</summary>
    public void update(float dt)
    {
        if (isRunning) runTicks += (long)(dt * TimeSpan.TicksPerSecond);
        else if (!isFinished) return;
        for (var i = 0; i < parts.Count; i++) parts[i].update(dt);
        stateMch.fixedUpdate(dt);
        if (isFinished) onFinishUpdate();
        onUpdate(dt);
    }

    public void updateFrame()
    {
        if (!isRunning && !isFinished) return;
        stateMch.update();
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
        screen?.showTarget(monster, alsoBottom);
        return true;
    }

    public virtual void refreshUI() => screen?.refresh();

    public virtual void returnToProgressMode() => liveOwner.startProgressMode();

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

    /// <summary>The player ends the game in the middle of it.</summary>
    public virtual void onLeaving() { }

    protected override void enterWait()
    {
        pauseCounted = false;
        pauseStart = 0;
        releaseBattlefield();
        foreach (var part in parts) part.toWait();
        StageReset.resetAll();
        base.enterWait();
    }

    protected override void enterRun()
    {
        pausedTicks = runTicks = 0;
        runStart = now;
        StageReset.resetAll();
        screen?.begin();
        base.enterRun();
        StageReset.releaseMemory();
        refreshUI();
    }

    /// <summary>The present phase is seen to its end before another mode begins.</summary>
    protected virtual bool isFarewell => stateMch.isCurrent(ModeStateId.Defeat);

    /// <summary>In each step while another mode waits for this one to come to rest.</summary>
    protected virtual void onFinishUpdate()
    {
        if (!isFarewell && !stateMch.isCurrent(ModeStateId.Closing)) leave();
        if (stateMch.isIdle()) toWait();
    }

    /// <summary>Nobody sees the next stage being built. A new life brings a curtain of its own.</summary>
    void leave()
    {
        if (stateMch.isIdle() || !PlayBhv.StageBhv.Screen.isOpen || liveOwner.isLifeEnding) stateMch.stop();
        else stateMch.change(ModeStateId.Closing);
    }

    protected virtual void onUpdate(float dt) { }

    protected virtual void onFrame() { }

    StateMachine newMachine()
    {
        var machine = new StateMachine(this);
        machine.addState<ClosingState>(ModeStateId.Closing);
        return machine;
    }

    protected void addState<T>(int stateId) where T : State, new() => stateMch.addState<T>(stateId);

    protected T addPart<T>() where T : ModePart, new()
    {
        var part = new T();
        part.setOwner(this);
        hasTimedSpawnPart |= part is TimedSpawnPart;
        parts.Add(part);
        return part;
    }
}

/// <summary>A mode with one part.</summary>
public abstract class SinglePartMode<T> : StageMode where T : ModePart, new()
{
    protected SinglePartMode(int id, Director director) : base(id, director) => mainPart = addPart<T>();

    public T mainPart { get; }
}

/// <summary>A mode on the road: one part brings monster after monster of a place, and the panels show the last.</summary>
public abstract class SingleWaveMode<T>(int id, Director director) : SinglePartMode<T>(id, director) where T : ModePart, new()
{
    /// <summary>The groups of normal stages, in the order in which they are first seen.</summary>
    protected static ReadOnlySpan<int> Places => [1, 5, 2, 3, 4];

    MonsterGroupRowHandle? stageDef;

    /// <summary>How often the hero has come through all places.</summary>
    public virtual int journey => 0;

    /// <summary>Names the background.</summary>
    public string placeName => stageDef!.boundRow.name;

    /// <summary>The group of monsters that is fought.</summary>
    protected int? placeId => stageDef?.row?.id;

    public override void refreshUI()
    {
        base.refreshUI();
        if (mainPart.isRunning) showTargetMonster(mainPart.lastMonster, true);
    }

    protected void goToPlace(int id)
    {
        if (id == placeId) return;
        stageDef = new(id);
        stageDef.buildFirstList();
        mainPart.spawnTable.beginFill().addStageMonsters(stageDef.firstList ?? []).endFill();
    }

    protected override void onBeginWait()
    {
        base.onBeginWait();
        mainPart.spawnTable.clear();
        stageDef = null;
    }
}
