using Assets.Lib.time;

namespace Assets.game.user;

public sealed class CloudSaveReminderData : Data
{
    public CloudSaveReminderData()
    {
        playedMs = declareLong(101);
        cooldownMs = declareLong(201);
    }

    public Saved<long> playedMs { get; }
    public Saved<long> cooldownMs { get; }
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

    public bool isOverdue => record.playedMs.value >= overdueMs;

    /// <summary>Not twice within six hours.</summary>
    public bool shouldRemind => isOverdue && record.cooldownMs.value <= 0;

    public void restartCooldown() => record.cooldownMs.value = reminderMs;

    protected override void onStart()
    {
        base.onStart();
        root.cloudSaveSlot.eventStarted += _ => restartCooldown();
        root.cloudSaveSlot.eventFinished += (_, result) =>
        {
            if (result.isSuccess) record.playedMs.value = 0;
        };
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        var ms = (long)(dt * 1000f);
        record.playedMs.value = RateMath.addCapped(record.playedMs.value, ms);
        if (record.cooldownMs.value > 0) record.cooldownMs.value = Math.Max(0, record.cooldownMs.value - ms);
    }
}
