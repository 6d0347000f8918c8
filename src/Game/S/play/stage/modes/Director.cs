using Assets.S.play.stage.modes.farming;
using Assets.S.play.stage.modes.progress;

namespace Assets.S.play.stage.modes;

/// <summary>Owns the ways of playing the stage, of which one runs at a time, and changes between them.</summary>
public sealed class Director
{
    readonly List<StageMode> modes = [];
    StageMode? pending;

    internal Director(StageBhv stage)
    {
        this.stage = stage;
        modes.Add(progressMode = new(this));
        farmingMode = new(this);
    }

    public StageBhv stage { get; }

    public StageMode? current { get; private set; }

    public ProgressMode progressMode { get; }

    public FarmingMode farmingMode { get; }

    public bool isProgressMode => current == progressMode;

    /// <summary>Farming begins as soon as the running mode has ended.</summary>
    public bool isFarmingPending => pending == farmingMode;

    public bool isTownDefenseMode => current is { id: ModeId.TownDefense };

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

    public int startFarmingMode(long level) => change(farmingMode, false);

    public int restartCurrent() => change(current!, true);

    public StageMode? findMode(int id) => modes.Find(mode => mode.id == id);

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

    void applyPending()
    {
        if (pending == null || current is { isWaiting: false }) return;
        (current, pending) = (pending, null);
        current.toRun();
    }
}
