using Assets.data.table;

namespace Assets.game.user.companion;

public sealed class CompanionSectionData : Data
{
    public CompanionSectionData() => party = declareIntArray(10001, length: 1);

    /// <summary>Companions who fight beside the hero at the same time.</summary>
    public SavedInts party { get; }
}

/// <summary>All companions, one for each row of their table, and those whom the hero has called to his side.</summary>
public sealed class CompanionSection : GameSection
{
    readonly CompanionSectionData record;
    readonly List<Companion> companions = [];

    public CompanionSection()
    {
        record = createData<CompanionSectionData>();
        foreach (var row in GameTableRegistry.Inst.d250.rows)
        {
            if (create(row.id) is { } companion) companions.Add(own(row.id, companion));
            else Log.error(2044066693, false, 0, row.id);
        }
    }

    public event Action<Companion>? hired;

    /// <summary>A companion began anew and improved this trait.</summary>
    public event Action<Companion, CompanionTrait>? traitLevelled;

    /// <summary>In the order of their table.</summary>
    public IReadOnlyList<Companion> getCompanions() => companions;

    public Companion? findCompanion(int id) => companions.find(id, static (companion, id) => companion.getKindId() == id);

    public int countHired() => companions.Count(companion => companion.isHired);

    public int countHireable()
    {
        var count = 0;
        foreach (var companion in companions)
            if (companion.canHire) count++;
        return count;
    }

    public int countTraitUpgrades()
    {
        var count = 0;
        foreach (var companion in companions) count += companion.traits.countUpgradable();
        return count;
    }

    public int countEquipmentUpgrades()
    {
        var count = 0;
        foreach (var companion in companions) count += companion.equipment.countBuyable();
        return count;
    }

    /// <summary>Chooses who fights beside the hero; none for nobody. What exceeds the slots is left out.</summary>
    public void setParty(IReadOnlyList<int>? ids)
    {
        for (var i = 0; i < getPartySlotCount(); i++) record.party[i] = i < ids?.Count ? ids[i] : 0;
    }

    /// <summary>Id of a companion, 0 for nobody.</summary>
    public int getPartySlot(int index) => record.party[index];

    public int getPartySlotCount() => record.party.length;

    public int countPartyCompanions()
    {
        var count = 0;
        for (var i = 0; i < getPartySlotCount(); i++)
            if (findCompanion(getPartySlot(i)) != null) count++;
        return count;
    }

    /// <summary>Gives the levels that companions gained on their own. The stage asks for it in every frame.</summary>
    public void tickAutoLevel()
    {
        foreach (var companion in companions) companion.autoLevel.collect();
    }

    public void refreshStats()
    {
        foreach (var companion in companions) companion.refreshStats();
    }

    internal void relayHired(Companion companion) => hired?.Invoke(companion);

    internal void relayTraitLevelled(Companion companion, CompanionTrait trait) => traitLevelled?.Invoke(companion, trait);

    static Companion? create(int id) => id switch
    {
        CompanionKind101.Id => new CompanionKind101(),
        CompanionKind201.Id => new CompanionKind201(),
        CompanionKind301.Id => new CompanionKind301(),
        CompanionKind401.Id => new CompanionKind401(),
        _ => null,
    };
}
