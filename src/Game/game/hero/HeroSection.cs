using Assets.game.archery;
using Assets.game.arrow;
using Assets.game.user;

namespace Assets.game.hero;

public sealed class HeroRecord : Data
{
    public HeroRecord()
    {
        life = declareInt(101);
        deathCount = declareInt(201);
    }

    public Saved<int> life { get; }
    public Saved<int> deathCount { get; }
}

/// <summary>All that the hero owns between battles, and whether he lives.</summary>
public sealed class HeroSection : GameSection
{
    readonly HeroRecord record;

    public HeroSection()
    {
        record = createData<HeroRecord>();
        statsView = new(this);
        bow = own(1, new BowSection());
        arrows = own(101, new ArrowCollection());
        archery = own(111, new ArcherySkillList());
        spells = own(201, new SpellCollection());
        relics = own(301, new RelicCollection());
        skills = own(401, new SkillBook());
        skins = own(501, new SkinCollectionSection());
        record.life.value = maxLife;
    }

    public HeroStats statsView { get; }
    public BowSection bow { get; }
    public ArrowCollection arrows { get; }
    public ArcherySkillList archery { get; }
    public SpellCollection spells { get; }
    public RelicCollection relics { get; }
    public SkillBook skills { get; }
    public SkinCollectionSection skins { get; }

    public int maxLife => 1;

    public bool isDead => record.life.value < 1;

    public int deathCount => record.deathCount.value;

    public int getLife() => record.life.value;

    /// <summary>Every call that leaves the hero dead counts a death.</summary>
    public void setLife(int value)
    {
        record.life.value = Math.Clamp(value, 0, maxLife);
        if (isDead) record.deathCount.value = RateMath.addCapped(record.deathCount.value, 1);
    }

    public void revive() => record.life.value = maxLife;

    /// <summary>Everything recomputes its derived numbers. Runs when a stage mode begins.</summary>
    public void refresh()
    {
        statsView.refresh();
        bow.refreshView();
        arrows.refreshArrowStats();
        archery.refreshAll();
        spells.refresh();
        relics.refreshAll();
        skills.refreshAll();
        skins.refresh();
    }
}
