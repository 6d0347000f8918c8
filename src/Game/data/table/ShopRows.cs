namespace Assets.data.table;

/// <summary>A costume of the hero. Its name is the folder of its pictures.</summary>
public sealed class SkinRow : NamedRow
{
    /// <summary>0 owned from the start, 1 earned in the game, higher ones bought.</summary>
    public int tier { get; private set; }

    /// <summary>Less than 1 for none.</summary>
    public int productId { get; private set; }

    /// <summary>Width and height of its picture in the skin window, in units.</summary>
    public int previewSize { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: tier = cells.int32(nameof(tier)); break;
            case 4: productId = cells.int32(nameof(productId)); break;
            case 5: previewSize = cells.int32(nameof(previewSize)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A product of the shop.</summary>
public sealed class ProductRow : NamedRow
{
    readonly MaskedInt gemPriceCell = new();

    /// <summary>1 a package, 2 a buff, 3 a skin.</summary>
    public int kind { get; private set; }

    /// <summary>1 gold, 2 gems, 3 souls, 4 packages, others no page.</summary>
    public int shopPage { get; private set; }

    /// <summary>At most one of the three prices is set; a product without one is free.</summary>
    public int gemPrice => gemPriceCell.get();

    /// <summary>Paid by watching an advert.</summary>
    public bool byAdvert { get; private set; }

    /// <summary>Sold by the platform's shop under this code; less than 1 for not.</summary>
    public int productCodeId { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: kind = cells.int32(nameof(kind)); break;
            case 4: shopPage = cells.int32(nameof(shopPage)); break;
            case 5: gemPriceCell.set(cells.int32(nameof(gemPrice))); break;
            case 6: byAdvert = cells.flag(nameof(byAdvert)); break;
            case 7: productCodeId = cells.int32(nameof(productCodeId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>The name of a product outside the game.</summary>
public sealed class ProductCodeRow : NamedRow
{
    public string code { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: code = cells.text(nameof(code)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>What a package contains. The id is the product's.</summary>
public sealed class PackageRow : KeyedRow
{
    readonly MaskedInt countLimitCell = new();
    readonly MaskedInt shownCountCell = new();
    readonly MaskedInt goldUnitsCell = new();
    readonly MaskedInt goldBonusCell = new();
    readonly MaskedInt gemsCell = new();
    readonly MaskedInt gemBonusCell = new();
    readonly MaskedInt soulUnitsCell = new();
    readonly MaskedInt soulBonusCell = new();

    /// <summary>Purchases that are remembered, at most 99. With less than 1 it can be bought without end.</summary>
    public int countLimit => countLimitCell.get();

    /// <summary>How often it can be bought, if purchases are remembered. One with a skin can be bought once.</summary>
    public int shownCount => shownCountCell.get();

    /// <summary>In units of the player's income.</summary>
    public int goldUnits => goldUnitsCell.get();

    /// <summary>In thousandths.</summary>
    public int goldBonus => goldBonusCell.get();

    public string image1 { get; private set; } = "";
    public int gems => gemsCell.get();

    /// <summary>In thousandths.</summary>
    public int gemBonus => gemBonusCell.get();

    public string image2 { get; private set; } = "";

    /// <summary>In units of the player's income.</summary>
    public int soulUnits => soulUnitsCell.get();

    /// <summary>In thousandths.</summary>
    public int soulBonus => soulBonusCell.get();

    public string image3 { get; private set; } = "";

    /// <summary>Less than 1 for none.</summary>
    public int skinId { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: countLimitCell.set(cells.int32(nameof(countLimit))); break;
            case 3: shownCountCell.set(cells.int32(nameof(shownCount))); break;
            case 4: goldUnitsCell.set(cells.int32(nameof(goldUnits))); break;
            case 5: goldBonusCell.set(cells.int32(nameof(goldBonus))); break;
            case 6: image1 = cells.text(nameof(image1)); break;
            case 7: gemsCell.set(cells.int32(nameof(gems))); break;
            case 8: gemBonusCell.set(cells.int32(nameof(gemBonus))); break;
            case 9: image2 = cells.text(nameof(image2)); break;
            case 10: soulUnitsCell.set(cells.int32(nameof(soulUnits))); break;
            case 11: soulBonusCell.set(cells.int32(nameof(soulBonus))); break;
            case 12: image3 = cells.text(nameof(image3)); break;
            case 13: skinId = cells.int32(nameof(skinId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}
