using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The workshop that improves the bow by itself, one attempt after another.</summary>
public sealed class BowForgeSection : GameSection
{
    readonly MaskedInt fastInterval = new(1000);
    readonly MaskedInt normalInterval = new(3000);

    public BowSection? bow => parent as BowSection;

    /// <summary>The buff that the legendary method needs.</summary>
    public bool isForgeBuffActive => false;

    /// <summary>Between two attempts.</summary>
    public int forgeIntervalMs => (isForgeBuffActive ? fastInterval : normalInterval).get();

    public float forgeIntervalSeconds => forgeIntervalMs * 0.001f;
}
