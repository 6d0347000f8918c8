namespace Assets.data.table;

/// <summary>A dungeon.</summary>
public sealed class DungeonRow : NamedRow
{
    readonly MaskedInt unlockStageCell = new();
    readonly MaskedInt startLevelCell = new(1);
    readonly MaskedInt levelBaseCell = new(1);
    readonly MaskedInt levelStepCell = new(1);
    readonly MaskedInt companionSlotsCell = new();

    public int unlockStage => unlockStageCell.get();

    /// <summary>The lowest level offered.</summary>
    public int startLevel => startLevelCell.get();

    /// <summary>Stage whose monsters level 1 has.</summary>
    public int levelBase => levelBaseCell.get();

    /// <summary>Stages that each further level adds.</summary>
    public int levelStep => levelStepCell.get();

    /// <summary>Less than 1 for none.</summary>
    public int leaderboardId { get; private set; }

    public bool rewardsGold { get; private set; }
    public bool rewardsSoul { get; private set; }
    public bool conditionA { get; private set; }
    public bool conditionB { get; private set; }

    /// <summary>Companions that enter with the hero.</summary>
    public int companionSlots => companionSlotsCell.get();

    /// <summary>Tells the player that it can be entered again; less than 1 for none.</summary>
    public int notificationId { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: unlockStageCell.set(cells.int32(nameof(unlockStage))); break;
            case 4: startLevelCell.set(cells.int32(nameof(startLevel))); break;
            case 5: levelBaseCell.set(cells.int32(nameof(levelBase))); break;
            case 6: levelStepCell.set(cells.int32(nameof(levelStep))); break;
            case 7: leaderboardId = cells.int32(nameof(leaderboardId)); break;
            case 8: rewardsGold = cells.flag(nameof(rewardsGold)); break;
            case 9: rewardsSoul = cells.flag(nameof(rewardsSoul)); break;
            case 10: conditionA = cells.flag(nameof(conditionA)); break;
            case 11: conditionB = cells.flag(nameof(conditionB)); break;
            case 12: companionSlotsCell.set(cells.int32(nameof(companionSlots))); break;
            case 13: notificationId = cells.int32(nameof(notificationId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A prize of the dungeons.</summary>
public sealed class DungeonTierRow : NamedRow
{
    readonly MaskedInt amountCell = new();

    /// <summary>Less than 1 for none.</summary>
    public int textId { get; private set; }

    /// <summary>Multiplies what was won.</summary>
    public int amount => amountCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: textId = cells.int32(nameof(textId)); break;
            case 4: amountCell.set(cells.int32(nameof(amount))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A quest.</summary>
public sealed class QuestRow : NamedRow
{
    readonly MaskedInt maxLevelCell = new();
    readonly MaskedInt rewardGemsCell = new();

    /// <summary>How often it can be completed; less than 1 for no limit.</summary>
    public int maxLevel => maxLevelCell.get();

    /// <summary>For each completion.</summary>
    public int rewardGems => rewardGemsCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: maxLevelCell.set(cells.int32(nameof(maxLevel))); break;
            case 4: rewardGemsCell.set(cells.int32(nameof(rewardGems))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A line of the attendance board.</summary>
public sealed class AttendanceRow : NamedRow
{
    readonly MaskedInt unlockStageCell = new();
    readonly MaskedInt requiredLineIdCell = new();

    public int unlockStage => unlockStageCell.get();

    /// <summary>The line that must be full before; only without an <see cref="unlockStage"/>.</summary>
    public int requiredLineId => requiredLineIdCell.get();

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: unlockStageCell.set(cells.int32(nameof(unlockStage))); break;
            case 4: requiredLineIdCell.set(cells.int32(nameof(requiredLineId))); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A leaderboard. The one with id 1 is the main one.</summary>
public sealed class LeaderboardRow : NamedRow
{
    /// <summary>Its name at the game platform.</summary>
    public string platformId { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: platformId = cells.text(nameof(platformId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A step of the tutorial.</summary>
public sealed class TutorialStepRow : NamedRow
{
    readonly MaskedLong rewardGemsCell = new();
    readonly MaskedLong rewardGoldCell = new();

    public int targetCount { get; private set; }
    public long rewardGems => rewardGemsCell.get();
    public long rewardGold => rewardGoldCell.get();
    public bool showCompleteWindow { get; private set; } = true;

    /// <summary>Shown in the window; less than 1 for none.</summary>
    public int completeTextId { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: targetCount = cells.int32(nameof(targetCount)); break;
            case 4: rewardGemsCell.set(cells.int64(nameof(rewardGems))); break;
            case 5: rewardGoldCell.set(cells.int64(nameof(rewardGold))); break;
            case 6: showCompleteWindow = cells.flag(nameof(showCompleteWindow)); break;
            case 7: completeTextId = cells.int32(nameof(completeTextId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}
