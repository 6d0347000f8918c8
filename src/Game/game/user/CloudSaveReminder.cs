namespace Assets.game.user;

/// <summary>Reminds of saving to the cloud.</summary>
public sealed class CloudSaveReminder : GameSection;
