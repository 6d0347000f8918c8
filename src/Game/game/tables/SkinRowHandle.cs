using Assets.data.table;
using Assets.Framework.res;

namespace Assets.game.tables;

/// <summary>Clothes of the hero.</summary>
public sealed class SkinRowHandle() : IconRowHandle<SkinRow, SkinNameRow>(1240763720)
{
    const int noDefinition = 101;

    HeroSkinSprDefine? definition;

    public SkinRowHandle(int id) : this() => bindById(id);

    /// <summary>How the hero is drawn in them; none until it is loaded.</summary>
    public HeroSkinSprDefine? skinDefinition => definition;

    protected override NamedTable<SkinRow> table => tables.d020;

    protected override KeyedTable<SkinNameRow> texts => tables.textRegistry.t030;

    protected override string folder => ResNames.skinImages;

    protected override string iconEnd => ResNames.imageEnd;

    public void loadSkinDefinition()
    {
        definition = NamedResCache<HeroSkinSprDefine>.get(boundRow.name);
        if (definition == null) report(noDefinition, rowId);
    }

    public void releaseSkinDefinition() => NamedResCache<HeroSkinSprDefine>.remove(ref definition);
}
