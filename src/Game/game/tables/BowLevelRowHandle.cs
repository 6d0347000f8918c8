using Assets.data.table;

namespace Assets.game.tables;

/// <summary>A grade of the bow. Its picture is there at once, because the hero holds it.</summary>
public sealed class BowLevelRowHandle() : TextRowHandle<BowLevelRow, NameRow>(289743450)
{
    const int noText = 2;
    const int noSprite = 3;

    public BowLevelRowHandle(int level) : this() => bindByLevel(level);

    public Sprite? sprite { get; private set; }

    public override bool isValid => base.isValid && sprite != null;

    protected override NamedTable<BowLevelRow> table => tables.d010;

    protected override KeyedTable<NameRow> texts => tables.textRegistry.t070;

    public void bindByLevel(int level) => bind(tables.d010.findByLevel(level));

    protected override void clear()
    {
        base.clear();
        sprite = null;
    }

    protected override void onBound(BowLevelRow row)
    {
        base.onBound(row);
        sprite = World.Current.Resources.sprite(ResNames.bowIcons + row.name);
        if (sprite == null) report(noSprite, row.id);
    }

    protected override void reportNoText(BowLevelRow row) => report(noText, row.id);
}
