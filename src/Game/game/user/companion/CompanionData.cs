using Assets.Lib.time;

namespace Assets.game.user.companion;

public sealed class CompanionData : Data
{
    public CompanionData()
    {
        level = declareLong(1, first: 1);
        exp = declareLong(2);
        hirePrice = declareInt(10001);
        reincarnationCount = declareInt(20001);
        autoLevelWait = declareTimeWait(30001);
    }

    public Saved<long> level { get; }

    /// <summary>Towards the next level.</summary>
    public Saved<long> exp { get; }

    /// <summary>Gems that the player paid; above 0 for everyone who is hired.</summary>
    public Saved<int> hirePrice { get; }

    public Saved<int> reincarnationCount { get; }
    public TimeWait autoLevelWait { get; }
}
