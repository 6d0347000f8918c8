namespace Assets.game.arrow;

/// <summary>What happens to the arrow that stands where another one goes.</summary>
public enum FiringOrderMode
{
    /// <summary>Nothing.</summary>
    assign = 1,

    /// <summary>The move is refused.</summary>
    assignIfFree = 2,
    swap = 3,

    /// <summary>It and those behind it move one place later, up to the gap.</summary>
    insertBefore = 4,

    /// <summary>It and those before it move one place earlier, down to the gap.</summary>
    insertAfter = 5,
}

public abstract partial class ArrowSection
{
    /// <summary>False, and nothing moves, when the place is the own one or doesn't exist.</summary>
    public bool setFiringOrder(int position, FiringOrderMode mode)
    {
        var count = collection.arrows.Count;
        var old = firingOrder;
        if (position < 1 || position > count || position == old) return false;
        var holder = mode == FiringOrderMode.assign ? null : findHolder(position);
        if (mode == FiringOrderMode.assignIfFree && holder != null) return false;
        record.firingOrder.value = position;
        collection.raiseFiringOrderChanged(this, mode);
        switch (mode)
        {
            case FiringOrderMode.swap: holder?.setFiringOrder(old, FiringOrderMode.assignIfFree); break;
            case FiringOrderMode.insertBefore: holder?.setFiringOrder(position % count + 1, mode); break;
            case FiringOrderMode.insertAfter: holder?.setFiringOrder(position == 1 ? count : position - 1, mode); break;
        }
        return true;
    }

    ArrowSection? findHolder(int position)
    {
        ArrowSection? holder = null;
        foreach (var arrow in collection.arrows)
        {
            if (arrow == this || arrow.firingOrder != position) continue;
            if (holder == null) holder = arrow;
            else
            {
                Log.error(846319940, false, 0);     // a new arrow's place can meet a saved one
                break;
            }
        }
        return holder;
    }
}
