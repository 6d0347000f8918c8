using Assets.Lib.time;

namespace Assets.game.user;

public sealed class TownRecord : Framework.user.Data
{
    public TownRecord()
    {
        declareBigInt(1, 0);
        declareLong(101, 1);
        declareLong(102, 1);
        declareInt(1001, 0);
        declareTimeWait(10001);
        declareInt(10002, 0);
        declareInt(20001, 0);
    }

    public BigInt population { get => getBigInt(1); set => setBigInt(1, value); }

    public long influence { get => getLong(101); set => setLong(101, value); }

    public long highestInfluence { get => getLong(102); set => setLong(102, value); }

    public bool taxReady { get => getInt(1001) > 0; set => setInt(1001, value ? 1 : 0); }

    public TimeWait taxTimer => getTimeWait(10001);

    public int taxCollections { get => getInt(10002); set => setInt(10002, value); }

    public int townReincarnations { get => getInt(20001); set => setInt(20001, value); }

    public override void reset()
    {
        population = 0;
        influence = highestInfluence = 1;
        taxReady = false;
        taxTimer.reset();
        taxCollections = townReincarnations = 0;
    }
}
