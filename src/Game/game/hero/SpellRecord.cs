using Assets.Lib.time;

namespace Assets.game.hero;

/// <summary>Times are in ticks of 100 ns.</summary>
public sealed class SpellRecord : Framework.user.Data
{
    /// <summary>Stands in every file without a use.</summary>
    const int unused = 2;

    public SpellRecord()
    {
        declareInt(1, 1);
        declareInt(unused, 0);
        declareInt(3, 0);
        declareTimeWait(201);
        declareLong(211, 0);
        declareLong(301, 0);
        declareLong(302, 0);
        declareInt(10001, 0);
        declareInt(20001, 0);
    }

    public int level { get => getInt(1); set => setInt(1, value); }

    public int charges { get => getInt(3); set => setInt(3, value); }

    /// <summary>Of spells that recharge also while the game is closed.</summary>
    public TimeWait rechargeTimer => getTimeWait(201);

    /// <summary>Of spells that recharge while the game runs.</summary>
    public long rechargeElapsed { get => getLong(211); set => setLong(211, value); }

    public long activeTotal { get => getLong(301); set => setLong(301, value); }

    public long activeRemaining { get => getLong(302); set => setLong(302, value); }

    public int castCount { get => getInt(10001); set => setInt(10001, value); }

    /// <summary>From 1 on; 0 for none.</summary>
    public int quickSlot { get => getInt(20001); set => setInt(20001, value); }

    public override void reset()
    {
        level = 1;
        setInt(unused, 0);
        charges = castCount = quickSlot = 0;
        rechargeTimer.reset();
        rechargeElapsed = activeTotal = activeRemaining = 0;
    }
}
