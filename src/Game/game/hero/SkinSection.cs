using Assets.game.user;
using Assets.game.user.shop;

namespace Assets.game.hero;

/// <summary>Clothes of the hero.</summary>
public sealed class SkinSection : GameSection
{
    public bool isLocked => false;

    public bool isOwned => false;

    public bool isNotOwned => !isOwned;

    /// <summary>Looks anew at what makes the skin the player's.</summary>
    public void refreshOwnership() { }

    /// <summary>A package of the shop that holds this skin.</summary>
    public void addPackage(ResourcePack package) { }
}
