namespace Assets.game.user.companion;

/// <summary>The companions of the hero.</summary>
public sealed class CompanionSection : GameSection;
