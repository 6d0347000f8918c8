using Assets.Lib.time;

namespace Assets.game.user;

public sealed class CloudSaveReminderData : Framework.user.Data
{
    public CloudSaveReminderData()
    {
        declareLong(101, 0);
        declareLong(201, 0);
    }

    public long playedMs { get => getLong(101); set => setLong(101, value); }

    public long cooldownMs { get => getLong(201); set => setLong(201, value); }

    public override void reset() => playedMs = cooldownMs = 0;
}

/// <summary>Counts the time played since the last save to the cloud, and says when to remind the player of it.</summary>
public sealed class CloudSaveReminder : GameSection
{
    static readonly long overdueMs = TimeUnits.hourToMs(12);
    static readonly long reminderMs = TimeUnits.hourToMs(6);

    readonly CloudSaveReminderData record;

    public CloudSaveReminder()
    {
        record = createData<CloudSaveReminderData>();
        setWantsTick(true);
    }

    public bool isOverdue => record.playedMs >= overdueMs;

    /// <summary>Not twice within six hours.</summary>
    public bool shouldRemind => isOverdue && record.cooldownMs <= 0;

    public void restartCooldown() => record.cooldownMs = reminderMs;

    protected override void onStart()
    {
        base.onStart();
        root.cloudSaveSlot.eventStarted += _ => restartCooldown();
        root.cloudSaveSlot.eventFinished += (_, result) =>
        {
            if (result.isSuccess) record.playedMs = 0;
        };
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        var ms = (long)(dt * 1000f);
        record.playedMs = RateMath.addCapped(record.playedMs, ms);
        if (record.cooldownMs > 0) record.cooldownMs = Math.Max(0, record.cooldownMs - ms);
    }
}
