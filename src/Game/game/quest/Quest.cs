using Assets.data.table;
using Assets.Framework.res;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.game.quest;

public class QuestStepRecord : Data
{
    public QuestStepRecord() => step = declareInt(1);

    public Saved<int> step { get; }
}

/// <summary>
/// A task in steps, each with its own goal and a reward in gems. A quest without a number of steps goes on for
/// ever.
/// </summary>
public abstract class Quest : GameSection
{
    /// <summary>Sorts complete quests behind all others.</summary>
    const int completeKey = 0x3FFF_FFFF;

    readonly QuestClaimRequest claimRequest = new();
    readonly TextFormatter formatter;
    bool progressDirty = true;
    float cachedRatio;
    string cachedText = "";

    /// <summary>Without an icon's name the row has one.</summary>
    protected Quest(int id, string? iconName = null)
    {
        row = new(id);
        stepRecord = createStepRecord();
        formatter = new(row.textRow?.desc);
        icon = new(ResNames.questIcons + (iconName ?? row.boundRow.name));
    }

    public event Action<Quest>? eventStepChanged;

    public QuestRowHandle row { get; }

    public SpriteAssetHandle icon { get; }

    public string description { get; private set; } = "";

    public QuestBook? book => parent as QuestBook;

    /// <summary>Less than 1 for a quest without an end.</summary>
    public virtual int stepCount => row.boundRow.maxLevel;

    /// <summary>Steps whose reward was claimed.</summary>
    public int step => stepRecord.step.value;

    /// <summary>The step that is shown: the last one, once the quest is complete.</summary>
    public int currentStepIndex => isComplete ? step - 1 : step;

    public bool isComplete => stepCount >= 1 && step >= stepCount;

    /// <summary>In gems.</summary>
    public int reward => rewardOfStep(step);

    /// <summary>The reward is paid only after an advert.</summary>
    public virtual bool needsAd => false;

    /// <summary>Waits for the server to tell its time.</summary>
    public virtual bool isWaiting => false;

    public abstract bool isGoalReached { get; }

    /// <summary>1 when the reward can be had, otherwise why not.</summary>
    public int claimState => claimRequest.check(this);

    public bool canClaim => claimState == ResultCode.Success;

    public int sortKey => row.rowId + (isComplete ? completeKey : 0);

    /// <summary>How far the current step is, from 0 to 1 and in words.</summary>
    public float progressRatio
    {
        get
        {
            refreshProgress();
            return cachedRatio;
        }
    }

    public string progressText
    {
        get
        {
            refreshProgress();
            return cachedText;
        }
    }

    protected QuestStepRecord stepRecord { get; }

    /// <summary>True when the reward was paid or an advert runs for it.</summary>
    public bool claim(ResultCallback? callback) => claimRequest.query(this, callback);

    /// <summary>False when nothing changes or there is no such step.</summary>
    public bool setStep(int n, bool clamp)
    {
        if (!canChange(ref n, step, stepCount > 0 ? stepCount : int.MaxValue, clamp)) return false;
        stepRecord.step.value = n;
        refreshDescription();
        markDirty();
        eventStepChanged?.Invoke(this);
        return true;
    }

    internal void afterClaim()
    {
        onClaimed();
        book?.onQuestClaimed(this);
        if (isComplete) unsubscribe();
    }

    protected virtual int rewardOfStep(int step) => row.boundRow.rewardGems;

    /// <summary>Makes the record. It runs in the constructor, before the kind's own.</summary>
    protected virtual QuestStepRecord createStepRecord() => createData<QuestStepRecord>();

    /// <summary>Starts listening to what the quest counts.</summary>
    protected virtual void subscribe() { }

    protected virtual void unsubscribe() { }

    protected virtual void refreshTarget() { }

    protected virtual void fillDescription() { }

    protected abstract (float ratio, string text) computeProgress();

    protected virtual void onClaimed() { }

    /// <summary>What the quest counts has changed. A complete quest keeps its last progress.</summary>
    protected void markDirty()
    {
        if (!isComplete) progressDirty = true;
    }

    protected void refreshDescription()
    {
        refreshTarget();
        fillDescription();
        description = formatter.build();
    }

    protected void setPlaceholder(string key, string value) => formatter.setFree(key, value);

    protected void setHighlightedPlaceholder(string key, string value) => formatter.setFree(key, LevelText.highlight(value));

    protected override void onStart()
    {
        base.onStart();
        refreshDescription();
        subscribe();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        if (isComplete) unsubscribe();
        refreshDescription();
        progressDirty = true;
    }

    void refreshProgress()
    {
        if (!progressDirty) return;
        (cachedRatio, cachedText) = computeProgress();
        progressDirty = false;
    }
}
