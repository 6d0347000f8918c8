using Assets.Lib.time;

namespace Assets.game.user;

public sealed class UserStatusRecord : Data
{
    public UserStatusRecord()
    {
        status = declareInt(1);
        block = declareTimeWait(101);
    }

    public Saved<int> status { get; }
    public TimeWait block { get; }
}

/// <summary>Whether this player may go on. Nothing in the game blocks anybody today.</summary>
public sealed class UserStatusSection : GameSection
{
    const int checkedWell = 1;
    const int firstInvalid = 3;

    readonly UserStatusRecord record;
    Callback? waiting;

    public UserStatusSection() => record = createData<UserStatusRecord>();

    public bool checkFinished { get; private set; }

    public int statusCode => record.status.value;

    public bool isValid => statusCode < firstInvalid;

    /// <summary>The time in which an invalid player may still play is over.</summary>
    public bool isBlocked => !isValid && !record.block.isRunning;

    /// <summary>Until <see cref="isBlocked"/>.</summary>
    public long blockRemainMs => record.block.remainingLocalMs;

    /// <summary>Ends with the next step, with <see cref="checkFinished"/> set.</summary>
    public void startCheck(Callback? callback)
    {
        checkFinished = false;
        waiting = callback;
        setWantsTick(true);
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        setWantsTick(false);
        record.status.value = checkedWell;
        checkFinished = true;
        var callback = waiting;
        waiting = null;
        callback?.Invoke();
    }
}
