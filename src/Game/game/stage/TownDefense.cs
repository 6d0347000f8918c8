using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.stage;

public sealed class TownDefenseData : Framework.user.Data
{
    public TownDefenseData()
    {
        declareInt(102, 0);
        declareInt(100001, 0);
    }

    public int runCount { get => getInt(102); set => setInt(102, value); }

    public int flags { get => getInt(100001); set => setInt(100001, value); }

    public override void reset() => runCount = flags = 0;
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
        get => BitFlags.hasAll(record.flags, autoCameraFlag);
        set => record.flags = BitFlags.with(record.flags, autoCameraFlag, value);
    }

    public UnlockCondition getUnlockCondition() => unlockCondition;

    /// <summary>1 when the player may defend the town.</summary>
    public int checkEnter() => isLocked ? RefusalCode.Locked : ResultCode.Success;

    public long getTownLevel() => root.town.influence;

    public long getMonsterLevel() => monsterLevelsPerInfluence * getTownLevel();

    public int getRunCount() => record.runCount;

    public void countRun() => record.runCount = RateMath.addCapped(record.runCount, 1);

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
