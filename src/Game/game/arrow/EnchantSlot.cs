using Assets.game.user;
using Assets.Lib.time;

namespace Assets.game.arrow;

public sealed class EnchantSlotRecord : Data
{
    public EnchantSlotRecord()
    {
        arrowId = declareInt(1);
        enchantId = declareInt(2);
        waitTimer = declareTimeWait(101);
        durationTicks = declareLong(102);
    }

    public Saved<int> arrowId { get; }
    public Saved<int> enchantId { get; }
    public TimeWait waitTimer { get; }
    public Saved<long> durationTicks { get; }
}

/// <summary>One step of an enchantment on its way. It goes on while the game is closed.</summary>
public sealed class EnchantSlot : GameSection
{
    readonly EnchantSlotRecord record;

    public EnchantSlot()
    {
        record = createData<EnchantSlotRecord>();
        setWantsTick(true);
    }

    public bool isBusy => record.arrowId.value >= 1 && record.enchantId.value >= 1 && record.durationTicks.value > 0;

    public int arrowId => record.arrowId.value;

    public int enchantId => record.enchantId.value;

    public ArrowSection? currentArrow => isBusy ? section.collection.findArrow(arrowId) : null;

    public ArrowEnchant? currentEnchant => currentArrow?.enchants.findById(enchantId);

    /// <summary>In gems, 0 while the slot is free.</summary>
    public int skipPrice => currentEnchant?.skipGemPrice ?? 0;

    public long remainingMs => record.waitTimer.remainingLocalMs;

    /// <summary>On the device clock, 0 while unknown.</summary>
    public long endTime => record.waitTimer.localEndTicks;

    /// <summary>1 when the wait is over, and more until the level is given.</summary>
    public float progress => record.waitTimer.localElapsedTicks / (record.durationTicks.value / 1000) * 0.001f;

    /// <summary>The server hasn't told yet when the wait began.</summary>
    public bool isPending => isBusy && (!record.waitTimer.isStarted || record.waitTimer.isWaitingServer);

    ArrowEnchantingSection section => (ArrowEnchantingSection)parent!;

    internal void start(ArrowEnchant enchant)
    {
        record.reset();
        record.arrowId.value = enchant.ownerArrow.kindId;
        record.enchantId.value = enchant.enchantId;
        record.durationTicks.value = TimeUnits.msToTicks(enchant.waitMs);
        record.waitTimer.startWait(record.durationTicks.value, resetFirst: true);
    }

    /// <summary>False when there was nothing to raise.</summary>
    internal bool complete()
    {
        if (currentEnchant is not { } enchant || !enchant.setLevel(enchant.level + 1)) return false;
        enchant.ownerArrow.refreshDescription();
        section.raiseEnchantCompleted();
        record.reset();
        return true;
    }

    internal void checkCompletion()
    {
        if (!isBusy || !record.waitTimer.isFinished || complete()) return;
        // The tables no longer have this enchantment or this level: the slot must not stay busy for ever.
        root.wallet.addSouls(ArrowEnchant.soulsOf(record.durationTicks.value));
        record.reset();
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        if (record.durationTicks.value <= 0) return;
        if (!record.waitTimer.isStarted) record.waitTimer.startWait(record.durationTicks.value, resetFirst: true);
        record.waitTimer.check();
    }
}
