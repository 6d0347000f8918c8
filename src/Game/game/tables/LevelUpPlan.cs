namespace Assets.game.tables;

/// <summary>
/// The next purchase of levels: which level it reaches and what it costs. It recomputes when the player chooses
/// another step; its owner asks for it when the level changes.
/// </summary>
public abstract class LevelUpPlan
{
    readonly MaskedLong target = new();
    readonly MaskedBigInt cost = new(0);
    readonly LevelStepSelector? steps;
    StairLevel? currentStair, targetStair;
    Func<BigInt, BigInt, BigInt>? costBetween;

    /// <summary>Without a selector one level at a time.</summary>
    protected LevelUpPlan(LevelStepSelector? steps)
    {
        this.steps = steps;
        if (steps != null) steps.eventStepSelected += recompute;
    }

    public long targetLevel => target.get();

    public BigInt totalCost => cost.get() ?? 0;

    /// <summary>Weight of the levels so far, see <see cref="useStairLevels"/>.</summary>
    public BigInt currentStairValue => currentStair?.weightedTotal ?? 0;

    public BigInt targetStairValue => targetStair?.weightedTotal ?? 0;

    protected abstract long level { get; }

    protected abstract long maxLevel { get; }

    /// <summary>Each level has a price of its own.</summary>
    public LevelUpPlan useCostFunction(Func<long, BigInt> costOfLevel) =>
        useStairCostFunction(value => costOfLevel(value.clampToInt64()));

    /// <summary>As <see cref="useCostFunction"/>, by the levels' weight.</summary>
    public LevelUpPlan useStairCostFunction(Func<BigInt, BigInt> costOfValue) => use((from, to) =>
    {
        BigInt sum = 0;
        for (var value = from; value < to; value++) sum += costOfValue(value);
        return sum;
    });

    public LevelUpPlan useFlatCost(BigInt each) => use((from, to) => (to - from) * each);

    /// <summary>Level l costs a + b × l.</summary>
    public LevelUpPlan useArithmeticCost(BigInt a, BigInt b) =>
        use((from, to) => StagePriceFormula.seriesTotal(from, to, a, b));

    /// <summary>Prices the levels by their weight, which doubles with each stair.</summary>
    public LevelUpPlan useStairLevels(long stairLength)
    {
        currentStair = new StairLevel(stairLength).setLevel(level);
        targetStair = new(stairLength);
        return this;
    }

    public LevelUpPlan usePlainLevels()
    {
        currentStair = targetStair = null;
        return this;
    }

    public void recompute()
    {
        currentStair?.setLevel(level);
        if (level >= maxLevel)
        {
            target.set(maxLevel);
            cost.set(0);
            targetStair?.reset();
            return;
        }
        target.set(steps is { isMaxStep: true } ? maxLevel : Math.Min(maxLevel, RateMath.addCapped(level, steps?.step ?? 1L)));
        targetStair?.setLevel(targetLevel);
        var (from, to) = currentStair == null ? (level, targetLevel) : (currentStairValue, targetStairValue);
        cost.set(adjust(costBetween?.Invoke(from, to) ?? 0));
        onRecomputed();
    }

    /// <summary>The last word on the price.</summary>
    protected virtual BigInt adjust(BigInt price) => price;

    /// <summary>Texts that show the next level are out of date.</summary>
    protected virtual void onRecomputed() { }

    LevelUpPlan use(Func<BigInt, BigInt, BigInt> sum)
    {
        costBetween = sum;
        return this;
    }
}

/// <summary>What has levels that a <see cref="SkillLevelUpPlan"/> can price.</summary>
public interface ILevelled
{
    long level { get; }

    long maxLevel { get; }

    LevelStepSelector levelStep { get; }

    void refreshTexts();
}

/// <summary>The price in souls of the next levels of a skill.</summary>
public sealed class SkillLevelUpPlan(ILevelled skill) : LevelUpPlan(skill.levelStep)
{
    protected override long level => skill.level;

    protected override long maxLevel => skill.maxLevel;

    protected override void onRecomputed() => skill.refreshTexts();
}
