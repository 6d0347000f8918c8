using Assets.Lib.time;

namespace Assets.game.hero;

/// <summary>Times are in ticks of 100 ns.</summary>
public sealed class SpellRecord : Data
{
    public SpellRecord()
    {
        level = declareInt(1, first: 1);
        declareInt(2);      // unused, but in every file
        charges = declareInt(3);
        rechargeTimer = declareTimeWait(201);
        rechargeElapsed = declareLong(211);
        activeTotal = declareLong(301);
        activeRemaining = declareLong(302);
        castCount = declareInt(10001);
        quickSlot = declareInt(20001);
    }

    public Saved<int> level { get; }
    public Saved<int> charges { get; }

    /// <summary>Of spells that recharge also while the game is closed.</summary>
    public TimeWait rechargeTimer { get; }

    /// <summary>Of spells that recharge while the game runs.</summary>
    public Saved<long> rechargeElapsed { get; }

    public Saved<long> activeTotal { get; }
    public Saved<long> activeRemaining { get; }
    public Saved<int> castCount { get; }

    /// <summary>From 1 on; 0 for none.</summary>
    public Saved<int> quickSlot { get; }
}
