using Assets.game.hero;
using Assets.Lib.observable;
using Assets.Lib.time;

namespace Assets.game.user;

/// <summary>
/// The town behind the wall. Won stages bring people, defended ones influence; both together make the taxes and,
/// when the town begins anew, souls.
/// </summary>
public sealed class TownSection : GameSection
{
    const int problem = 1911460245;

    static readonly long fullTaxInterval = TimeUnits.hourToTicks(5);
    static readonly BigInt taxGoldPerPopulation = 1000, soulDivisor = 4;

    readonly TownRecord record;
    readonly CollectTaxRequest collectTaxRequest = new();
    readonly TownReincarnateRequest reincarnateRequest = new();

    /// <summary>Leaves the town some influence when it begins anew.</summary>
    SkillKind3001? influenceSkill;

    public TownSection()
    {
        record = createData<TownRecord>();
        setWantsTick(true);
    }

    /// <summary>With the number of people that came.</summary>
    public event BigIntCallback? eventPopulationGained;

    public event Callback? eventPopulationChanged;

    public event Action<int>? eventInfluenceRaised;

    public event Callback? eventInfluenceChanged;

    public event Callback? eventHighestInfluenceChanged;

    public event Callback? eventReincarnated;

    public BigInt population => record.population.value;

    public BigInt maxPopulation => root.hero.statsView.townPopulationCap.secondary;

    public bool isPopulationFull => population >= maxPopulation;

    public BigInt populationRoom => isPopulationFull ? 0 : maxPopulation - population;

    public long influence => record.influence.value;

    public long highestInfluence => record.highestInfluence.value;

    public bool isInfluenceMaxed => influence == long.MaxValue;

    public int taxCollections => record.taxCollections.value;

    public int townReincarnations => record.townReincarnations.value;

    /// <summary>What the next collection brings.</summary>
    public BigInt taxGold { get; private set; }

    /// <summary>Ticks between two collections.</summary>
    public long taxInterval { get; private set; }

    /// <summary>What beginning anew brings.</summary>
    public BigInt reincarnationSouls { get; private set; }

    public bool isTaxCounting => record.taxTimer.isRunning;

    /// <summary>The wait can't begin before the server tells its time.</summary>
    public bool isTaxPending => !record.taxReady.value && record.taxTimer is { isStarted: false } or { isWaitingServer: true };

    /// <summary>In ticks, for showing.</summary>
    public long taxRemaining => record.taxTimer.remainingLocalTicks;

    /// <summary>On the device clock, 0 while nothing is awaited.</summary>
    public long taxEndTime => record.taxTimer.localEndTicks;

    public int collectTaxCheck => collectTaxRequest.check(this, record);

    public bool canCollectTax => collectTaxCheck == ResultCode.Success;

    public int reincarnateCheck => reincarnateRequest.check(this);

    public bool canReincarnateTown => reincarnateCheck == ResultCode.Success;

    public bool collectTax(ResultCallback? callback) => collectTaxRequest.run(this, record, callback);

    public bool reincarnateTown(ResultCallback? callback) => reincarnateRequest.run(this, record, influenceSkill, callback);

    /// <summary>Answers how many found room.</summary>
    public BigInt addPopulation(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount) || isPopulationFull) return 0;
        var before = population;
        if (!setPopulation(before + amount, true))
        {
            Log.criticalError(problem, false, 101);
            return 0;
        }
        var gained = population - before;
        eventPopulationGained?.Invoke(gained);
        root.statistics.add(PlayTotal.populationGained, gained);
        return gained;
    }

    /// <summary>False when nothing changes or the town has no room for so many.</summary>
    public bool setPopulation(BigInt value, bool clamp)
    {
        if (!canChange(ref value, population, maxPopulation, clamp)) return false;
        record.population.value = value;
        recomputeTaxGold();
        recomputeReincarnationSouls();
        eventPopulationChanged?.Invoke();
        return true;
    }

    /// <summary>False when nothing changes or the value is below 1.</summary>
    public bool setInfluence(long value)
    {
        if (value <= 0 || value == influence) return false;
        record.influence.value = value;
        recomputeTaxGold();
        recomputeReincarnationSouls();
        eventInfluenceChanged?.Invoke();
        syncHighestInfluence();
        return true;
    }

    public bool raiseInfluence(int n)
    {
        if (n < 1 || isInfluenceMaxed) return false;
        if (!setInfluence(RateMath.addCapped(influence, n)))
        {
            Log.criticalError(problem, false, 0);
            return false;
        }
        eventInfluenceRaised?.Invoke(n);
        return true;
    }

    internal void recomputeTaxGold() =>
        taxGold = root.hero.statsView.applyTaxGoldBonus(population * taxGoldPerPopulation * influence, false);

    internal void recomputeTaxInterval()
    {
        var cut = root.hero.statsView.taxIntervalCut.secondary;
        taxInterval = fullTaxInterval;
        if (cut >= 1) taxInterval -= RateMath.mulPerMille(taxInterval, cut);
    }

    internal void recomputeReincarnationSouls() =>
        reincarnationSouls = root.hero.statsView.applyTownSoulBonus(population * influence, false) / soulDivisor;

    internal void raiseReincarnated() => eventReincarnated?.Invoke();

    protected override void onBuild()
    {
        base.onBuild();
        record.taxReady.value = true;
    }

    protected override void onStart()
    {
        base.onStart();
        influenceSkill = root.hero.skills.findKind<SkillKind3001>();
        recomputeAll();
        var stats = root.hero.statsView;
        follow(recomputeTaxGold, stats.goldGainBonus, stats.goldGainMultiplier, stats.taxGoldBonus, stats.taxGoldMultiplier);
        follow(recomputeReincarnationSouls, stats.soulGainBonus, stats.soulGainMultiplier, stats.townIncomeBonus, stats.townIncomeMultiplier);
        follow(recomputeTaxInterval, stats.taxIntervalCut);
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        recomputeAll();
        updateTaxTimer();
        syncHighestInfluence();
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        updateTaxTimer();
    }

    static void follow(Action recompute, params ReadOnlySpan<Observable> stats)
    {
        foreach (var stat in stats) stat.changed += _ => recompute();
    }

    void recomputeAll()
    {
        recomputeTaxGold();
        recomputeTaxInterval();
        recomputeReincarnationSouls();
    }

    void updateTaxTimer()
    {
        if (record.taxReady.value) return;
        var timer = record.taxTimer;
        if (!timer.isStarted)
        {
            recomputeTaxInterval();
            timer.startWait(taxInterval, true);
        }
        timer.changeDuration(taxInterval);
        timer.check();
        // Bonuses may have left nothing to wait for.
        if (!timer.isFinished && taxInterval > 0) return;
        record.taxReady.value = true;
        timer.reset();
    }

    void syncHighestInfluence()
    {
        if (highestInfluence >= influence) return;
        record.highestInfluence.value = influence;
        influenceSkill?.updateMaxLevel();
        eventHighestInfluenceChanged?.Invoke();
    }
}
