using Assets.game.tables;
using Assets.Lib.observable;

namespace Assets.game.user.companion;

public sealed class CompanionTraitData : Data
{
    public CompanionTraitData() => level = declareLong(1);

    public Saved<long> level { get; }
}

/// <summary>
/// A lasting strength of a companion. Each level costs souls and lets him begin anew. A trait without an effect is
/// kept for saved games only.
/// </summary>
public class CompanionTrait : GameSection
{
    readonly CompanionTraitData record;
    readonly MaskedLong highestLevel = new();
    readonly TraitPrice price;
    readonly CompanionEffect? effect;
    readonly LevelText texts;
    readonly List<Observable> modifiers = [];

    public CompanionTrait(int id, TraitPrice price, CompanionEffect? effect)
    {
        record = createData<CompanionTraitData>();
        this.price = price;
        this.effect = effect;
        this.id = id;
        info = new(id);
        highestLevel.set(info.row?.maxLevel ?? 0);
        unlockCondition = new(this);
        levelUpCost = new(this);
        texts = new(info.textRow?.desc, fillText);
    }

    public event Action<CompanionTrait>? levelChanged;

    public event Action<CompanionTrait>? maxLevelChanged;

    public int id { get; }

    public TraitRowHandle info { get; }

    public UnlockCondition unlockCondition { get; }

    public LevelUpCost levelUpCost { get; }

    public bool isOpen => effect != null;

    public bool isLocked => unlockCondition.isLocked;

    public bool isMaxLevel => getLevel() >= getMaxLevel();

    public bool canLevelUp => getCompanion().canReincarnate(this);

    public string getDescription() => texts.current;

    /// <summary>With what the next level adds.</summary>
    public string getPreviewDescription() => texts.next;

    /// <summary>0 until the first purchase.</summary>
    public long getLevel() => record.level.value;

    public long getMaxLevel() => highestLevel.get();

    public Companion getCompanion() => ((CompanionTraitList)parent!).getCompanion();

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(long level, bool clampToMax)
    {
        if (!canChange(ref level, getLevel(), getMaxLevel(), clampToMax)) return false;
        record.level.value = level;
        levelUpCost.recompute();
        notifyTraitChanged();
        refreshDescription();
        levelChanged?.Invoke(this);
        return true;
    }

    /// <summary>Only ever raises it.</summary>
    public bool setMaxLevel(long level)
    {
        if (level <= getMaxLevel()) return false;
        highestLevel.set(level);
        refreshAll();
        maxLevelChanged?.Invoke(this);
        return true;
    }

    public void refreshDescription() => texts.refresh(getLevel() == 0, isMaxLevel);

    /// <summary>What follows the trait recomputes.</summary>
    public void notifyTraitChanged()
    {
        foreach (var modifier in modifiers) modifier.notify();
    }

    /// <summary>In souls, from this level to the next.</summary>
    internal BigInt priceOf(long level) => price.of(level, getMaxLevel(), getCompanion());

    protected virtual BigInt amountAt(long level) => effect!.amount * level;

    protected override void onBuild()
    {
        base.onBuild();
        if (effect != null) modifiers.AddRange(effect.attach(getCompanion(), () => amountAt(getLevel())));
    }

    protected override void onStart()
    {
        base.onStart();
        refreshAll();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        notifyTraitChanged();
        refreshAll();
    }

    protected override void onVerify() => expectFirst(record.level);

    void refreshAll()
    {
        if (!isOpen) return;
        levelUpCost.recompute();
        refreshDescription();
    }

    void fillText(LevelText text) => text.set("0", amountAt(getLevel()), amountAt(levelUpCost.getNextLevel()), effect!.format);
}

/// <summary>The next level of a trait and its price in souls.</summary>
public sealed class LevelUpCost : LevelUpPlan
{
    readonly CompanionTrait trait;

    public LevelUpCost(CompanionTrait trait) : base(null)
    {
        this.trait = trait;
        useCostFunction(trait.priceOf);
    }

    protected override long level => trait.getLevel();

    protected override long maxLevel => trait.getMaxLevel();

    public long getNextLevel() => targetLevel;

    public BigInt getCost() => totalCost;
}
