namespace Assets.game.stage;

public sealed class DungeonFloorData : Framework.user.Data
{
    public DungeonFloorData()
    {
        declareLong(1, 0);
        declareInt(2, 0);
        declareInt(11, 0);
        declareLong(101, 1);
    }

    public long highestCleared { get => getLong(1); set => setLong(1, value); }

    public int runCount { get => getInt(2); set => setInt(2, value); }

    public int flags { get => getInt(11); set => setInt(11, value); }

    public long selectedFloor { get => getLong(101); set => setLong(101, value); }

    public override void reset()
    {
        highestCleared = 0;
        runCount = flags = 0;
        selectedFloor = 1;
    }
}

/// <summary>How far the player got in a dungeon, and where the next run begins.</summary>
public sealed class DungeonFloors : DungeonComponent
{
    const int notifyFlag = 1;
    const int autoCameraFlag = 2;

    readonly DungeonFloorData record;

    public DungeonFloors() => record = createData<DungeonFloorData>();

    /// <summary>With the new floor.</summary>
    public event Action<long>? selectedFloorChanged;

    /// <summary>The player wants to hear when free entries are back.</summary>
    public bool wantsNotification
    {
        get => BitFlags.hasAll(record.flags, notifyFlag);
        set => record.flags = BitFlags.with(record.flags, notifyFlag, value);
    }

    /// <summary>The camera follows the battle by itself.</summary>
    public bool autoCamera
    {
        get => BitFlags.hasAll(record.flags, autoCameraFlag);
        set => record.flags = BitFlags.with(record.flags, autoCameraFlag, value);
    }

    public long getHighestCleared() => record.highestCleared;

    public long getSelectedFloor() => record.selectedFloor;

    /// <summary>Runs begun, whatever became of them.</summary>
    public int getRunCount() => record.runCount;

    public long getFirstFloor() => Math.Max(1, dungeon.info.row!.startLevel);

    public long getHighestSelectable() => Math.Max(getFirstFloor(), getHighestCleared() + 1);

    /// <summary>Level of the monsters on a floor.</summary>
    public long getFloorLevel(long floor) =>
        dungeon.info.row!.levelBase + Math.Max(0, dungeon.info.row.levelStep * (floor - 1));

    public long getTopFloorLevel() => getFloorLevel(getHighestSelectable());

    /// <summary>False when nothing changes or the floor can't be reached yet.</summary>
    public bool selectFloor(long floor, bool clampToHighest)
    {
        if (floor <= 0) return false;
        if (floor > getHighestSelectable())
        {
            if (!clampToHighest) return false;
            floor = getHighestSelectable();
        }
        if (floor == getSelectedFloor()) return false;
        record.selectedFloor = floor;
        selectedFloorChanged?.Invoke(floor);
        return true;
    }

    public override void onEntered() => record.runCount = RateMath.addCapped(record.runCount, 1);

    public override void onLevelCleared(long level)
    {
        if (level <= getHighestCleared()) return;
        record.highestCleared = level;
        dungeon.onNewBestLevel(level);
    }
}
