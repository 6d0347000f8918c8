using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.hero;

public sealed class BowData : Data
{
    public BowData()
    {
        improveLevel = declareInt(1);
        failStreak = declareInt(2);
        improveMethod = declareInt(3);
        evolveLevel = declareInt(101);
        foreach (var unused in new[] { 102, 103, 111 }) declareInt(unused);     // but in every file
        forgeRunState = declareInt(10001);
        declareInt(10002);      // unused, but in every file
    }

    public Saved<int> improveLevel { get; }

    /// <summary>Failures since the last success.</summary>
    public Saved<int> failStreak { get; }

    public Saved<int> improveMethod { get; }
    public Saved<int> evolveLevel { get; }
    public Saved<int> forgeRunState { get; }
}

/// <summary>
/// The hero's bow. Improving it costs gold and may fail; evolving it to the next grade costs souls and is sure. The
/// two levels don't depend on each other.
/// </summary>
public sealed class BowSection : GameSection
{
    /// <summary>Improves without end, as long as the forge's buff runs.</summary>
    public const int LegendaryMethod = 2;

    /// <summary>Far more than there are. Each doubles the power; that of an absurd one, from a damaged file, would fill the memory.</summary>
    const int mostGrades = 100;

    readonly BowData record;
    readonly MaskedInt maxEvolveLevel = new(BowRules.maxEvolveLevelFromTable());
    readonly BowEvolveRequest evolveCommand = new();
    readonly BowImproveRequest improveCommand = new();

    public BowSection()
    {
        record = createData<BowData>();
        forge = own(101, new BowForgeSection());
        currentGrade = new(record.evolveLevel.value);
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

    /// <summary>Lets a success count for more.</summary>
    public SkillKind1502? improveBonusSkill { get; private set; }

    public bool isMaxImprove => getImproveLevel() == getMaxImproveLevel();

    public bool isMaxEvolve => getEvolveLevel() >= getMaxEvolveLevel();

    public bool canImprove => improveCheck() == ResultCode.Success;

    public bool canEvolve => evolveCheck() == ResultCode.Success;

    public int failStreak => record.failStreak.value;

    public int getImproveLevel() => record.improveLevel.value;

    public int getMaxImproveLevel() => int.MaxValue;

    public int getEvolveLevel() => record.evolveLevel.value;

    public int getMaxEvolveLevel() => maxEvolveLevel.get();

    /// <summary>0 once, 1 until a success, 2 <see cref="LegendaryMethod"/>.</summary>
    public int getImproveMethod() => record.improveMethod.value;

    public void setImproveMethod(int method) => record.improveMethod.value = method;

    /// <summary>0 stopped, 1 running, 2 waiting for the next chance.</summary>
    public int getForgeRunState() => record.forgeRunState.value;

    public void setForgeRunState(int state) => record.forgeRunState.value = state;

    public int improveCheck() => improveCommand.checkImprove(this);

    public int evolveCheck() => evolveCommand.checkEvolve(this);

    /// <summary>True also when the attempt failed; the result tells.</summary>
    public bool tryImprove(ResultCallback? callback) => improveCommand.improve(this, record, improveBonusSkill, callback);

    public bool tryEvolve(ResultCallback? callback) => evolveCommand.evolve(this, record, callback);

    public void refreshGrades()
    {
        // A grade that this version of the game lacks looks like the highest.
        var level = Math.Min(getEvolveLevel(), getMaxEvolveLevel());
        if (currentGrade.row?.level != level) currentGrade.bindByLevel(level);
        if (isMaxEvolve) nextGrade = null;
        else if (nextGrade == null) nextGrade = new(level + 1);
        else if (nextGrade.row?.level != level + 1) nextGrade.bindByLevel(level + 1);
    }

    public void refreshView() => view.refresh();

    /// <summary>A new life begins with an unimproved bow of the same grade.</summary>
    public void resetImproveForReincarnation()
    {
        record.failStreak.value = 0;
        if (record.improveLevel.value == 0) return;
        record.improveLevel.value = 0;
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

    protected override void onStart()
    {
        base.onStart();
        improveBonusSkill = root.hero.skills.findKind<SkillKind1502>();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        record.evolveLevel.value = Math.Clamp(record.evolveLevel.value, 0, mostGrades);
        costs.refresh();
        refreshGrades();
    }

    protected override void onVerify()
    {
        expectFirst(record.improveLevel);
        expectFirst(record.evolveLevel);
    }
}
