namespace Assets.game.user;

/// <summary>What was unlocked and not looked at yet.</summary>
public sealed class NewBadgeSection : GameSection;
