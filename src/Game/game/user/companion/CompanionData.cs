using Assets.Lib.time;

namespace Assets.game.user.companion;

public sealed class CompanionData : Framework.user.Data
{
    public CompanionData()
    {
        declareLong(1, 1);
        declareLong(2, 0);
        declareInt(10001, 0);
        declareInt(20001, 0);
        declareTimeWait(30001);
    }

    public long level { get => getLong(1); set => setLong(1, value); }

    /// <summary>Towards the next level.</summary>
    public long exp { get => getLong(2); set => setLong(2, value); }

    /// <summary>Gems that the player paid; above 0 for everyone who is hired.</summary>
    public int hirePrice { get => getInt(10001); set => setInt(10001, value); }

    public int reincarnationCount { get => getInt(20001); set => setInt(20001, value); }

    public TimeWait autoLevelWait => getTimeWait(30001);

    public override void reset()
    {
        level = 1;
        exp = 0;
        hirePrice = reincarnationCount = 0;
        autoLevelWait.reset();
    }
}
