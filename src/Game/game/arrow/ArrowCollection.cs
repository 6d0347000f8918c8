using Assets.data.table;
using Assets.game.hero;
using Assets.game.user;

namespace Assets.game.arrow;

/// <summary>All arrows of the hero, one for each row of the arrow table.</summary>
public sealed class ArrowCollection : GameSection
{
    readonly List<ArrowSection> list = [];

    public ArrowCollection()
    {
        enchanting = own(10001, new ArrowEnchantingSection());
        foreach (var row in GameTableRegistry.Inst.d060.rows)
        {
            if (create(row.id) is { } arrow) list.Add(own(row.id, arrow));
            else Log.error(1587147233, false, 0, row.id);
        }
    }

    public event Action<ArrowSection>? ownStateChanged;

    /// <summary>With the number of levels.</summary>
    public event Action<ArrowSection, long>? levelGained;

    /// <summary>With the number of levels.</summary>
    public event Action<ArrowSection, long>? legendaryLevelGained;

    /// <summary>Once for each arrow that moved.</summary>
    public event Action<ArrowSection, FiringOrderMode>? firingOrderChanged;

    /// <summary>Sorted by the coefficient of their rows.</summary>
    public IReadOnlyList<ArrowSection> arrows => list;

    public ArrowEnchantingSection enchanting { get; }

    public HeroSection heroSection => (HeroSection)parent!;

    public ArrowSection? findArrow(int kindId)
    {
        foreach (var arrow in list)
            if (arrow.kindId == kindId) return arrow;
        return null;
    }

    public long totalLegendaryLevels()
    {
        var total = 0L;
        foreach (var arrow in list) total = RateMath.addCapped(total, arrow.legendaryLevel);
        return total;
    }

    /// <summary>Lets the hero fire in the order of the list.</summary>
    public void renumberFiringOrder()
    {
        for (var i = 0; i < list.Count; i++) list[i].setFiringOrder(i + 1, FiringOrderMode.assign);
    }

    public void refreshArrowStats()
    {
        foreach (var arrow in list) arrow.refreshStats();
    }

    internal void raiseOwnStateChanged(ArrowSection arrow) => ownStateChanged?.Invoke(arrow);

    internal void raiseLevelGained(ArrowSection arrow, long levels)
    {
        levelGained?.Invoke(arrow, levels);
        root.statistics.add(PlayTotal.arrowLevels, levels);
    }

    internal void raiseLegendaryLevelGained(ArrowSection arrow, long levels) => legendaryLevelGained?.Invoke(arrow, levels);

    internal void raiseFiringOrderChanged(ArrowSection arrow, FiringOrderMode mode) => firingOrderChanged?.Invoke(arrow, mode);

    protected override void onStart()
    {
        base.onStart();
        list.sortBy(arrow => arrow.info.boundRow.coefficient);
        renumberFiringOrder();
    }

    static ArrowSection? create(int kindId) => kindId switch
    {
        1 => new BasicArrowSection(kindId),
        2 => new BombArrowSection(kindId),
        3 => new BigArrowSection(kindId),
        5 => new EnergyArrowSection(kindId),
        6 => new IceArrowSection(kindId),
        7 => new LightArrowSection(kindId),
        8 => new PoisonArrowSection(kindId),
        9 => new SharpArrowSection(kindId),
        10 => new SeedArrowSection(kindId),
        11 => new LightningArrowSection(kindId),
        12 => new LavaArrowSection(kindId),
        _ => null,
    };
}
