using Assets.game.user;
using Assets.Lib.time;

namespace Assets.game.stage;

public sealed class StageProgressRecord : Data
{
    public StageProgressRecord()
    {
        clearedStage = declareLong(1);
        bestStage = declareLong(2);
        lastSeen = declareTimeRecorder(101);
        pendingOfflineGold = declareBigInt(102);
        stageRoll = declareInt(10001);
    }

    public Saved<long> clearedStage { get; }
    public Saved<long> bestStage { get; }

    /// <summary>When the game was last seen running.</summary>
    public TimeRecorder lastSeen { get; }

    public Saved<BigInt> pendingOfflineGold { get; }
    public Saved<int> stageRoll { get; }
}

/// <summary>How far the player got in the numbered stages, in this life and ever.</summary>
public sealed class StageProgressSection : GameSection
{
    /// <summary>A new life can begin this many stages below the best.</summary>
    const long jumpDistance = 498;
    const long firstJumpStage = 500;

    readonly StageProgressRecord record;
    readonly LastSeen lastSeen;
    readonly Ticker lastSeenTimer = new(180);
    readonly RandomSource random = new((ulong)Rand.rangeLong(0, long.MaxValue));

    public StageProgressSection()
    {
        record = createData<StageProgressRecord>();
        lastSeen = new(record.lastSeen);
        offlineGold = new(this, record, lastSeen);
        lastSeenTimer.ticked += stampLastSeen;
        setWantsTick(true);
    }

    /// <summary>With the stage just cleared.</summary>
    public event Action<long>? clearedStageChanged;

    /// <summary>With the new best stage.</summary>
    public event Action<long>? bestStageChanged;

    /// <summary>The last stage cleared in this life; the one being played is the next.</summary>
    public long clearedStage => record.clearedStage.value;

    public long bestStage => record.bestStage.value;

    /// <summary>0 to 999, drawn anew for each stage.</summary>
    public int stageRoll => record.stageRoll.value;

    /// <summary>0 while unknown.</summary>
    public long lastSeenValue => lastSeen.value;

    public OfflineGold offlineGold { get; }

    public StageGroupSection stageGroup => (StageGroupSection)parent!;

    /// <summary>The furthest stage that a new life could begin with, judged by the best.</summary>
    public long stageJumpLimit => bestStage < firstJumpStage ? 1 : bestStage - jumpDistance;

    public long restartStageLimit => Math.Min(stageJumpLimit, clearedStage);

    /// <summary>A monster of the current stage carries souls. The answer stays until the stage changes.</summary>
    public bool isSpecialStageRoll => stageRoll < root.hero.statsView.stageRollChance.secondary;

    /// <summary>False, and nothing happens, for any stage but the next.</summary>
    public bool clearStage(long stage)
    {
        if (stage != clearedStage + 1) return false;
        record.clearedStage.value = stage;
        rerollStage();
        if (bestStage < stage)
        {
            record.bestStage.value = stage;
            bestStageChanged?.Invoke(stage);
        }
        clearedStageChanged?.Invoke(stage);
        root.statistics.add(PlayCount.stageAdvances);
        return true;
    }

    /// <summary>Goes back, so that play goes on with this stage or with the last that is allowed.</summary>
    public void restartAt(long stage)
    {
        record.clearedStage.value = Math.Max(0, Math.Min(stage, restartStageLimit) - 1);
        rerollStage();
    }

    public void stampLastSeen() => lastSeen.ask();

    /// <summary>The game goes to the background.</summary>
    public void pause() => stampLastSeen();

    public void resume() => offlineGold.beginOfflineComputation();

    protected override void onBuild()
    {
        base.onBuild();
        stampLastSeen();
    }

    protected override void onStart()
    {
        base.onStart();
        rerollStage();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        offlineGold.beginOfflineComputation();
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        offlineGold.finishOfflineComputation();
        lastSeen.play(dt);
        lastSeenTimer.update(dt);
    }

    protected override void onPrepareSave()
    {
        base.onPrepareSave();
        offlineGold.finishOfflineComputation();
        lastSeen.addPlayed();
    }

    void rerollStage() => record.stageRoll.value = random.next(1000);
}
