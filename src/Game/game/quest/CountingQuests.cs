namespace Assets.game.quest;

// Quests that keep a count of their own. It grows until the goal is reached and begins anew with the next step.

public sealed class IntProgressRecord : QuestStepRecord
{
    public IntProgressRecord() => progress = declareInt(10001);

    public Saved<int> progress { get; }
}

public sealed class LongProgressRecord : QuestStepRecord
{
    public LongProgressRecord() => progress = declareLong(10001);

    public Saved<long> progress { get; }
}

public sealed class BigProgressRecord : QuestStepRecord
{
    public BigProgressRecord() => progress = declareBigInt(10001);

    public Saved<BigInt> progress { get; }
}

public abstract class IntCountingQuest(int id, string? iconName) : IntTargetQuest(id, iconName)
{
    protected sealed override int counted => record.progress.value;

    IntProgressRecord record => (IntProgressRecord)stepRecord;

    public void addProgress(long amount)
    {
        if (amount <= 0 || isComplete || isGoalReached) return;
        record.progress.value = RateMath.addCapped(record.progress.value, amount);
        markDirty();
    }

    protected sealed override QuestStepRecord createStepRecord() => createData<IntProgressRecord>();

    protected sealed override void onClaimed()
    {
        base.onClaimed();
        record.progress.value = 0;
    }
}

public abstract class LongCountingQuest(int id, string? iconName) : LongTargetQuest(id, iconName)
{
    protected sealed override long counted => record.progress.value;

    LongProgressRecord record => (LongProgressRecord)stepRecord;

    public void addKills(long count)
    {
        if (count <= 0 || isComplete || isGoalReached) return;
        record.progress.value = RateMath.addCapped(record.progress.value, count);
        markDirty();
    }

    protected sealed override QuestStepRecord createStepRecord() => createData<LongProgressRecord>();

    protected sealed override void onClaimed()
    {
        base.onClaimed();
        record.progress.value = 0;
    }
}

public abstract class BigCountingQuest(int id, string? iconName) : BigTargetQuest(id, iconName)
{
    protected sealed override BigInt counted => record.progress.value;

    BigProgressRecord record => (BigProgressRecord)stepRecord;

    protected void addProgress(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount) || isComplete || isGoalReached) return;
        record.progress.value += amount;
        markDirty();
    }

    protected sealed override QuestStepRecord createStepRecord() => createData<BigProgressRecord>();

    protected sealed override void onClaimed()
    {
        base.onClaimed();
        record.progress.value = 0;
    }
}
