using Assets.Lib.time;

namespace Assets.game.user.buff;

/// <summary>The numbers stand in saved files.</summary>
public enum BuffState
{
    none = 0,

    /// <summary>Between two uses.</summary>
    waiting = 1,
    ready = 2,
    purchasing = 3,
    running = 4,

    // These two pass at once.
    expired = 5,
    stopped = 7,
}

public sealed class BuffData : Framework.user.Data
{
    public BuffData()
    {
        declareLong(1, 0);
        declareLong(2, 0);
        declareLong(3, 0);
        declareTimeWait(101);
        declareTimeWait(201);
        declareInt(10001, 0);
        declareInt(20001, 0);
    }

    // In ticks, for the last purchase.
    public long runningDuration { get => getLong(1); set => setLong(1, value); }
    public long remainingRunning { get => getLong(2); set => setLong(2, value); }
    public long waitingDuration { get => getLong(3); set => setLong(3, value); }

    public TimeWait waiting => getTimeWait(101);

    /// <summary>How long the shop may take.</summary>
    public TimeWait pending => getTimeWait(201);

    public BuffState state { get => (BuffState)getInt(10001); set => setInt(10001, (int)value); }

    public int useCount { get => getInt(20001); set => setInt(20001, value); }

    public override void reset()
    {
        runningDuration = remainingRunning = waitingDuration = 0;
        waiting.reset();
        pending.reset();
        state = BuffState.none;
        useCount = 0;
    }
}
