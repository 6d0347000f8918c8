using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.hero;

/// <summary>
/// A saved spell of the hero. It has charges that come back with time, works for a while after a cast, is raised for
/// gems and lies in a quick slot. Its kind gives the numbers.
/// </summary>
public abstract partial class Spell : GameSection
{
    readonly SpellRecord record;
    readonly SpellLevelUpRequest levelUpRequest = new();
    readonly LevelText texts;

    protected Spell(int id)
    {
        record = createData<SpellRecord>();
        rowHandle = new(id);
        unlock = new(this);
        texts = new(rowHandle.textRow?.desc, fillText);
        setWantsTick(true);
    }

    public event Action<Spell>? eventLevelChanged;

    /// <summary>It was cast, it ended, or it lies in another quick slot.</summary>
    public event Action<Spell>? changed;

    public SpellRowHandle rowHandle { get; }

    public UnlockCondition unlock { get; }

    public abstract SpellStats stats { get; }

    public SpellCollection? collection => parent as SpellCollection;

    public HeroSection? heroSection => collection?.heroSection;

    public int id => rowHandle.boundRow.id;

    public string nameKey => rowHandle.boundRow.name;

    public int level => record.level.value;

    public int maxLevel => rowHandle.boundRow.maxLevel;

    public bool isMaxLevel => level >= maxLevel;

    /// <summary>As with a <see cref="Skill"/>, what was bought or cast stays open.</summary>
    public bool isLocked => level <= record.level.first && castCount == 0 && unlock.isLocked;

    public bool isLearned => !isLocked && level > 0;

    public int castCount => record.castCount.value;

    /// <summary>In gems.</summary>
    public BigInt levelUpPrice => rowHandle.boundRow.levelUpCost;

    public int levelUpAvailability => levelUpRequest.check(this);

    public bool canLevelUp => levelUpAvailability == ResultCode.Success;

    public string currentText => texts.current;

    /// <summary>With what the next level adds.</summary>
    public string nextText => texts.next;

    /// <summary>No buff casts spells by itself yet.</summary>
    public bool isBuffRunning => false;

    public bool levelUp(ResultCallback? callback) => levelUpRequest.run(this, callback);

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(int level, bool clamp)
    {
        if (!canChange(ref level, this.level, maxLevel, clamp)) return false;
        record.level.value = level;
        stats.refresh();
        refreshTexts();
        eventLevelChanged?.Invoke(this);
        return true;
    }

    public void refresh() => stats.refresh();

    public void refreshTexts() => texts.refresh(false, isMaxLevel);

    /// <summary>Fills the description with what this level and the next one give.</summary>
    protected abstract void fillText(LevelText text);

    protected override void onBuild()
    {
        base.onBuild();
        if (rowHandle.boundRow.unlockStage is > 0 and var stage) unlock.requireStage(stage);
    }

    protected override void onStart()
    {
        base.onStart();
        refill();
        refreshTexts();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        dropOtherRecharge();
        // Judged by the first level a higher one would count as full, and lose what has recharged.
        stats.refresh();
        updateRecharge(0);
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        refreshTexts();
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        // In single precision, where a step is whole milliseconds.
        var ticks = (long)(dt * TimeSpan.TicksPerSecond);
        updateRecharge(ticks);
        if (charges > maxCharges) refill();
        updateActive(ticks);
    }

    protected override void onVerify() => expectFirst(record.level);
}

/// <summary>Buys a level for gems. The new level begins with all charges.</summary>
public sealed class SpellLevelUpRequest : CheckedQuery
{
    public int check(Spell spell) =>
        spell.isLocked ? RefusalCode.Locked
        : spell.isMaxLevel ? RefusalCode.Complete
        : spell.root.wallet.getGems() < spell.levelUpPrice ? RefusalCode.GemsShort
        : ResultCode.Success;

    public bool run(Spell spell, ResultCallback? callback)
    {
        if (!start(callback, check(spell))) return false;
        if (!spell.root.wallet.spendGems(spell.levelUpPrice)) return fault(11010001);
        spell.setLevel(spell.level + 1, false);
        spell.refill();
        return succeed();
    }
}
