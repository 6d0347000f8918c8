namespace Assets.game.quest;

// Quests that keep a count of their own. It grows until the goal is reached and begins anew with the next step.

public sealed class IntProgressRecord : QuestStepRecord
{
    public IntProgressRecord() => declareInt(10001, 0);

    public int progress { get => getInt(10001); set => setInt(10001, value); }

    public override void reset()
    {
        base.reset();
        progress = 0;
    }
}

public sealed class LongProgressRecord : QuestStepRecord
{
    public LongProgressRecord() => declareLong(10001, 0);

    public long progress { get => getLong(10001); set => setLong(10001, value); }

    public override void reset()
    {
        base.reset();
        progress = 0;
    }
}

public sealed class BigProgressRecord : QuestStepRecord
{
    public BigProgressRecord() => declareBigInt(10001, 0);

    public BigInt progress { get => getBigInt(10001); set => setBigInt(10001, value); }

    public override void reset()
    {
        base.reset();
        progress = 0;
    }
}

public abstract class IntCountingQuest(int id, string? iconName) : IntTargetQuest(id, iconName)
{
    protected sealed override int counted => record.progress;

    IntProgressRecord record => (IntProgressRecord)stepRecord;

    public void addProgress(long amount)
    {
        if (amount <= 0 || isComplete || isGoalReached) return;
        record.progress = RateMath.addCapped(record.progress, amount);
        markDirty();
    }

    protected sealed override QuestStepRecord createStepRecord() => createData<IntProgressRecord>();

    protected sealed override void onClaimed()
    {
        base.onClaimed();
        record.progress = 0;
    }
}

public abstract class LongCountingQuest(int id, string? iconName) : LongTargetQuest(id, iconName)
{
    protected sealed override long counted => record.progress;

    LongProgressRecord record => (LongProgressRecord)stepRecord;

    public void addKills(long count)
    {
        if (count <= 0 || isComplete || isGoalReached) return;
        record.progress = RateMath.addCapped(record.progress, count);
        markDirty();
    }

    protected sealed override QuestStepRecord createStepRecord() => createData<LongProgressRecord>();

    protected sealed override void onClaimed()
    {
        base.onClaimed();
        record.progress = 0;
    }
}

public abstract class BigCountingQuest(int id, string? iconName) : BigTargetQuest(id, iconName)
{
    protected sealed override BigInt counted => record.progress;

    BigProgressRecord record => (BigProgressRecord)stepRecord;

    protected void addProgress(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount) || isComplete || isGoalReached) return;
        record.progress += amount;
        markDirty();
    }

    protected sealed override QuestStepRecord createStepRecord() => createData<BigProgressRecord>();

    protected sealed override void onClaimed()
    {
        base.onClaimed();
        record.progress = 0;
    }
}
