using Assets.game.stage;
using Assets.game.user;

namespace Assets.game.tables;

/// <summary>What the player must have reached before something opens. Without a demand nothing is locked.</summary>
public sealed class UnlockCondition(GameSection section)
{
    // Kinds of conditions: the best stage, a full calendar of gifts, the best floor of the gold mine.
    public const int Stage = 3;
    public const int Calendar = 4;
    public const int Dungeon = 201;

    /// <summary>0 demands nothing.</summary>
    public int kind { get; private set; }

    /// <summary>Which calendar.</summary>
    public int targetId { get; private set; }

    public int required { get; private set; }

    public bool isLocked => kind switch
    {
        Stage => section.root.stage.stageProgress.bestStage < required,
        Calendar => section.root.attendance.find(targetId) is not { isComplete: true },
        Dungeon => section.root.stage.dungeonList.highestCleared(RouletteDungeonSection.Id) < required,
        _ => false,
    };

    public UnlockCondition requireStage(int best) => demand(Stage, 0, best);

    public UnlockCondition requireItem(int calendarId) => demand(Calendar, calendarId, int.MaxValue);

    public UnlockCondition requireDungeonProgress(int floor) => demand(Dungeon, 0, floor);

    UnlockCondition demand(int kind, int targetId, int required)
    {
        (this.kind, this.targetId, this.required) = (kind, targetId, required);
        return this;
    }
}
