using System.Text;
using Assets.data.table;
using Assets.game.tables;
using Assets.Lib.text;

namespace Assets.game.stage;

public sealed class DungeonRewardRollData : Data
{
    public const int NothingRolled = -1;

    public DungeonRewardRollData()
    {
        rolls = declareIntArray(1, length: 16);
        nextIndex = declareInt(2, first: NothingRolled);
        totalWeight = declareInt(10001);
        lastId = declareInt(10002);
        lastAmount = declareInt(10003);
    }

    public SavedInts rolls { get; }

    /// <summary>The one to use next.</summary>
    public Saved<int> nextIndex { get; }

    /// <summary>Of the prizes for which the numbers were rolled.</summary>
    public Saved<int> totalWeight { get; }

    /// <summary>0 before the first.</summary>
    public Saved<int> lastId { get; }

    public Saved<int> lastAmount { get; }
}

/// <summary>
/// Draws a dungeon's prize. The next numbers are rolled in advance and saved, so loading the game anew brings no
/// better luck.
/// </summary>
public sealed class DungeonRewardRoll : DungeonComponent
{
    readonly DungeonRewardRollData record;
    readonly List<RewardEntry> entries = [];
    readonly TextFormatter lastReward = new(GameTableRegistry.Inst.textRegistry.u220.getText(101));
    readonly Func<int, int, string> lastRewardText;
    int totalWeight;
    string chanceText = "";

    /// <summary>The function names a prize by its id and the value that it had.</summary>
    public DungeonRewardRoll(Func<int, int, string> lastRewardText)
    {
        record = createData<DungeonRewardRollData>();
        this.lastRewardText = lastRewardText;
    }

    public IReadOnlyList<RewardEntry> getEntries() => entries;

    public int getTotalWeight() => totalWeight;

    /// <summary>Only while the player's data is being built.</summary>
    public DungeonRewardRoll addEntry(RewardEntry entry)
    {
        if (isNew) entries.Add(entry);
        return this;
    }

    public RewardEntry? findEntry(int id) => entries.find(id, static (entry, id) => entry.id == id);

    public int getChancePermille(int id) =>
        totalWeight > 0 && findEntry(id) is { } entry ? (int)(entry.weight * 1000L / totalWeight) : 0;

    /// <summary>The most valuable prize, by its row.</summary>
    public RewardEntry? getBestEntry() => entries.MaxBy(entry => entry.rowAmount);

    public RewardEntry? drawNext()
    {
        if (entries.Count == 0) return null;
        // Outside the row if nothing was rolled yet, or if somebody wrote into the file.
        if ((uint)record.nextIndex.value >= record.rolls.length && !reroll()) return null;
        var rolled = record.rolls[record.nextIndex.value++];
        // At once, so that the next save holds them.
        if (record.nextIndex.value >= record.rolls.length) reroll();
        foreach (var entry in entries)
        {
            rolled -= entry.weight;
            if (rolled >= 0) continue;
            remember(entry);
            return entry;
        }
        return null;
    }

    public bool reroll()
    {
        if (isNew)
        {
            Log.error("The prizes of a dungeon aren't known yet.");
            return false;
        }
        for (var i = 0; i < record.rolls.length; i++) record.rolls[i] = Rand.next(0, totalWeight);
        record.nextIndex.value = 0;
        return true;
    }

    /// <summary>False when all names stay.</summary>
    public bool refreshEntries()
    {
        var changed = false;
        foreach (var entry in entries) changed |= entry.refreshName();
        if (changed) buildChanceText();
        return changed;
    }

    public void appendChanceText(StringBuilder text) => text.Append(chanceText);

    public void appendLastReward(StringBuilder text)
    {
        if (record.lastId.value < 1) return;
        lastReward.setFree("v", lastRewardText(record.lastId.value, record.lastAmount.value));
        text.Append(lastReward.build()).Append('\n');
    }

    protected override void onStart()
    {
        base.onStart();
        totalWeight = entries.Sum(entry => entry.weight);
        buildChanceText();
        reroll();
    }

    protected override void onPrepareSave()
    {
        base.onPrepareSave();
        record.totalWeight.value = totalWeight;
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        if (record.totalWeight.value != totalWeight) reroll();
    }

    void remember(RewardEntry entry)
    {
        var value = (int)Math.Min(int.MaxValue, entry.amount);
        if (record.lastId.value == entry.id && record.lastAmount.value == value) return;
        (record.lastId.value, record.lastAmount.value) = (entry.id, value);
        dungeon.refreshDescription();
    }

    void buildChanceText()
    {
        if (entries.Count == 0) return;
        var text = new StringBuilder().Append('<').Append(GameTableRegistry.Inst.textRegistry.u060.getText(20001)).Append('>');
        foreach (var entry in entries)
            text.Append('\n').Append(entry.name).Append(" [00FF00]").Append(PercentFormat.perMille(getChancePermille(entry.id))).Append("[-]");
        chanceText = text.Append('\n').ToString();
    }
}

/// <summary>A prize with its weight among the others.</summary>
public class RewardEntry(int id, int weight)
{
    readonly ResourceRowHandle row = new(id);
    string? shownName;

    public int id { get; } = id;

    public int weight { get; } = weight;

    public int rowAmount => row.row?.amount ?? 0;

    /// <summary>What the prize is worth now.</summary>
    public virtual long amount => rowAmount;

    public string name
    {
        get
        {
            if (shownName == null) refreshName();
            return shownName!;
        }
    }

    protected virtual string currentName => row.textRow?.text ?? row.row?.name ?? "";

    /// <summary>False when the name stays.</summary>
    public bool refreshName()
    {
        var next = currentName;
        if (next == shownName) return false;
        shownName = next;
        return true;
    }
}
