using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.hero;

public sealed class BowData : Framework.user.Data
{
    static readonly int[] keys = [1, 2, 3, 101, 102, 103, 111, 10001, 10002];

    public BowData()
    {
        foreach (var key in keys) declareInt(key, 0);
    }

    public int improveLevel { get => getInt(1); set => setInt(1, value); }

    /// <summary>Failures since the last success.</summary>
    public int failStreak { get => getInt(2); set => setInt(2, value); }

    public int improveMethod { get => getInt(3); set => setInt(3, value); }

    public int evolveLevel { get => getInt(101); set => setInt(101, value); }

    public int forgeRunState { get => getInt(10001); set => setInt(10001, value); }

    public override void reset()
    {
        foreach (var key in keys) setInt(key, 0);
    }
}

/// <summary>Adds levels to a successful improvement of the bow.</summary>
public interface IImproveBonus
{
    long level { get; }

    int rollExtraLevels();
}

/// <summary>
/// The hero's bow. Improving it costs gold and may fail; evolving it to the next grade costs souls and is sure. The
/// two levels don't depend on each other.
/// </summary>
public sealed class BowSection : GameSection
{
    /// <summary>Improves without end, as long as the forge's buff runs.</summary>
    public const int LegendaryMethod = 2;

    readonly BowData record;
    readonly MaskedInt maxEvolveLevel = new(BowRules.maxEvolveLevelFromTable());
    readonly BowEvolveRequest evolveCommand = new();
    readonly BowImproveRequest improveCommand = new();

    public BowSection()
    {
        record = createData<BowData>();
        forge = own(101, new BowForgeSection());
        currentGrade = new(record.evolveLevel);
        refreshGrades();
        view = new(this);
        costs = new(this);
    }

    public event Action<BowSection>? improveAttempting;
    public event Action<BowSection>? improved;
    public event Action<BowSection>? improveFailed;
    public event Action<BowSection>? evolving;

    /// <summary>With the attack power gained, in thousandths.</summary>
    public event Action<BowSection, BigInt>? evolved;

    public BowForgeSection forge { get; }

    public BowLevelRowHandle currentGrade { get; }

    /// <summary>None at the highest grade.</summary>
    public BowLevelRowHandle? nextGrade { get; private set; }

    public BowView view { get; }

    public BowUpgradeCosts costs { get; }

    public HeroSection? hero => parent as HeroSection;

    /// <summary>The skill that lets a success count for more; it puts itself here.</summary>
    public IImproveBonus? improveBonusSkill { get; set; }

    public bool isMaxImprove => getImproveLevel() == getMaxImproveLevel();

    public bool isMaxEvolve => getEvolveLevel() >= getMaxEvolveLevel();

    public bool canImprove => improveCheck() == ResultCode.Success;

    public bool canEvolve => evolveCheck() == ResultCode.Success;

    public int failStreak => record.failStreak;

    public int getImproveLevel() => record.improveLevel;

    public int getMaxImproveLevel() => int.MaxValue;

    public int getEvolveLevel() => record.evolveLevel;

    public int getMaxEvolveLevel() => maxEvolveLevel.get();

    /// <summary>0 once, 1 until a success, 2 <see cref="LegendaryMethod"/>.</summary>
    public int getImproveMethod() => record.improveMethod;

    public void setImproveMethod(int method) => record.improveMethod = method;

    /// <summary>0 stopped, 1 running, 2 waiting for the next chance.</summary>
    public int getForgeRunState() => record.forgeRunState;

    public void setForgeRunState(int state) => record.forgeRunState = state;

    public int improveCheck() => improveCommand.checkImprove(this);

    public int evolveCheck() => evolveCommand.checkEvolve(this);

    /// <summary>True also when the attempt failed; the result tells.</summary>
    public bool tryImprove(ResultCallback? callback) => improveCommand.improve(this, record, improveBonusSkill, callback);

    public bool tryEvolve(ResultCallback? callback) => evolveCommand.evolve(this, record, callback);

    public void refreshGrades()
    {
        var level = record.evolveLevel;
        if (currentGrade.row?.level != level) currentGrade.bindByLevel(level);
        if (isMaxEvolve) nextGrade = null;
        else if (nextGrade == null) nextGrade = new(level + 1);
        else if (nextGrade.row?.level != level + 1) nextGrade.bindByLevel(level + 1);
    }

    public void refreshView() => view.refresh();

    /// <summary>A new life begins with an unimproved bow of the same grade.</summary>
    public void resetImproveForReincarnation()
    {
        record.failStreak = 0;
        if (record.improveLevel == 0) return;
        record.improveLevel = 0;
        view.refresh();
        costs.refreshImproveCost();
    }

    internal void raiseImproveAttempting() => improveAttempting?.Invoke(this);

    internal void raiseImproveFailed() => improveFailed?.Invoke(this);

    internal void raiseEvolving() => evolving?.Invoke(this);

    internal void raiseEvolved(BigInt gain) => evolved?.Invoke(this, gain);

    internal void onImproved()
    {
        view.refresh();
        costs.refreshImproveCost();
        improved?.Invoke(this);
        root.statistics.add(PlayCount.bowImprovements);
    }

    protected override void onBuild()
    {
        base.onBuild();
        costs.refresh();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        // Prices grow with every grade; of one that doesn't exist they would fill the memory.
        record.evolveLevel = Math.Clamp(record.evolveLevel, 0, getMaxEvolveLevel());
        costs.refresh();
        refreshGrades();
    }

    protected override void onVerify()
    {
        expectEqual(record.improveLevel, 0);
        expectEqual(record.evolveLevel, 0);
    }
}
