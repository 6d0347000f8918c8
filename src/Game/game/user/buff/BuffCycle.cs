using Assets.game.user.shop;
using Assets.Lib.time;

namespace Assets.game.user.buff;

// From a purchase over the run and the wait to the next purchase.
public partial class Buff
{
    static readonly long purchaseTime = TimeUnits.minToTicks(2);
    static readonly long restoredPurchaseTime = TimeUnits.minToTicks(1);

    /// <summary>1 when one of its products may start the buff now. While it runs only if the caller allows that.</summary>
    public virtual int canPurchase(bool allowWhileRunning) => record.state.value switch
    {
        BuffState.purchasing when record.pending.isRunning => RefusalCode.PurchasePending,
        BuffState.ready or BuffState.purchasing => lockCode,
        BuffState.running when allowWhileRunning => lockCode,
        _ => RefusalCode.WrongState,
    };

    public int canPurchaseOption(bool allowWhileRunning, int productId) =>
        canPurchase(allowWhileRunning) is not ResultCode.Success and var refusal ? refusal
        : findOption(productId)?.status ?? RefusalCode.NoSuchOption;

    /// <summary>It can be started for nothing.</summary>
    public bool isGift => canStart(static option => option.isGift);

    public bool isForAdvert => canStart(static option => option is { price.advert: true, isBuyable: true });

    public bool anyOptionPurchasable() => anyOption(allowWhileRunning: false);

    public bool anyOptionPurchasableWhileRunning() => anyOption(allowWhileRunning: true);

    public bool purchase(bool allowWhileRunning, int productId)
    {
        if (canPurchaseOption(allowWhileRunning, productId) != ResultCode.Success) return false;
        if (findOption(productId) is not { } option || content.levelRow(productId) is not { } price) return false;
        // Makes room before the times are set: what it drops may be an older purchase of this buff, which then ends.
        root.shop.purchaseSection.runner.freePurchase();
        record.remainingRunning.value = record.runningDuration.value = TimeUnits.secToTicks(price.durationSeconds);
        record.waitingDuration.value = Math.Max(0, TimeUnits.secToTicks(content.boundRow.timeSeconds));
        record.waiting.reset();
        record.pending.reset();
        changeState(BuffState.purchasing);
        if (option.buy()) return true;
        if (isPurchasing) changeState(BuffState.ready);
        return false;
    }

    public bool checkOptionsActive()
    {
        if (!isRunning) return false;
        foreach (var option in options)
            if (option.isInUse) return true;
        return changeState(BuffState.stopped);
    }

    /// <summary>A waiting buff can be had again at once.</summary>
    public bool skipWaiting() => isWaiting && changeState(BuffState.ready);

    bool canStart(Predicate<BuffProduct> by) => canPurchase(allowWhileRunning: false) == ResultCode.Success && options.Exists(by);

    internal void onPurchaseSucceeded()
    {
        if (isPurchasing || isReady) changeState(BuffState.running);
        else Log.criticalError(problem, false, 1);
    }

    internal void onPurchaseFailed()
    {
        if (isPurchasing) changeState(BuffState.ready);
    }

    // What the kinds do.

    protected virtual void onStarted() { }

    /// <summary>The effect ends.</summary>
    protected virtual void onFinished() { }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        switch (record.state.value)
        {
            case BuffState.waiting: stepWaiting(); break;
            case BuffState.purchasing: stepPurchasing(); break;
            case BuffState.running: stepRunning(dt); break;
            case BuffState.expired or BuffState.stopped: finish(); break;
        }
    }

    int lockCode => isLocked ? RefusalCode.Locked : ResultCode.Success;

    bool anyOption(bool allowWhileRunning)
    {
        foreach (var option in options)
            if (canPurchaseOption(allowWhileRunning, option.id) == ResultCode.Success) return true;
        return false;
    }

    bool changeState(BuffState next)
    {
        if (next == record.state.value) return false;
        if (next is BuffState.expired or BuffState.stopped && !isRunning) return false;
        if (isPurchasing)
        {
            record.pending.reset();
            // Bought again while it ran, and that came to nothing: the old run is over too.
            if (next == BuffState.ready) onFinished();
        }
        record.state.value = next;
        switch (next)
        {
            case BuffState.ready:
                record.remainingRunning.value = record.runningDuration.value = record.waitingDuration.value = 0;
                record.waiting.reset();
                break;
            case BuffState.purchasing:
                record.pending.startWait(purchaseTime, true);
                break;
            case BuffState.running:
                run();
                break;
            case BuffState.expired:
                record.remainingRunning.value = 0;
                expired?.Invoke();
                getOwnerList().raiseBuffEnded(this);
                finish();
                break;
            case BuffState.stopped:
                record.remainingRunning.value = 0;
                stopped?.Invoke();
                getOwnerList().raiseBuffStopped(this);
                finish();
                break;
        }
        return true;
    }

    void run()
    {
        optionCountdown = 0;
        if (record.waitingDuration.value > 0) record.waiting.startWait(record.waitingDuration.value, true);
        else record.waiting.reset();
        record.useCount.value = RateMath.addCapped(record.useCount.value, 1);
        onStarted();
        started?.Invoke();
        getOwnerList().raiseBuffStarted(this);
        if (record.runningDuration.value <= 0) changeState(BuffState.expired);
    }

    void finish()
    {
        foreach (var option in options) option.release();
        onFinished();
        finished?.Invoke();
        changeState(record.waitingDuration.value > 0 ? BuffState.waiting : BuffState.ready);
    }

    void stepWaiting()
    {
        if (record.waitingDuration.value != 0)
        {
            if (!record.waiting.isStarted) record.waiting.startWait(record.waitingDuration.value, true);
            if (record.waiting.isRunning) record.waiting.check();
            if (!record.waiting.isFinished) return;
        }
        changeState(BuffState.ready);
    }

    /// <summary>A purchase that takes too long stays, but the player may try again.</summary>
    void stepPurchasing()
    {
        if (record.pending.isRunning) record.pending.check();
        else if (!record.pending.isFinished) record.pending.startWait(restoredPurchaseTime, true);
    }

    void stepRunning(float dt)
    {
        optionCountdown -= dt;
        if (optionCountdown <= 0)
        {
            checkOptionsActive();
            optionCountdown = optionInterval;
            if (!isRunning) return;
        }
        record.remainingRunning.value = Math.Max(0, record.remainingRunning.value - TimeUnits.secToTicks(dt));
        if (record.remainingRunning.value == 0) changeState(BuffState.expired);
    }
}
