namespace Assets.game.user;

/// <summary>When this game began and when it was last to be saved.</summary>
public sealed class SaveInfoRecord : Data
{
    public SaveInfoRecord()
    {
        playStartTicks = declareLong(1);
        lastSaveRequestTicks = declareLong(10001);
        lastSaveReason = declareInt(10002);
    }

    /// <summary>Ticks on the device clock, as all times here.</summary>
    public Saved<long> playStartTicks { get; }

    public Saved<long> lastSaveRequestTicks { get; }
    public Saved<int> lastSaveReason { get; }
}
