namespace Assets.game.user.companion;

/// <summary>The companions of the hero.</summary>
public sealed class CompanionSection : GameSection
{
    /// <summary>Chooses who fights beside the hero; none for nobody.</summary>
    public void setParty(IReadOnlyList<int>? ids) { }
}
