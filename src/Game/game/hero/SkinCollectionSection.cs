using Assets.game.user;

namespace Assets.game.hero;

/// <summary>What the hero can wear, and wears.</summary>
public sealed class SkinCollectionSection : GameSection
{
    public SkinSection? findSkin(int id) => null;
}
