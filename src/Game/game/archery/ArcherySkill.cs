using Assets.data.user;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.archery;

public sealed class ArcherySkillRecord : Data
{
    public ArcherySkillRecord()
    {
        level = declareLong(1, first: 1);
        learnState = declareInt(2);
        levelUpAmount = declareInt(20001, first: 1);
    }

    public Saved<long> level { get; }
    public Saved<int> learnState { get; }
    public Saved<int> levelUpAmount { get; }
}

/// <summary>
/// Something about shooting that the hero learns for gold and then gets better at, until the end of his life. It raises
/// his numbers while it is active.
/// </summary>
public abstract class ArcherySkill : GameSection
{
    public const int NotLearned = 0;
    public const int Active = 1;

    /// <summary>Learned, without an effect.</summary>
    public const int Inactive = 2;

    readonly ArcherySkillRecord record;
    readonly LearnArcherySkillCommand learnCommand = new();
    readonly LevelUpArcherySkillCommand levelUpCommand = new();
    readonly LevelText texts;
    readonly List<Observable> bonuses = [];

    protected ArcherySkill(int id)
    {
        record = createData<ArcherySkillRecord>();
        info = new(id);
        unlockCondition = new(this);
        levelUpAmount = new LevelStepSelector().setLimit(maxLevel).setAllowMax(true);
        prices = new(this);
        texts = new(info.textRow?.desc, fillDescription);
        stats = new(this);
    }

    /// <summary>The player bought levels.</summary>
    public event Action<ArcherySkill>? levelGained;

    /// <summary>With the old and the new level.</summary>
    public event Action<ArcherySkill, long, long>? levelChanged;

    public ArcherySkillRowHandle info { get; }

    public UnlockCondition unlockCondition { get; }

    public LevelStepSelector levelUpAmount { get; }

    public ArcherySkillPrices prices { get; }

    public ArcherySkillList? skillList => parent as ArcherySkillList;

    public int skillId => info.boundRow.id;

    public long level => record.level.value;

    public long maxLevel => info.boundRow.maxLevel;

    public bool isMaxLevel => level >= maxLevel;

    /// <summary>What was learned stays open, even if its stage comes later in this version of the game.</summary>
    public bool isLocked => isNotLearned && unlockCondition.isLocked;

    public bool isNotLearned => record.learnState.value == NotLearned;

    public bool isLearned => record.learnState.value != NotLearned;

    public int learnCheck => learnCommand.check(this);

    public bool canLearn => learnCheck == ResultCode.Success;

    public int levelUpCheck => levelUpCommand.check(this);

    public bool canLevelUp => levelUpCheck == ResultCode.Success;

    public string description => texts.current;

    /// <summary>With what the next purchase adds.</summary>
    public string nextLevelDescription => texts.next;

    /// <summary>The skill's own numbers, which it adds to the hero's.</summary>
    protected StatCtrl<ArcherySkill> stats { get; }

    public bool learn(ResultCallback? callback) => learnCommand.run(this, callback);

    public bool levelUp(ResultCallback? callback) => levelUpCommand.run(this, callback);

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(long value, bool clampToMax)
    {
        if (!canChange(ref value, level, maxLevel, clampToMax, lowest: 1)) return false;
        var old = level;
        record.level.value = value;
        stats.refresh();
        prices.recompute();
        refreshDescription();
        levelChanged?.Invoke(this, old, value);
        return true;
    }

    /// <summary>False when nothing changes.</summary>
    public bool setLearnState(int state)
    {
        if (state == record.learnState.value) return false;
        record.learnState.value = state;
        applyLearnState();
        return true;
    }

    public bool clearLearnState() => setLearnState(NotLearned);

    public void refreshStats() => stats.refresh();

    public void refreshDescription() => texts.refresh(false, isMaxLevel);

    internal void notifyLevelGained(long gained)
    {
        levelGained?.Invoke(this);
        skillList?.raiseLevelGained(this, gained);
    }

    /// <summary>Names, by <see cref="raise"/>, what the skill does while it is active.</summary>
    protected abstract void registerBonuses();

    protected void raise<T>(ReactValue<T> target, ReactValue<T> bonus, Func<T, T, T> combine)
    {
        // It stays attached, so that a rate applies before what a buff adds, whichever of them came first.
        var modifier = bonus.combiner((value, more) => record.learnState.value == Active ? combine(value, more) : value);
        target.addModifier(modifier);
        bonuses.Add(modifier);
    }

    /// <summary>Fills the description with what <see cref="level"/> and the level of the next purchase give.</summary>
    protected abstract void fillDescription(LevelText text);

    protected override void onBuild()
    {
        base.onBuild();
        if (info.boundRow.unlockStage is > 0 and var stage) unlockCondition.requireStage(stage);
    }

    protected override void onStart()
    {
        base.onStart();
        registerBonuses();
        prices.recompute();
        refreshDescription();
    }

    protected override void onPrepareSave()
    {
        base.onPrepareSave();
        record.levelUpAmount.value = levelUpAmount.step;
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        levelUpAmount.selectStep(record.levelUpAmount.value);
        prices.recompute();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        refreshDescription();
        applyLearnState();
    }

    protected override void onVerify()
    {
        expectFirst(record.level);
        expectFirst(record.learnState);
    }

    void applyLearnState()
    {
        stats.refresh();
        foreach (var bonus in bonuses) bonus.notify();
    }
}
