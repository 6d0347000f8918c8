using Assets.game.user;

namespace Assets.game.arrow;

/// <summary>The place where one arrow at a time is enchanted.</summary>
public sealed class ArrowEnchantingSection : GameSection
{
    readonly StartEnchantCommand startCommand = new();
    readonly SkipEnchantCommand skipCommand = new();

    public ArrowEnchantingSection() => slot = own(1, new EnchantSlot());

    /// <summary>The slot still tells what was completed.</summary>
    public event Action<EnchantSlot>? enchantCompleted;

    public EnchantSlot slot { get; }

    public ArrowCollection collection => (ArrowCollection)parent!;

    public bool isBusy => slot.isBusy;

    public EnchantSlot? freeSlot => slot.isBusy ? null : slot;

    public EnchantSlot? slotFor(ArrowEnchant enchant) => slot.currentEnchant == enchant ? slot : null;

    public bool isEnchanting(ArrowEnchant enchant) => slot.currentEnchant == enchant;

    public int startCheck(ArrowEnchant enchant) => startCommand.check(this, enchant);

    public bool startEnchant(ArrowEnchant enchant, ResultCallback? callback) => startCommand.run(this, enchant, callback);

    public int skipCheck() => skipCommand.check(slot);

    /// <summary>Ends the wait for gems.</summary>
    public bool skip(ResultCallback? callback) => skipCommand.run(slot, callback);

    /// <summary>Gives the arrow its new level once the wait is over.</summary>
    public void checkCompletion() => slot.checkCompletion();

    public bool anyStartable()
    {
        if (isBusy) return false;
        for (var i = 0; i < collection.arrows.Count; i++)
        {
            var enchants = collection.arrows[i].enchants.enchants;
            for (var j = 0; j < enchants.Count; j++)
                if (startCheck(enchants[j]) == ResultCode.Success) return true;
        }
        return false;
    }

    public int totalEnchantLevel()
    {
        var total = 0;
        for (var i = 0; i < collection.arrows.Count; i++) total += collection.arrows[i].enchants.totalLevel();
        return total;
    }

    internal void raiseEnchantCompleted() => enchantCompleted?.Invoke(slot);
}

public sealed class StartEnchantCommand : CheckedQuery
{
    public int check(ArrowEnchantingSection section, ArrowEnchant enchant) =>
        !enchant.ownerArrow.isOwned ? RefusalCode.WrongState
        : enchant.ownerArrow.isLocked ? RefusalCode.Locked
        : enchant.ownerArrow.level == 0 ? RefusalCode.LevelTooLow
        : enchant.isMaxLevel ? RefusalCode.Complete
        : section.freeSlot == null ? RefusalCode.Busy
        : section.root.wallet.getSouls() < enchant.soulPrice ? RefusalCode.SoulsShort
        : ResultCode.Success;

    public bool run(ArrowEnchantingSection section, ArrowEnchant enchant, ResultCallback? callback)
    {
        if (!start(callback, check(section, enchant))) return false;
        if (!section.root.wallet.spendSouls(enchant.soulPrice)) return fault(11060010);
        section.slot.start(enchant);
        return succeed();
    }
}

public sealed class SkipEnchantCommand : CheckedQuery
{
    public int check(EnchantSlot slot) =>
        !slot.isBusy ? RefusalCode.WrongState
        : slot.currentEnchant is null or { isMaxLevel: true } ? RefusalCode.Missing
        : slot.root.wallet.getGems() < slot.skipPrice ? RefusalCode.GemsShort
        : ResultCode.Success;

    public bool run(EnchantSlot slot, ResultCallback? callback)
    {
        if (!start(callback, check(slot))) return false;
        if (!slot.root.wallet.spendGems(slot.skipPrice)) return fault(11060006);
        return slot.complete() ? succeed() : fault(11060007);
    }
}
