using Assets.game.user;

namespace Assets.game.tables;

/// <summary>What the player must have reached before something opens. Without a demand nothing is locked.</summary>
public sealed class UnlockCondition(GameSection section)
{
    /// <summary>Kind of a condition on the best stage.</summary>
    public const int Stage = 3;

    /// <summary>0 demands nothing.</summary>
    public int kind { get; private set; }

    public int required { get; private set; }

    public bool isLocked => kind switch
    {
        Stage => section.root.stage.stageProgress.bestStage < required,
        _ => false,
    };

    public UnlockCondition requireStage(int best)
    {
        (kind, required) = (Stage, best);
        return this;
    }
}
