using Assets.data.table;
using Assets.game.user;

namespace Assets.game.hero;

public sealed class SpellCollectionRecord : Data
{
    public SpellCollectionRecord()
    {
        declareIntArray(1, length: 3);      // unused, but in every file
        flags = declareInt(100001);
    }

    public Saved<int> flags { get; }
}

/// <summary>The hero's spells, one for each row of their table, and the quick slots from which he casts them.</summary>
public sealed class SpellCollection : GameSection
{
    /// <summary>The quick slots turn their page by themselves.</summary>
    const int autoPage = 1;

    readonly SpellCollectionRecord record;
    readonly List<Spell> list = [];

    public SpellCollection()
    {
        record = createData<SpellCollectionRecord>();
        foreach (var row in GameTableRegistry.Inst.d050.rows)
        {
            if (create(row.id) is { } spell) list.Add(own(row.id, spell));
            else Log.error(232413916, false, 0, row.id);
        }
    }

    /// <summary>Once for each spell that moved.</summary>
    public event Action<Spell, QuickSlotMode>? eventSlotChanged;

    /// <summary>Those that open first come first.</summary>
    public IReadOnlyList<Spell> spells => list;

    public int rowCount => (list.Count + Spell.SlotsPerPage - 1) / Spell.SlotsPerPage;

    public int slotCount => rowCount * Spell.SlotsPerPage;

    /// <summary>The last page of quick slots that the player can use, from 0 on.</summary>
    public int lastLearnedPage
    {
        get
        {
            var last = 0;
            foreach (var spell in list)
                if (spell.isLearned) last = Math.Max(last, spell.quickSlotPage);
            return last;
        }
    }

    public bool allOpenFull => list.TrueForAll(spell => spell.isLocked || spell.isFull);

    public bool isAutoPage => (record.flags.value & autoPage) != 0;

    public HeroSection? heroSection => parent as HeroSection;

    public void setAutoPage(bool on) => record.flags.value = on ? record.flags.value | autoPage : record.flags.value & ~autoPage;

    public Spell? find(int id) => list.find(id, static (spell, id) => spell.id == id);

    /// <summary>The spell in a quick slot, counted from 1.</summary>
    public Spell? findAt(int quickSlot) => list.find(quickSlot, static (spell, quickSlot) => spell.quickSlot == quickSlot);

    /// <summary>Puts the spells into the quick slots in the order of the list.</summary>
    public void assignSlots()
    {
        for (var i = 0; i < list.Count; i++) list[i].setQuickSlot(i + 1, QuickSlotMode.place);
    }

    public void refillAll()
    {
        foreach (var spell in list) spell.refill();
    }

    public void refresh()
    {
        foreach (var spell in list) spell.refresh();
    }

    internal void raiseSlotChanged(Spell spell, QuickSlotMode mode) => eventSlotChanged?.Invoke(spell, mode);

    protected override void onStart()
    {
        base.onStart();
        list.sortBy(spell => (spell.unlock.required, spell.id));
        assignSlots();
    }

    static Spell? create(int id) => id switch
    {
        1 => new ArrowSpell(id),
        2 => new HeroStrikeSpell(id),
        103 => new RootSpell(id),
        10001 => new TimedSpell(id),
        _ => null,
    };
}
