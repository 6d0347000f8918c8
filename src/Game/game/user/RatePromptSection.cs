namespace Assets.game.user;

/// <summary>Whether the player was asked to rate the game.</summary>
public sealed class RatePromptSection : GameSection;
