using Assets.data.table;
using Assets.game.local;
using Assets.game.tables;
using Assets.game.user.shop;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.game.user.buff;

/// <summary>
/// An advantage for a time, bought through one of its products. It runs only while the game does; the wait for the
/// next use begins with it and also passes while the game is closed.
/// </summary>
public partial class Buff : GameSection
{
    /// <summary>The bow's forge works faster and without end.</summary>
    public const int Forge = 20001;
    public const int Refill = 30001;
    public const int GameSpeed = 40001;

    const int problem = 1658799110;
    const int waitingTimeText = 15001;

    /// <summary>Seconds between two looks at whether the products still count.</summary>
    const float optionInterval = 1;

    readonly BuffData record;
    readonly UnlockCondition unlockCondition;
    readonly List<BuffProduct> options = [];
    float optionCountdown;
    string name = "", effect = "", description = "";

    public Buff(int id)
    {
        content = new(id);
        record = createData<BuffData>();
        unlockCondition = new(this);
        if (content.boundRow.unlockStage is > 0 and var stage) unlockCondition.requireStage(stage);
        setWantsTick(true);
    }

    public event Callback? started;

    /// <summary>Its time was over.</summary>
    public event Callback? expired;

    /// <summary>What it was bought with was taken back.</summary>
    public event Callback? stopped;

    /// <summary>After either.</summary>
    public event Callback? finished;

    /// <summary>Its row, words and icon.</summary>
    public BuffRowHandle content { get; }

    public bool isWaiting => record.state.value == BuffState.waiting;

    public bool isReady => record.state.value == BuffState.ready;

    public bool isPurchasing => record.state.value == BuffState.purchasing;

    public bool isRunning => record.state.value == BuffState.running;

    public bool isPurchasePending => isPurchasing && record.pending.isRunning;

    /// <summary>Who has used it may go on, even if its stage comes later in this version of the game.</summary>
    public bool isLocked => getUseCount() == 0 && unlockCondition.isLocked;

    /// <summary>The best stage that opens it; 0 for none.</summary>
    public int requiredStage => unlockCondition.required;

    public int getId() => content.rowId;

    public string getName() => name;

    /// <summary>What it does.</summary>
    public string getEffect() => effect;

    /// <summary>What it does, and how long it rests.</summary>
    public string getDescription() => description;

    public int getUseCount() => record.useCount.value;

    /// <summary>In ticks, as <see cref="getWaitingDuration"/>.</summary>
    public long getRunningDuration() => record.runningDuration.value;

    public long getRemainingRunningMs() => TimeUnits.ticksToMs(record.remainingRunning.value);

    public long getWaitingDuration() => record.waiting.duration;

    public long getRemainingWaitingMs() => record.waiting.remainingLocalMs;

    public long getRemainingPurchaseMs() => record.pending.remainingLocalMs;

    // What is left, 1 to 0.

    public float getRunningRatio() => ratio(record.remainingRunning.value, record.runningDuration.value);

    public float getWaitingRatio() => ratio(record.waiting.remainingLocalTicks, record.waiting.duration);

    public float getPurchaseRatio() => ratio(record.pending.remainingLocalTicks, record.pending.duration);

    public BuffList getOwnerList() => (BuffList)parent!;

    public BuffProduct? findOption(int productId) => options.find(productId, static (option, productId) => option.id == productId);

    // Texts of the kinds.

    protected virtual void fillNameArgs(TextFormatter formatter) { }

    protected virtual void fillDescriptionArgs(TextFormatter formatter) { }

    protected override void onStart()
    {
        base.onStart();
        foreach (var row in content.levelRows ?? []) bindOption(row.productId);
        var nameText = new TextFormatter(content.textRow?.name);
        fillNameArgs(nameText);
        name = nameText.build();
        var text = new TextFormatter(content.textRow?.desc);
        fillDescriptionArgs(text);
        effect = text.build();
        description = effect + waitingLine();
        changeState(BuffState.ready);
    }

    void bindOption(int productId)
    {
        if (root.shop.catalogue.findProduct(productId) is BuffProduct option) options.Add(option.setBuff(this));
        else Log.error(problem, false, 0, productId);
    }

    string waitingLine()
    {
        if (content.boundRow.timeSeconds <= 0) return "";
        var time = LocalDurationFormat.formatHms(TimeUnits.secToMs(content.boundRow.timeSeconds));
        return $"\n\n{GameTableRegistry.Inst.textRegistry.u200.getText(waitingTimeText)}: {LevelText.highlight(time)}";
    }

    static float ratio(long left, long total) => total <= 0 ? 0 : left * 1000 / total * 0.001f;
}
