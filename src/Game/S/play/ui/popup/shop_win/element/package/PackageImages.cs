using Assets.G.dynamic_asset;

namespace Assets.S.play.ui.popup.shop_win.element.package;

/// <summary>What the packages look like: a template for each mixture of goods, under the names of their pictures.</summary>
static class PackageImages
{
    public const string Path = "play/ui/shop_package_img/";

    /// <summary>Name of the object that shows the skin.</summary>
    public const string Skin = "heroskin";

    [Template(Path + "gems_soul_jar")]
    static Node gemsAndSouls() => side("gems", "soul_jar");

    [Template(Path + "gold_cart_soul_jar")]
    static Node cartAndSouls() => side("gold_cart", "soul_jar");

    [Template(Path + "gold_chest_heroskin")]
    static Node chestAndSkin() => side("gold_chest", Skin);

    [Template(Path + "gold_cart_soul_jar_heroskin")]
    static Node cartSoulsAndSkin() => side("gold_cart", "soul_jar", Skin);

    /// <summary>Side by side around the origin.</summary>
    static Node side(params string[] names)
    {
        var (step, size) = names.Length > 2 ? (64, 64) : (88, 84);
        var group = new Node();
        for (var i = 0; i < names.Length; i++)
        {
            var picture = new Image { Name = names[i], Width = size, Height = size, X = (i - (names.Length - 1) / 2f) * step };
            picture.add(new UI2DSpriteBhv());
            if (names[i] != Skin) picture.add(new DynamicAsset_ShopItemIconBhv());
            group.addChild(picture);
        }
        return group;
    }
}
