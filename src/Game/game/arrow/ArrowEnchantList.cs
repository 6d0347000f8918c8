namespace Assets.game.arrow;

// Which enchantments an arrow can have.
public abstract partial class ArrowSection
{
    /// <summary>Kinds add their own.</summary>
    protected virtual void registerEnchants()
    {
        var row = info.boundRow;
        var interval = row.firingCycleMin;
        if (interval < row.firingCycleMax || interval < 2)
        {
            enchants.add(new LegendaryMultiplierEnchant(1000, 1));
            enchants.addLegacyKey(EnchantKind.FiringInterval.Id);       // files from before its row was changed
        }
        else
        {
            enchants.add(new StatEnchant(EnchantKind.FiringInterval, 1, interval / 2, Math.Max(1, 6 - interval / 2)));
            enchants.addLegacyKey(LegendaryMultiplierEnchant.Id);
        }
        enchants.add(new StatEnchant(EnchantKind.CritChance, 50, 5, 2));
        enchants.add(new StatEnchant(EnchantKind.CritDamage, 200, 5, 4));
        enchants.add(new StatEnchant(EnchantKind.ExtraShotChance, 50, 5, 3));
        enchants.add(new StatEnchant(EnchantKind.TripleShotChance, 20, 5, 5));
        enchants.add(new StatEnchant(EnchantKind.BypassChance, 50, 5, 1));
        enchants.add(new StatEnchant(EnchantKind.GoldDropChance, goldDropAmount(interval, row.firingCycleMax, row.stack), 5, 3));
    }

    protected override void onBuild()
    {
        base.onBuild();
        registerEnchants();
    }

    /// <summary>More for arrows that fly seldom, less for those that fly in swarms.</summary>
    static int goldDropAmount(int interval, int maxInterval, int count)
    {
        return interval < maxInterval ? (amountAt(interval) + amountAt(maxInterval)) / 2 : amountAt(interval);

        int amountAt(int shots) => Math.Min(100, (shots >= 2 ? shots * 10 : 20) / Math.Max(1, count));
    }
}
