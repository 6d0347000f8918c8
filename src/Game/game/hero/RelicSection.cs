using Assets.data.user;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.hero;

public sealed class RelicData : Data
{
    public RelicData()
    {
        level = declareInt(1, first: 1);
        ownedState = declareInt(2);
    }

    public Saved<int> level { get; }
    public Saved<int> ownedState { get; }
}

/// <summary>
/// A thing of power that the player buys once and then raises level by level, both for gems. It works only while it
/// is owned; its kind says how.
/// </summary>
public abstract class RelicSection : GameSection
{
    public const int NotOwned = 0;
    public const int Owned = 1;

    readonly RelicData record;
    readonly RelicBuyRequest buyRequest = new();
    readonly RelicLevelUpRequest levelUpRequest = new();
    readonly LevelText texts;

    protected RelicSection(int id)
    {
        record = createData<RelicData>();
        info = new(id);
        unlock = new(this);
        levelUpCost = new(this);
        texts = new(info.textRow?.desc, fillDescription);
        view = new(this);
    }

    public event Action<RelicSection>? levelChanged;

    /// <summary>The player bought a level.</summary>
    public event Action<RelicSection>? levelUpDone;

    public RelicRowHandle info { get; }

    public UnlockCondition unlock { get; }

    public RelicLevelUpCost levelUpCost { get; }

    /// <summary>What the relic does to numbers elsewhere.</summary>
    public StatCtrl<RelicSection> view { get; }

    public int id => info.boundRow.id;

    public int level => record.level.value;

    public int maxLevel => info.boundRow.maxLevel;

    public bool isMaxLevel => level >= maxLevel;

    public bool isOwned => record.ownedState.value == Owned;

    public bool isNotOwned => record.ownedState.value == NotOwned;

    /// <summary>As with a <see cref="Skill"/>, what was bought stays open.</summary>
    public bool isLocked => !isOwned && unlock.isLocked;

    public int buyCheck => buyRequest.checkBuy(this);

    public bool canBuy => buyCheck == ResultCode.Success;

    public int levelUpCheck => levelUpRequest.checkLevelUp(this);

    public bool canLevelUp => levelUpCheck == ResultCode.Success;

    public string description => texts.current;

    /// <summary>With what the next level adds.</summary>
    public string nextDescription => texts.next;

    public RelicCollection? collection => parent as RelicCollection;

    public HeroSection? heroSection => collection?.hero;

    protected int targetLevel => (int)levelUpCost.targetLevel;

    public bool buy(ResultCallback? callback) => buyRequest.buy(this, callback);

    public bool levelUp(ResultCallback? callback) => levelUpRequest.levelUp(this, callback);

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(int level, bool clamp)
    {
        if (!canChange(ref level, this.level, maxLevel, clamp)) return false;
        record.level.value = level;
        levelUpCost.recompute();
        view.refresh();
        updateDescriptions();
        levelChanged?.Invoke(this);
        return true;
    }

    /// <summary>False when nothing changes. What is owned stays owned.</summary>
    public bool setOwnedState(int state)
    {
        if (state == record.ownedState.value || isOwned) return false;
        record.ownedState.value = state;
        view.refresh();
        return true;
    }

    public void refresh() => view.refresh();

    public void updateDescriptions() => texts.refresh(false, isMaxLevel);

    internal void notifyLevelUp()
    {
        levelUpDone?.Invoke(this);
        collection?.notifyRelicChanged(this);
    }

    /// <summary>A function for a number elsewhere that works only while the relic is owned.</summary>
    protected ValueModifier<T> whileOwned<T>(Func<T, T> change) => view.addModifier<T>(value => isOwned ? change(value) : value);

    /// <summary>Fills the description with what <see cref="level"/> and <see cref="targetLevel"/> give.</summary>
    protected abstract void fillDescription(LevelText text);

    protected override void onBuild()
    {
        base.onBuild();
        if (info.boundRow.unlockStage is > 0 and var stage) unlock.requireStage(stage);
    }

    protected override void onStart()
    {
        base.onStart();
        levelUpCost.recompute();
        updateDescriptions();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        levelUpCost.recompute();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        updateDescriptions();
    }

    protected override void onVerify()
    {
        expectFirst(record.level);
        expectFirst(record.ownedState);
    }
}
