using Assets.data.table;
using Assets.game.stage;
using Assets.S.play.stage.modes.dungeon;
using Assets.S.play.stage.modes.dungeon.gold;
using Assets.S.play.stage.modes.dungeon.soul;
using Assets.S.play.stage.modes.dungeon.tower;
using Assets.S.play.stage.modes.farming;
using Assets.S.play.stage.modes.progress;
using Assets.S.play.stage.modes.reincarnation;
using Assets.S.play.stage.modes.town_defense;

namespace Assets.S.play.stage.modes;

/// <summary>Owns the ways of playing the stage, of which one runs at a time, and changes between them.</summary>
public sealed class Director
{
    const int badDungeon = 1939600782;

    readonly List<DungeonMode> dungeonModes = [];
    StageMode? pending;

    internal Director(StageBhv stage)
    {
        this.stage = stage;
        modes.Add(progressMode = new(this));
        modes.Add(farmingMode = new(this));
        modes.Add(townDefenseMode = new(this));
        modes.Add(reincarnationMode = new(this));
        foreach (var row in GameTableRegistry.Inst.d111.rows) addDungeon(row.id);
    }

    public StageBhv stage { get; }

    internal List<StageMode> modes { get; } = [];

    public StageMode? current { get; private set; }

    public ProgressMode progressMode { get; }

    public FarmingMode farmingMode { get; }

    public TownDefenseMode townDefenseMode { get; }

    public ReincarnationMode reincarnationMode { get; }

    public bool isProgressMode => current == progressMode;

    public bool isFarmingMode => current == farmingMode;

    public bool isTownDefenseMode => current == townDefenseMode;

    public bool isDungeonMode => current is DungeonMode;

    /// <summary>Normal stages are played, from which all other modes begin.</summary>
    public bool isOnNormalStage => isProgressMode || isFarmingMode;

    /// <summary>Farming begins as soon as the running mode has ended.</summary>
    public bool isFarmingPending => pending == farmingMode;

    /// <summary>A new life begins as soon as the running mode has ended.</summary>
    public bool isLifeEnding => pending == reincarnationMode;

    /// <summary>Dungeons that could begin now.</summary>
    public int readyDungeonCount
    {
        get
        {
            var count = 0;
            foreach (var mode in dungeonModes)
                if (mode.isReady) count++;
            return count;
        }
    }

    /// <summary>The field is full of monsters, so that hits may spread.</summary>
    public bool currentHasTimedSpawnPart => current is { hasTimedSpawnPart: true };

    public bool areaHitsAllowed => current is not { hasTimedSpawnPart: false };

    public bool noAreaHits => !currentHasTimedSpawnPart;

    public bool currentPaysSoulDrops => current is { paysSoulDrops: true };

    public bool isInBattleState => current is { isInBattleState: true };

    /// <summary>Puts all modes in order and starts the first.</summary>
    public int begin()
    {
        if (current != null) return ModeCode.AlreadyBegun;
        foreach (var mode in modes) mode.toWait();
        return change(progressMode, false);
    }

    /// <summary>
    /// Ends the running mode and starts this one as soon as that has gone to rest. Without force it is refused when
    /// the mode runs already or can't start.
    /// </summary>
    public int change(StageMode mode, bool force)
    {
        if (!force)
        {
            if (mode == current) return ModeCode.NotWaiting;
            if (mode.canStart is not ResultCode.Success and var code) return code;
        }
        if (current is { isRunning: true }) current.toFinish();
        pending = mode;
        applyPending();
        return ResultCode.Success;
    }

    public int startProgressMode() => change(progressMode, false);

    /// <summary>Farms the monsters of a stage that was cleared before.</summary>
    public int startFarmingMode(long level)
    {
        farmingMode.requestedLevel = level;
        return change(farmingMode, false);
    }

    public int startTownDefenseMode() => change(townDefenseMode, false);

    public int startReincarnationMode() => change(reincarnationMode, false);

    /// <summary>Enters a dungeon with these companions, so many times in a row.</summary>
    public int startDungeon(int dungeonId, IReadOnlyList<int>? companionIds, int repeatCount)
    {
        if (findDungeonMode(dungeonId) is not { } mode) return ModeCode.NoDungeon;
        mode.resetEntry().setCompanions(companionIds).setRepeatCount(repeatCount);
        var code = change(mode, false);
        if (code != ResultCode.Success) mode.resetEntry();
        return code;
    }

    public int restartCurrent() => change(current!, true);

    public StageMode? findMode(int id) => modes.find(id, static (mode, id) => mode.id == id);

    public DungeonMode? findDungeonMode(int id) => dungeonModes.find(id, static (mode, id) => mode.id == id);

    public void update(float dt)
    {
        current?.update(dt);
        applyPending();
    }

    public void updateFrame()
    {
        current?.updateFrame();
        applyPending();
    }

    public void onPause() => current?.onPause();

    public void onResume() => current?.onResume();

    public void onLeaving() => current?.onLeaving();

    void addDungeon(int id)
    {
        if (findMode(id) != null)
        {
            Log.error(badDungeon, false, 0, id);
            return;
        }
        DungeonMode? mode = id switch
        {
            RouletteDungeonSection.Id => new GoldDungeonMode(this),
            BasementDungeonSection.Id => new SoulDungeonMode(this),
            StagedDungeonSection.Id => new StageDungeonMode(this),
            _ => null,
        };
        if (mode == null)
        {
            Log.error(badDungeon, false, 1, id);
            return;
        }
        modes.Add(mode);
        dungeonModes.Add(mode);
    }

    void applyPending()
    {
        if (pending == null || current is { isWaiting: false }) return;
        (current, pending) = (pending, null);
        current.toRun();
    }
}
