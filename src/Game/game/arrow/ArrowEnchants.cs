using Assets.game.user;

namespace Assets.game.arrow;

/// <summary>The enchantments of one arrow.</summary>
public sealed class ArrowEnchants : GameSection
{
    readonly List<ArrowEnchant> list = [];

    /// <summary>In the order of their table.</summary>
    public IReadOnlyList<ArrowEnchant> enchants => list;

    public ArrowSection ownerArrow => (ArrowSection)parent!;

    /// <summary>Gives the arrow an enchantment, while the player's data is being built. One without a row is left out.</summary>
    public void add(ArrowEnchant enchant)
    {
        if (enchant.info.row == null) addLegacyKey(enchant.enchantId);
        else list.Add(own(enchant.enchantId, enchant));
    }

    // Windows ask these in each frame, so they take no memory.

    public ArrowEnchant? findById(int id)
    {
        foreach (var enchant in list)
            if (enchant.enchantId == id) return enchant;
        return null;
    }

    public int totalLevel()
    {
        var total = 0;
        foreach (var enchant in list) total += enchant.level;
        return total;
    }

    public int totalMaxLevel()
    {
        var total = 0;
        foreach (var enchant in list) total += enchant.maxLevel;
        return total;
    }

    /// <summary>How many could be begun now.</summary>
    public int countStartable()
    {
        var count = 0;
        foreach (var enchant in list)
            if (ownerArrow.collection.enchanting.startCheck(enchant) == ResultCode.Success) count++;
        return count;
    }

    protected override void onStart()
    {
        base.onStart();
        list.Sort((a, b) => a.info.boundRow.sortOrder.CompareTo(b.info.boundRow.sortOrder));
    }
}
