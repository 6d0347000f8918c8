namespace Assets.game.user;

/// <summary>How far the player was led through the first steps.</summary>
public sealed class TutorialSection : GameSection;
