using Assets.game.user;

namespace Assets.game.tables;

/// <summary>What the player must have reached before something opens. Without a demand nothing is locked.</summary>
public sealed class UnlockCondition(GameSection section)
{
    enum Demand { none = 0, stage = 3 }

    Demand kind;

    public int required { get; private set; }

    public bool isLocked => kind switch
    {
        Demand.stage => section.root.stage.stageProgress.bestStage < required,
        _ => false,
    };

    public UnlockCondition requireStage(int best)
    {
        (kind, required) = (Demand.stage, best);
        return this;
    }
}
