using Assets.data.user;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.hero;

public sealed class SkillRecord : Data
{
    public SkillRecord()
    {
        level = declareLong(1);
        levelUpStep = declareInt(10001, first: 1);
    }

    public Saved<long> level { get; }
    public Saved<int> levelUpStep { get; }
}

/// <summary>
/// A lasting upgrade that the player buys with souls, level by level. Its kind says what a level costs, and which
/// number of the hero, the bow or the town it raises.
/// </summary>
public abstract class Skill : GameSection, ILevelled
{
    readonly SkillRecord record;
    readonly MaskedLong limit = new();
    readonly SkillLevelUpRequest levelUpRequest = new();
    readonly LevelText texts;

    protected Skill(int id, Action<LevelUpPlan> price)
    {
        record = createData<SkillRecord>();
        row = new(id);
        limit.set(row.boundRow.maxLevel);
        unlockCondition = new(this);
        stepSelector = new LevelStepSelector().setLimit(maxLevel).setAllowMax(true);
        costCalculator = new(this);
        price(costCalculator);
        texts = new(row.textRow?.desc, fillText);
        observers = new(this);
    }

    public event Action<Skill>? levelChanged;

    /// <summary>The player bought levels.</summary>
    public event Action<Skill>? levelledUp;

    public event Action<Skill>? maxLevelChanged;

    public SkillRowHandle row { get; }

    public UnlockCondition unlockCondition { get; }

    public LevelStepSelector stepSelector { get; }

    public SkillLevelUpPlan costCalculator { get; }

    /// <summary>What the skill does to numbers elsewhere.</summary>
    public StatCtrl<Skill> observers { get; }

    public int id => row.boundRow.id;

    public string name => row.boundRow.name;

    /// <summary>0 until it is bought.</summary>
    public long level => record.level.value;

    public long maxLevel => limit.get();

    public bool isMaxLevel => level >= maxLevel;

    /// <summary>What was bought stays open, even if its stage comes later in this version of the game.</summary>
    public bool isLocked => level == 0 && unlockCondition.isLocked;

    public int levelUpAvailability => levelUpRequest.check(this);

    public bool canLevelUp => levelUpAvailability == ResultCode.Success;

    public string currentText => texts.current;

    /// <summary>With what the next purchase adds.</summary>
    public string nextText => texts.next;

    public SkillBook? book => parent as SkillBook;

    public HeroSection? heroSection => book?.heroSection;

    LevelStepSelector ILevelled.levelStep => stepSelector;

    protected long targetLevel => costCalculator.targetLevel;

    public bool levelUp(ResultCallback? callback) => levelUpRequest.run(this, callback);

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(long level, bool clampToMax)
    {
        if (!canChange(ref level, this.level, maxLevel, clampToMax)) return false;
        record.level.value = level;
        costCalculator.recompute();
        observers.refresh();
        refreshTexts();
        levelChanged?.Invoke(this);
        return true;
    }

    /// <summary>The highest level never falls.</summary>
    public bool raiseMaxLevel(long level)
    {
        if (level <= maxLevel) return false;
        limit.set(level);
        stepSelector.setLimit(level).setAllowMax(true);
        costCalculator.recompute();
        maxLevelChanged?.Invoke(this);
        return true;
    }

    /// <summary>For skills whose highest level follows the player's progress.</summary>
    public virtual void updateMaxLevel() { }

    public void refresh() => observers.refresh();

    public void refreshTexts() => texts.refresh(level == 0, isMaxLevel);

    internal void notifyLevelledUp()
    {
        onLevelledUp();
        levelledUp?.Invoke(this);
    }

    /// <summary>Puts a function of the level into a number elsewhere; for <see cref="onBuild"/>.</summary>
    protected void modify<T>(ReactValue<T> target, Func<T, T> change) => target.addModifier(observers.addModifier(change));

    /// <summary>Fills the description with what <see cref="level"/> and <see cref="targetLevel"/> give.</summary>
    protected abstract void fillText(LevelText text);

    protected virtual void onLevelledUp() { }

    protected override void onBuild()
    {
        base.onBuild();
        if (row.boundRow.unlockStage is > 0 and var stage) unlockCondition.requireStage(stage);
    }

    protected override void onStart()
    {
        base.onStart();
        costCalculator.recompute();
    }

    protected override void onStartChildren()
    {
        base.onStartChildren();
        updateMaxLevel();
        refreshTexts();
    }

    protected override void onPrepareSave()
    {
        base.onPrepareSave();
        record.levelUpStep.value = stepSelector.step;
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        updateMaxLevel();
        // What was bought counts in full, even if this version of the game sells fewer levels.
        raiseMaxLevel(level);
        stepSelector.selectStep(record.levelUpStep.value);
        costCalculator.recompute();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        refreshTexts();
    }

    protected override void onVerify() => expectFirst(record.level);
}

public sealed class SkillLevelUpRequest : CheckedQuery
{
    public int check(Skill skill) =>
        skill.isLocked ? RefusalCode.Locked
        : skill.isMaxLevel ? RefusalCode.Complete
        : skill.root.wallet.getSouls() < skill.costCalculator.totalCost ? RefusalCode.SoulsShort
        : ResultCode.Success;

    public bool run(Skill skill, ResultCallback? callback)
    {
        if (!start(callback, check(skill))) return false;
        var target = skill.costCalculator.targetLevel;
        if (target <= skill.level) return fault(11030001);
        if (!skill.root.wallet.spendSouls(skill.costCalculator.totalCost)) return fault(11030002);
        skill.setLevel(target, false);
        skill.notifyLevelledUp();
        return succeed();
    }
}
