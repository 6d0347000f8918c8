using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes.dungeon;

/// <summary>What a run has brought the player so far.</summary>
public sealed class DungeonHaul
{
    public BigInt gold { get; private set; } = 0;

    public BigInt souls { get; private set; } = 0;

    /// <summary>Of the companions.</summary>
    public long experience { get; private set; }

    static ctrl.RewardCtrl rewards => PlayBhv.Current.RewardCtrl;

    internal void begin()
    {
        (gold, souls, experience) = (0, 0, 0);
        rewards.eventGoldGained += addGold;
        rewards.eventSoulGained += addSouls;
        rewards.eventCxpGained += addExperience;
    }

    internal void end()
    {
        rewards.eventGoldGained -= addGold;
        rewards.eventSoulGained -= addSouls;
        rewards.eventCxpGained -= addExperience;
    }

    void addGold(BigInt amount) => gold += amount;

    void addSouls(BigInt amount, SoulKind kind) => souls += amount;

    void addExperience(long amount) => experience += amount;
}
