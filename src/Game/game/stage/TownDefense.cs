using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.stage;

public sealed class TownDefenseData : Data
{
    public TownDefenseData()
    {
        runCount = declareInt(102);
        flags = declareInt(100001);
    }

    public Saved<int> runCount { get; }
    public Saved<int> flags { get; }
}

/// <summary>Battles for the town. Each victory raises the town's influence, and with it the monsters of the next.</summary>
public sealed class TownDefense : GameSection
{
    const int firstStage = 5;
    const int monsterLevelsPerInfluence = 5;
    const int autoCameraFlag = 1;

    readonly TownDefenseData record;
    readonly UnlockCondition unlockCondition;

    public TownDefense()
    {
        record = createData<TownDefenseData>();
        unlockCondition = new UnlockCondition(this).requireStage(firstStage);
    }

    public bool isLocked => unlockCondition.isLocked;

    /// <summary>The camera follows the battle by itself.</summary>
    public bool autoCamera
    {
        get => BitFlags.hasAll(record.flags.value, autoCameraFlag);
        set => record.flags.value = BitFlags.with(record.flags.value, autoCameraFlag, value);
    }

    public UnlockCondition getUnlockCondition() => unlockCondition;

    /// <summary>1 when the player may defend the town.</summary>
    public int checkEnter() => isLocked ? RefusalCode.Locked : ResultCode.Success;

    public long getTownLevel() => root.town.influence;

    public long getMonsterLevel() => monsterLevelsPerInfluence * getTownLevel();

    public int getRunCount() => record.runCount.value;

    public void countRun() => record.runCount.value = RateMath.addCapped(record.runCount.value, 1);

    /// <summary>Takes the victory on a stage; false when the town has another level by now.</summary>
    public bool tryWin(long stage)
    {
        if (stage != getTownLevel() || !root.town.raiseInfluence(1)) return false;
        root.statistics.add(PlayCount.townDefenseVictories);
        return true;
    }

    protected override void onBuild()
    {
        base.onBuild();
        autoCamera = true;
    }
}
