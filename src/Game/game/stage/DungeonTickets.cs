using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.time;

namespace Assets.game.stage;

public sealed class DungeonTicketData : Data
{
    public DungeonTicketData()
    {
        freeTickets = declareInt(1);
        bonusTickets = declareInt(2);
        rechargeDuration = declareLong(101);
        refillWait = declareTimeWait(102);
    }

    public Saved<int> freeTickets { get; }
    public Saved<int> bonusTickets { get; }

    /// <summary>Ticks; 0 while nothing is to be refilled.</summary>
    public Saved<long> rechargeDuration { get; }

    public TimeWait refillWait { get; }
}

/// <summary>How often a dungeon can be entered: free at first, then for gems, until all tickets come back together.</summary>
public sealed class DungeonTickets : DungeonComponent
{
    readonly DungeonTicketData record;
    readonly MaskedBigInt gemPrice;
    readonly int freeMaximum, bonusAllowance;
    readonly long rechargeTicks;
    readonly DungeonEnterOperation enterOperation = new();

    public DungeonTickets(int gemPrice, int freeMaximum, int bonusAllowance, TimeSpan recharge)
    {
        record = createData<DungeonTicketData>();
        this.gemPrice = new(gemPrice);
        this.freeMaximum = freeMaximum;
        this.bonusAllowance = bonusAllowance;
        rechargeTicks = recharge.Ticks;
        entryPrice = new(this);
        setWantsTick(true);
    }

    /// <summary>What the next entry costs.</summary>
    public Price entryPrice { get; }

    /// <summary>Bonus tickets are sold for gems.</summary>
    public bool isPaidEntryEnabled { get; init; } = true;

    public bool isRecharging => record.rechargeDuration.value > 0;

    /// <summary>The server hasn't told yet when the wait began.</summary>
    public bool isRefillPending => isRecharging && (!record.refillWait.isStarted || record.refillWait.isWaitingServer);

    public override int entryCheck
    {
        get
        {
            updatePrice();
            return enterOperation.check(this);
        }
    }

    public int getFreeTickets() => record.freeTickets.value;

    public int getBonusTickets() => record.bonusTickets.value;

    public int getTotalTickets() => getFreeTickets() + getBonusTickets();

    public BigInt getGemPrice() => gemPrice.get() ?? 0;

    /// <summary>Ticks from the first used ticket to the refill.</summary>
    public long getRechargeDuration() => rechargeTicks;

    public long getRefillRemainingMs() => record.refillWait.remainingLocalMs;

    /// <summary>On the device clock, 0 while unknown.</summary>
    public long getRefillEndTicks() => record.refillWait.localEndTicks;

    /// <summary>The reminder of the refill.</summary>
    public int getNotificationValue() => dungeon.info.boundRow.notificationId;

    /// <summary>Uses a ticket and pays for it.</summary>
    public bool enter(ResultCallback? callback) => enterOperation.run(this, callback);

    public override void onEntered()
    {
        recharge();
        updatePrice();
    }

    internal void updatePrice()
    {
        if (enterOperation.isRunning) return;
        entryPrice.reset();
        if (getFreeTickets() < 1 && getBonusTickets() > 0 && isPaidEntryEnabled) entryPrice.setGems(getGemPrice());
    }

    internal void useTicket(bool isFree)
    {
        if (!isFree) record.bonusTickets.value--;
        else
        {
            record.freeTickets.value--;
            recharge();
        }
    }

    protected override void onBuild()
    {
        base.onBuild();
        refill();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        recharge();
        updatePrice();
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        recharge();
    }

    void refill()
    {
        record.freeTickets.value = freeMaximum;
        record.bonusTickets.value = bonusAllowance;
        stopWaiting();
        updatePrice();
    }

    void stopWaiting()
    {
        record.rechargeDuration.value = 0;
        record.refillWait.reset();
    }

    void recharge()
    {
        if (record.freeTickets.value >= freeMaximum)
        {
            if (isRecharging) stopWaiting();
            return;
        }
        record.rechargeDuration.value = rechargeTicks;
        if (rechargeTicks > 0)
        {
            var wait = record.refillWait;
            if (!wait.isStarted) wait.startWait(rechargeTicks, resetFirst: false);
            wait.changeDuration(rechargeTicks);
            wait.check();
            if (!wait.isFinished) return;
        }
        refill();
    }
}

public sealed class DungeonEnterOperation : CheckedQuery
{
    DungeonTickets? entered;

    public int check(DungeonTickets tickets) =>
        tickets.getTotalTickets() < 1 ? RefusalCode.NoTicket : tickets.entryPrice.payCheck();

    public bool run(DungeonTickets tickets, ResultCallback? callback)
    {
        tickets.updatePrice();
        if (!start(callback, check(tickets))) return false;
        entered = tickets;
        var isFree = tickets.entryPrice.isFree;
        if (isFree && tickets.getFreeTickets() < 1) return fault(12020001);
        if (!isFree && tickets.getBonusTickets() < 1) return fault(12020002);
        return tickets.entryPrice.pay(paid =>
        {
            if (paid.isSuccess) tickets.useTicket(isFree);
            finish(paid.code);
        });
    }

    protected override void cleanup()
    {
        entered?.updatePrice();
        entered = null;
    }
}
