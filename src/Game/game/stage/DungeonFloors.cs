namespace Assets.game.stage;

public sealed class DungeonFloorData : Data
{
    public DungeonFloorData()
    {
        highestCleared = declareLong(1);
        runCount = declareInt(2);
        flags = declareInt(11);
        selectedFloor = declareLong(101, first: 1);
    }

    public Saved<long> highestCleared { get; }
    public Saved<int> runCount { get; }
    public Saved<int> flags { get; }
    public Saved<long> selectedFloor { get; }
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
        get => BitFlags.hasAll(record.flags.value, notifyFlag);
        set => record.flags.value = BitFlags.with(record.flags.value, notifyFlag, value);
    }

    /// <summary>The camera follows the battle by itself.</summary>
    public bool autoCamera
    {
        get => BitFlags.hasAll(record.flags.value, autoCameraFlag);
        set => record.flags.value = BitFlags.with(record.flags.value, autoCameraFlag, value);
    }

    public long getHighestCleared() => record.highestCleared.value;

    public long getSelectedFloor() => record.selectedFloor.value;

    /// <summary>Runs begun, whatever became of them.</summary>
    public int getRunCount() => record.runCount.value;

    public long getFirstFloor() => Math.Max(1, dungeon.info.boundRow.startLevel);

    public long getHighestSelectable() => Math.Max(getFirstFloor(), getHighestCleared() + 1);

    /// <summary>Level of the monsters on a floor.</summary>
    public long getFloorLevel(long floor) =>
        dungeon.info.boundRow.levelBase + Math.Max(0, dungeon.info.boundRow.levelStep * (floor - 1));

    public long getTopFloorLevel() => getFloorLevel(getHighestSelectable());

    /// <summary>False when nothing changes or the floor can't be reached yet.</summary>
    public bool selectFloor(long floor, bool clampToHighest)
    {
        if (!canChange(ref floor, getSelectedFloor(), getHighestSelectable(), clampToHighest, lowest: 1)) return false;
        record.selectedFloor.value = floor;
        selectedFloorChanged?.Invoke(floor);
        return true;
    }

    public override void onEntered() => record.runCount.value = RateMath.addCapped(record.runCount.value, 1);

    public override void onLevelCleared(long level)
    {
        if (level <= getHighestCleared()) return;
        record.highestCleared.value = level;
        dungeon.onNewBestLevel(level);
    }
}
