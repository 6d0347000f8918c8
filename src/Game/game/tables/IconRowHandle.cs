using Assets.data.table;
using Assets.Framework.res;

namespace Assets.game.tables;

/// <summary>A row that is shown with a picture, whose path begins with the row's name.</summary>
public abstract class IconRowHandle<TRow, TText>(int errorCode) : TextRowHandle<TRow, TText>(errorCode)
    where TRow : NamedRow, new() where TText : KeyedRow, new()
{
    string? assetCache, iconCache;

    public SpriteAssetHandle? icon { get; private set; }

    /// <summary>None while nothing is bound.</summary>
    public string? assetPath => row == null ? null : assetCache ??= folder + row.name;

    public string? iconPath => assetPath == null ? null : iconCache ??= assetPath + iconEnd;

    /// <summary>What stands before the name.</summary>
    protected abstract string folder { get; }

    /// <summary>What stands behind it.</summary>
    protected virtual string iconEnd => ResNames.iconEnd;

    protected override void clear()
    {
        base.clear();
        assetCache = iconCache = null;
        icon?.release();
        icon = null;
    }

    protected override void onBound(TRow row)
    {
        base.onBound(row);
        icon = new(iconPath!);
    }
}
