using Assets.data.table;
using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The relics, found and unfound, one for each row of their table.</summary>
public sealed class RelicCollection : GameSection
{
    readonly List<RelicSection> list = [];

    public RelicCollection()
    {
        foreach (var row in GameTableRegistry.Inst.d040.rows)
        {
            if (create(row.id) is { } relic) list.Add(own(row.id, relic));
            else Log.error(1462469598, false, 0, row.id);
        }
    }

    /// <summary>The player bought a level.</summary>
    public event Action<RelicSection>? eventRelicChanged;

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<RelicSection> relics => list;

    public HeroSection? hero => parent as HeroSection;

    public RelicSection? find(int id) => list.find(id, static (relic, id) => relic.id == id);

    public void refreshAll()
    {
        foreach (var relic in list) relic.refresh();
    }

    internal void notifyRelicChanged(RelicSection relic) => eventRelicChanged?.Invoke(relic);

    protected override void onStart()
    {
        base.onStart();
        list.sortBy(relic => relic.info.boundRow.sortOrder);
    }

    static RelicSection? create(int id) => id switch
    {
        101 => new AttackFactorRelic(id),
        201 => new GoldGainRelic(id),
        401 => new CritDamageRelic(id),
        501 => new HitGoldRelic(id),
        601 => new SoulGainRelic(id),
        701 => new SoulChanceRelic(id),
        801 => new MonsterRewardRelic(id),
        1001 => new ImproveChanceRelic(id),
        1101 => new BonusStepsRelic(id),
        2001 => new MonsterGoldRelic(id),
        3001 => new KeepArcheryRelic(id),
        _ => null,
    };
}
