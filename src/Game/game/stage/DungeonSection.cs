using System.Text;
using Assets.data.table;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.game.stage;

/// <summary>
/// A side battle with floors of its own, a few entries a day and, for some, a prize at the end. Its components keep
/// the parts of that.
/// </summary>
public abstract class DungeonSection : GameSection
{
    readonly List<DungeonComponent> components = [];
    readonly TextFormatter template;

    protected DungeonSection(int dungeonId, DungeonTickets tickets)
    {
        info = new(dungeonId);
        unlockCondition = new(this);
        if (info.boundRow.unlockStage is > 0 and var stage) unlockCondition.requireStage(stage);
        levelComponent = addComponent(1, new DungeonFloors());
        entryComponent = addComponent(101, tickets);
        template = new(info.textRow?.desc);
        extraInfo = whoEnters(info.boundRow);
    }

    /// <summary>A run has begun.</summary>
    public event Action? entered;

    /// <summary>With the floor.</summary>
    public event Action<long>? levelCleared;

    /// <summary>With the floor. Raised before <see cref="levelCleared"/>.</summary>
    public event Action<long>? newBestLevel;

    public DungeonRowHandle info { get; }

    public UnlockCondition unlockCondition { get; }

    public DungeonFloors levelComponent { get; }

    public DungeonTickets entryComponent { get; }

    /// <summary>None for a dungeon without a wheel.</summary>
    public virtual DungeonRewardRoll? rewardComponent => null;

    public int dungeonId => info.boundRow.id;

    /// <summary>Who has been there may come back, even if its stage comes later in this version of the game.</summary>
    public bool isLocked => levelComponent.getRunCount() == 0 && unlockCondition.isLocked;

    /// <summary>1 when the player may enter.</summary>
    public int entryCheck
    {
        get
        {
            if (isLocked) return RefusalCode.Locked;
            foreach (var component in components)
                if (component.entryCheck is not ResultCode.Success and var code) return code;
            return ResultCode.Success;
        }
    }

    public bool canEnter => entryCheck == ResultCode.Success;

    public bool hasRecharge => entryComponent.getRechargeDuration() > 0;

    public bool hasLeaderboard => info.boundRow.leaderboardId > 0;

    /// <summary>Who may enter; empty when the table doesn't say.</summary>
    public string extraInfo { get; }

    /// <summary>With what can be won.</summary>
    public string description { get; private set; } = "";

    public DungeonListSection dungeonList => (DungeonListSection)parent!;

    public void notifyEntered()
    {
        foreach (var component in components) component.onEntered();
        entered?.Invoke();
    }

    public void onLevelCleared(long level)
    {
        foreach (var component in components) component.onLevelCleared(level);
        levelCleared?.Invoke(level);
    }

    public void refreshDescription() => description = buildDescription();

    internal void onNewBestLevel(long level) => newBestLevel?.Invoke(level);

    protected T addComponent<T>(int key, T component) where T : DungeonComponent
    {
        components.Add(component);
        return own(key, component);
    }

    /// <summary>Fills the places of the description.</summary>
    protected virtual void fillDescription() { }

    protected void setHighlightedValue(string key, string value) => template.setFree(key, LevelText.highlight(value));

    protected override void onStartChildren()
    {
        base.onStartChildren();
        refreshTexts();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        refreshTexts();
    }

    static string whoEnters(DungeonRow row)
    {
        var texts = GameTableRegistry.Inst.textRegistry.u220;
        string?[] names = [row.conditionA ? texts.getText(11) : null, row.conditionB ? texts.getText(12) : null];
        if (Array.TrueForAll(names, name => name == null)) return "";
        var sentence = new TextFormatter(texts.getText(10));
        sentence.setFree("v", string.Join(", ", names.Where(name => name != null)));
        return sentence.build();
    }

    void refreshTexts()
    {
        rewardComponent?.refreshEntries();
        refreshDescription();
    }

    string buildDescription()
    {
        fillDescription();
        var text = new StringBuilder(template.build()).Append("\n\n");
        if (extraInfo != "") text.Append(extraInfo).Append('\n');
        if (rewardComponent is { } reward)
        {
            reward.appendLastReward(text);
            text.Append('\n');
            reward.appendChanceText(text);
        }
        return text.ToString();
    }
}

/// <summary>A part of a dungeon. It has a say in who enters and hears of all that happens there.</summary>
public abstract class DungeonComponent : GameSection
{
    public DungeonSection dungeon => (DungeonSection)parent!;

    /// <summary>1 when nothing is in the player's way.</summary>
    public virtual int entryCheck => ResultCode.Success;

    public bool canEnter => entryCheck == ResultCode.Success;

    public virtual void onEntered() { }

    public virtual void onLevelCleared(long level) { }
}
