namespace Assets.game.user;

/// <summary>Reminds of saving to the cloud.</summary>
public sealed class CloudSaveReminder : GameSection
{
    /// <summary>The last copy in the cloud is old.</summary>
    public bool isOverdue => false;
}
