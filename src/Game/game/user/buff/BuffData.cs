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

public sealed class BuffData : Data
{
    public BuffData()
    {
        runningDuration = declareLong(1);
        remainingRunning = declareLong(2);
        waitingDuration = declareLong(3);
        waiting = declareTimeWait(101);
        pending = declareTimeWait(201);
        state = declareEnum<BuffState>(10001);
        useCount = declareInt(20001);
    }

    // In ticks, for the last purchase.
    public Saved<long> runningDuration { get; }
    public Saved<long> remainingRunning { get; }
    public Saved<long> waitingDuration { get; }
    public TimeWait waiting { get; }

    /// <summary>How long the shop may take.</summary>
    public TimeWait pending { get; }

    public Saved<BuffState> state { get; }
    public Saved<int> useCount { get; }
}
