namespace Assets.game.user;

/// <summary>When this game began and when it was last to be saved.</summary>
public sealed class SaveInfoRecord : Framework.user.Data
{
    public SaveInfoRecord()
    {
        declareLong(1, 0);
        declareLong(10001, 0);
        declareInt(10002, 0);
    }

    /// <summary>Ticks on the device clock, as all times here.</summary>
    public long playStartTicks { get => getLong(1); set => setLong(1, value); }

    public long lastSaveRequestTicks { get => getLong(10001); set => setLong(10001, value); }

    public int lastSaveReason { get => getInt(10002); set => setInt(10002, value); }

    public override void reset()
    {
        playStartTicks = lastSaveRequestTicks = 0;
        lastSaveReason = 0;
    }
}
