using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.arrow;

public sealed class ArrowEnchantRecord : Data
{
    public ArrowEnchantRecord() => level = declareInt(1);

    public Saved<int> level { get; }
}

/// <summary>
/// A lasting improvement of one number of an arrow. Each level takes hours and souls, the more the higher its tier
/// of 1 to 5.
/// </summary>
public abstract class ArrowEnchant : GameSection
{
    const long msPerTier = 3_600_000;
    const int soulsPerTier = 500;

    readonly ArrowEnchantRecord record;

    protected ArrowEnchant(int id, int amountPerLevel, int maxLevel, int costTier)
    {
        record = createData<ArrowEnchantRecord>();
        enchantId = id;
        info = new(id);
        this.amountPerLevel = amountPerLevel;
        this.maxLevel = maxLevel;
        this.costTier = costTier;
    }

    public int enchantId { get; }

    public ArrowEnchantRowHandle info { get; }

    public int level => record.level.value;

    public int maxLevel { get; }

    public bool isMaxLevel => level >= maxLevel;

    public long waitMs => costTier * msPerTier;

    public BigInt soulPrice => costTier * soulsPerTier;

    /// <summary>For ending the wait at once.</summary>
    public int skipGemPrice => costTier * 5 + 25;

    public ArrowSection ownerArrow => ((ArrowEnchants)parent!).ownerArrow;

    public bool isEnchanting => ownerArrow.collection.enchanting.isEnchanting(this);

    /// <summary>What the arrow's number is now.</summary>
    public string valueString { get; private set; } = "";

    /// <summary>What the next level changes, with its sign.</summary>
    public string increaseString { get; private set; } = "";

    protected int amountPerLevel { get; }

    protected int totalAmount => level * amountPerLevel;

    int costTier { get; }

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(int value)
    {
        if (value == level || value < 0 || value > maxLevel) return false;
        record.level.value = value;
        applyLevel();
        refreshTexts();
        return true;
    }

    /// <summary>What souls a step of so many ticks has cost, whatever it was.</summary>
    internal static BigInt soulsOf(long ticks) => Lib.time.TimeUnits.ticksToMs(ticks) / msPerTier * soulsPerTier;

    /// <summary>Lets the arrow's number follow the level.</summary>
    protected abstract void applyLevel();

    protected abstract string valueText();

    protected abstract string increaseText();

    protected void refreshTexts()
    {
        valueString = valueText();
        increaseString = increaseText();
    }

    protected override void onStart()
    {
        base.onStart();
        refreshTexts();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        applyLevel();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        refreshTexts();
    }
}
