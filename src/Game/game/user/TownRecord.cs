using Assets.Lib.time;

namespace Assets.game.user;

public sealed class TownRecord : Data
{
    public TownRecord()
    {
        population = declareBigInt(1);
        influence = declareLong(101, first: 1);
        highestInfluence = declareLong(102, first: 1);
        taxReady = declareFlag(1001);
        taxTimer = declareTimeWait(10001);
        taxCollections = declareInt(10002);
        townReincarnations = declareInt(20001);
    }

    public Saved<BigInt> population { get; }
    public Saved<long> influence { get; }
    public Saved<long> highestInfluence { get; }
    public Saved<bool> taxReady { get; }
    public TimeWait taxTimer { get; }
    public Saved<int> taxCollections { get; }
    public Saved<int> townReincarnations { get; }
}
