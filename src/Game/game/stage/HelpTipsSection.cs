using Assets.data.table;
using Assets.game.user;

namespace Assets.game.stage;

/// <summary>Tips that explain a thing when it first matters, and how often each was shown.</summary>
public sealed class HelpTipsSection : GameSection
{
    static readonly WorldValue<Action<int>?> window = new();

    readonly List<HelpTipSection> tips = [];

    public HelpTipsSection()
    {
        foreach (var row in GameTableRegistry.Inst.d180.rows) tips.Add(own(row.id, new HelpTipSection(row)));
        foreach (var key in (ReadOnlySpan<int>)[10003, 60006, 990001]) addLegacyKey(key);       // files from when it had more
    }

    /// <summary>Shows the player the help with this id.</summary>
    public static Action<int>? showHelp
    {
        get => window.Value;
        set => window.Value = value;
    }

    public HelpTipSection? tipById(int id) => tips.find(id, static (tip, id) => tip.getKey() == id);

    /// <summary>False when there is no such tip, or it was shown often enough.</summary>
    public bool showTip(int id, bool display) => tipById(id)?.showTip(display) ?? false;
}

public sealed class HelpTipRecord : Data
{
    public HelpTipRecord() => timesShown = declareInt(1);

    public Saved<int> timesShown { get; }
}

public sealed class HelpTipSection : GameSection
{
    readonly HelpTriggerRow row;
    readonly HelpTipRecord record;

    public HelpTipSection(HelpTriggerRow row)
    {
        this.row = row;
        record = createData<HelpTipRecord>();
    }

    public bool isExhausted => record.timesShown.value >= row.limit;

    /// <summary>Without display it only counts.</summary>
    public bool showTip(bool display)
    {
        if (isExhausted) return false;
        if (display) HelpTipsSection.showHelp?.Invoke(row.helpId);
        record.timesShown.value++;
        return true;
    }
}
