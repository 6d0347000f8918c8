namespace Assets.game.hero;

/// <summary>How a spell gets into a quick slot.</summary>
public enum QuickSlotMode
{
    /// <summary>Whoever lies there.</summary>
    place = 1,

    /// <summary>Only into a free one.</summary>
    moveIfFree = 2,

    /// <summary>A spell that lies there takes the old place.</summary>
    swap = 3,
}

public abstract partial class Spell
{
    public const int SlotsPerPage = 3;

    /// <summary>Position in the quick slots, from 1 on; 0 for none.</summary>
    public int quickSlot => record.quickSlot.value;

    /// <summary>From 0 on.</summary>
    public int quickSlotPage => Math.Max(0, (quickSlot - 1) / SlotsPerPage);

    /// <summary>False when nothing moves.</summary>
    public bool setQuickSlot(int position, QuickSlotMode mode)
    {
        if (position < 1 || position > collection!.slotCount || position == quickSlot) return false;
        var other = mode == QuickSlotMode.place ? null : occupant(position);
        if (other != null && mode == QuickSlotMode.moveIfFree) return false;
        var old = quickSlot;
        record.quickSlot.value = position;
        collection.raiseSlotChanged(this, mode);
        changed?.Invoke(this);
        other?.setQuickSlot(old, QuickSlotMode.moveIfFree);
        return true;
    }

    Spell? occupant(int position)
    {
        Spell? found = null;
        foreach (var spell in collection!.spells)
        {
            if (spell == this || spell.quickSlot != position) continue;
            if (found == null) found = spell;
            else Log.error(2088683346, false, 10001);
        }
        return found;
    }
}
