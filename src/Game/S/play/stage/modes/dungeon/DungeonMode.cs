using Assets.game.stage;
using Assets.game.tables;
using Assets.game.user;

namespace Assets.S.play.stage.modes.dungeon;

/// <summary>
/// Floor after floor of a dungeon, until the hero falls or the player leaves. Each run takes a ticket first; afterwards
/// the dungeon begins again as often as the player wished.
/// </summary>
public abstract class DungeonMode : StageMode
{
    const int awayTooLong = 2132930907;
    const long longestAway = 15 * TimeSpan.TicksPerMinute;

    readonly MaskedLong floor = new(1);
    DungeonSection? saved;
    DungeonRankJob? rankJob;

    protected DungeonMode(int id, Director director) : base(id, director)
    {
        entry = new(this);
        addState<DungeonEntryState>(DungeonEntryState.Id);
    }

    /// <summary>Whom and what the player has chosen for the run.</summary>
    public DungeonEntry entry { get; }

    /// <summary>Tickets and floors that the player has.</summary>
    public DungeonSection dungeonObj => saved ??= UserDataHolder.user.stage.dungeonList.dungeonById(id)!;

    public long currentFloor => floor.get();

    public long monsterLevel => dungeonObj.levelComponent.getFloorLevel(currentFloor);

    /// <summary>Background and monsters; none while the mode rests.</summary>
    public MonsterGroupRowHandle? stageDef { get; private set; }

    /// <summary>Squads on a floor, or its rounds.</summary>
    public int stageWaves => dungeonObj.info.boundRow.levelStep;

    public override int canStart => base.canStart is not ResultCode.Success and var code ? code
        : liveOwner.isOnNormalStage ? dungeonObj.entryCheck
        : ModeCode.OtherModeRuns;

    public override bool paysSoulDrops => dungeonObj.info.boundRow.rewardsSoul;

    /// <summary>Forgets what was chosen for the last run.</summary>
    public DungeonEntry resetEntry() => entry.reset();

    public void toggleAutoCamera() => dungeonObj.levelComponent.autoCamera = !dungeonObj.levelComponent.autoCamera;

    /// <summary>All its monsters are beaten, and the hero walks on. It counts when he has come out on the next one.</summary>
    internal bool isFloorWon { get; set; }

    /// <summary>The floor is won; the next one follows.</summary>
    public void clearFloor(long cleared)
    {
        isFloorWon = false;
        dungeonObj.onLevelCleared(cleared);
        if (cleared == currentFloor) floor.set(cleared + 1);
    }

    /// <summary>The answer to the wish to enter.</summary>
    public void onEntryResult(int code)
    {
        if (code == ResultCode.Success)
        {
            UserDataHolder.user.isOnRun = true;
            dungeonObj.notifyEntered();
            stateMch.change(ModeStateId.Ready);
            return;
        }
        screen?.refuse(code);
        liveOwner.startProgressMode();
        stateMch.stop();
    }

    /// <summary>The next of several runs, or the road again.</summary>
    public override void returnToProgressMode()
    {
        if (isRunning && entry.nextRepetition()) liveOwner.restartCurrent();
        else base.returnToProgressMode();
    }

    /// <summary>Who ends the game on the way to the next floor has won this one all the same.</summary>
    public override void onLeaving()
    {
        base.onLeaving();
        if (isFloorWon) clearFloor(currentFloor);
    }

    /// <summary>A player who was away too long finds the hero on the road again.</summary>
    public override void onResume()
    {
        base.onResume();
        if (!isRunning || unaccountedTicks < longestAway) return;
        Log.desc(awayTooLong, false, ms(longestAway), ms(unaccountedTicks), ms(wallClockLagTicks), ms(pausedTicks), ms(runTicks),
            ms(wallClockSinceRunStart), ms(runStartTicks), ms(runStartTicks + wallClockSinceRunStart));
        liveOwner.startProgressMode();
    }

    /// <summary>A run begins; the monsters of <see cref="stageDef"/> can be listed.</summary>
    protected abstract void onPlaceChosen(MonsterGroupRowHandle place);

    /// <summary>Forgets what a run has gathered.</summary>
    protected virtual void onRunReset() { }

    protected override void onBeginWait()
    {
        base.onBeginWait();
        resetFloor();
    }

    protected override void onBeginRun()
    {
        base.onBeginRun();
        resetFloor();
        floor.set(Math.Max(currentFloor, dungeonObj.levelComponent.getSelectedFloor()));
        onPlaceChosen(stageDef = new(id));
        stateMch.change(DungeonEntryState.Id);
    }

    protected override void onEndFinish()
    {
        base.onEndFinish();
        UserDataHolder.user.isOnRun = false;
        PlayBhv.StageBhv.CompanionCtrl.clearFlags(CompanionPlace.dungeonPlaced);
        startRankJob();
    }

    static long ms(long ticks) => ticks / TimeSpan.TicksPerMillisecond;

    void resetFloor()
    {
        floor.set(dungeonObj.levelComponent.getFirstFloor());
        stageDef?.release();
        stageDef = null;
        onRunReset();
    }

    void startRankJob()
    {
        if (rankJob is { isStarted: true } || !dungeonObj.hasLeaderboard) return;
        rankJob = new(id);
        PlayBhv.Current.startWork(rankJob);
    }
}
