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

    public ArrowEnchant? findById(int id) => list.Find(enchant => enchant.enchantId == id);

    public int totalLevel() => list.Sum(enchant => enchant.level);

    public int totalMaxLevel() => list.Sum(enchant => enchant.maxLevel);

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
        list.Sort((a, b) => a.info.row!.sortOrder.CompareTo(b.info.row!.sortOrder));
    }
}
