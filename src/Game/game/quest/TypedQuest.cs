using Assets.Lib.text;

namespace Assets.game.quest;

/// <summary>A quest that is done when a number reaches its target.</summary>
public abstract class TypedQuest<T>(int id, string? iconName) : Quest(id, iconName) where T : struct, IEquatable<T>
{
    public T target { get; private set; }

    public string targetText { get; private set; } = "";

    public sealed override bool isGoalReached => BigInt.isPositive(toBig(target)) && toBig(counted) >= toBig(target);

    /// <summary>What has to reach the target.</summary>
    protected abstract T counted { get; }

    /// <summary>The bar begins at the target before and not at 0.</summary>
    protected virtual bool barFromLastTarget => false;

    /// <summary>Steps count from 0.</summary>
    public abstract T targetOfStep(int step);

    protected abstract BigInt toBig(T value);

    protected abstract string formatTarget(T value);

    protected virtual string formatCounted(T value) => formatTarget(value);

    protected sealed override void refreshTarget()
    {
        var next = targetOfStep(currentStepIndex);
        if (targetText.Length > 0 && next.Equals(target)) return;
        target = next;
        targetText = formatTarget(next);
    }

    protected override void fillDescription() => setHighlightedPlaceholder("0", targetText);

    protected sealed override (float ratio, string text) computeProgress()
    {
        var value = counted;
        var from = barFromLastTarget && step > 0 ? toBig(targetOfStep(step - 1)) : 0;
        var way = toBig(target) - from;
        var ratio = BigInt.isPositive(way) ? ((toBig(value) - from) * 1000 / way).toFloat() * 0.001f : 1;
        return (ratio, $"{formatCounted(value)} / {targetText}");
    }
}

public abstract class IntTargetQuest(int id, string? iconName) : TypedQuest<int>(id, iconName)
{
    protected sealed override BigInt toBig(int value) => value;

    protected sealed override string formatTarget(int value) => value.ToString("N0");
}

public abstract class LongTargetQuest(int id, string? iconName) : TypedQuest<long>(id, iconName)
{
    protected sealed override BigInt toBig(long value) => value;

    protected sealed override string formatTarget(long value) => value.ToString("N0");
}

public abstract class BigTargetQuest(int id, string? iconName) : TypedQuest<BigInt>(id, iconName)
{
    protected sealed override BigInt toBig(BigInt value) => value;

    protected sealed override string formatTarget(BigInt value) => ShortNumberFormat.formatShort(value, "N0");
}
