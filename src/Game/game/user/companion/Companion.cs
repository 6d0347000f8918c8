using Assets.game.tables;
using static Assets.game.user.companion.CompanionEffect;
using static Assets.game.user.companion.EffectFormat;

namespace Assets.game.user.companion;

/// <summary>
/// A friend who fights beside the hero once he is hired. He gains levels in battle, and may begin anew at level 1 to
/// improve one of his traits for good.
/// </summary>
public abstract partial class Companion : GameSection
{
    readonly CompanionData record;
    readonly CompanionStatCalculator calculator;
    readonly CompanionStatSheet stats;
    readonly CompanionHireOperation hireOperation = new();
    readonly CompanionReincarnateOperation reincarnateOperation = new();

    protected Companion(int id, CompanionStatCalculator calculator)
    {
        record = createData<CompanionData>();
        this.calculator = calculator;
        info = new(id);
        unlockCondition = new(this);
        if (info.boundRow.unlockStage is > 0 and var stage) unlockCondition.requireStage(stage);
        stats = new(this);
        // They change each other's numbers, so the later ones must find the former built.
        skills = own(101, new CompanionSkillList());
        traits = own(201, new CompanionTraitList());
        equipment = own(301, new CompanionEquipmentList());
        autoLevel = new(this, record.autoLevelWait);
    }

    public event Action<Companion>? hired;

    /// <summary>With the number of levels.</summary>
    public event Action<Companion, long>? levelledUp;

    public event Action<Companion, CompanionTrait>? traitLevelled;

    public CompanionRowHandle info { get; }

    public UnlockCondition unlockCondition { get; }

    public CompanionSkillList skills { get; }

    public CompanionTraitList traits { get; }

    public CompanionEquipmentList equipment { get; }

    public CompanionAutoLevel autoLevel { get; }

    /// <summary>As with a <see cref="hero.Skill"/>, what was bought stays open.</summary>
    public bool isLocked => !isHired && unlockCondition.isLocked;

    public bool isHired => record.hirePrice.value > 0;

    /// <summary>Descriptions tell what the next level brings.</summary>
    public bool showsStatGains => isHired;

    public bool canHire => checkHire() == ResultCode.Success;

    public CompanionSection getSection() => (CompanionSection)parent!;

    public int getKindId() => info.rowId;

    /// <summary>In gems.</summary>
    public int getHireCost() => info.boundRow.gemCost;

    public int getReincarnationCount() => record.reincarnationCount.value;

    public CompanionStatCalculator getCalculator() => calculator;

    public CompanionStatSheet getStats() => stats;

    public int checkHire() => hireOperation.check(this);

    public bool hire(ResultCallback? callback) => hireOperation.run(this, callback);

    public int checkReincarnate(CompanionTrait? trait) => reincarnateOperation.check(this, trait);

    public bool canReincarnate(CompanionTrait? trait) => checkReincarnate(trait) == ResultCode.Success;

    /// <summary>Improves a trait for souls; the companion begins at level 1 again.</summary>
    public bool reincarnate(CompanionTrait? trait, ResultCallback? callback) => reincarnateOperation.run(this, trait, callback);

    /// <summary>All numbers recompute.</summary>
    public void refreshStats()
    {
        stats.refresh();
        skills.refreshSkills();
        traits.notifyAll();
        equipment.refreshEquipment();
    }

    internal void join(int pricePaid)
    {
        record.hirePrice.value = Math.Max(1, pricePaid);
        applyHirePrice();
        hired?.Invoke(this);
        getSection().relayHired(this);
    }

    internal void beginAnew(CompanionTrait improved)
    {
        resetExp();
        setLevel(1, true);
        record.reincarnationCount.value = RateMath.addCapped(record.reincarnationCount.value, 1);
        traitLevelled?.Invoke(this, improved);
        getSection().relayTraitLevelled(this, improved);
    }

    /// <summary>What every companion can wear.</summary>
    protected void offerCommonEquipment() => equipment
        .registerEquipment(new(301, add(12_000, thousandths, c => c.getStats().hp)))
        .registerEquipment(new(401, add(200_000, thousandths, c => c.getStats().moveSpeed)))
        .registerEquipment(new(101, increase(1000, factor, c => c.root.hero.bow.view.sharedFactor)))
        .registerEquipment(new(201, decrease(500, percent, c => c.getStats().expMultiplier)));

    protected override void onStart()
    {
        base.onStart();
        refreshStatTexts();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        applyHirePrice();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        autoLevel.update();
        refreshStatTexts();
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        autoLevel.update();
    }

    protected override void onVerify()
    {
        expectFirst(record.level);
        expectFirst(record.exp);
        expectFirst(record.hirePrice);
    }

    void applyHirePrice()
    {
        setWantsTick(isHired);
        stats.refresh();
        refreshStatTexts();
    }
}
