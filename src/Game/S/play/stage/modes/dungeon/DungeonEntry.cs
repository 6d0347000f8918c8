namespace Assets.S.play.stage.modes.dungeon;

/// <summary>What the player chose for the dungeon: companions, and how many runs in a row.</summary>
public sealed class DungeonEntry(DungeonMode mode) : OwnedObj<DungeonMode>(mode)
{
    public const int MostRuns = 50;

    /// <summary>In the order in which they were chosen, or none.</summary>
    public IReadOnlyList<int>? companionIds { get; private set; }

    public int repeatCount { get; private set; } = 1;

    /// <summary>Number of the present run, from 1 on.</summary>
    public int repetition { get; private set; } = 1;

    public DungeonEntry setCompanions(IReadOnlyList<int>? ids)
    {
        companionIds = ids;
        return this;
    }

    public DungeonEntry setRepeatCount(int count)
    {
        repeatCount = Math.Clamp(count, 1, MostRuns);
        return this;
    }

    public DungeonEntry reset()
    {
        companionIds = null;
        repeatCount = repetition = 1;
        return this;
    }

    /// <summary>False after the last run.</summary>
    public bool nextRepetition()
    {
        if (repetition >= repeatCount) return false;
        repetition++;
        return true;
    }
}

/// <summary>Asks for a ticket. The answer is acted on in the next step, never while the ticket is still being paid.</summary>
public sealed class DungeonEntryState : ModeState<DungeonMode>
{
    public const int Id = 100001;

    int? code;

    protected override void onBegin()
    {
        base.onBegin();
        code = null;
        mode.dungeonObj.entryComponent.enter(onAnswer);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (code is not { } answer) return;
        code = null;
        mode.onEntryResult(answer);
    }

    void onAnswer(QueryResult result) => code = result.code;
}
