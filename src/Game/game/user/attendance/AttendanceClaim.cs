using Assets.data.table;

namespace Assets.game.user.attendance;

/// <summary>Hands out the next gift. The result holds it.</summary>
public sealed class AttendanceClaim : CheckedQuery
{
    const int grantFailed = 10040001;

    public int check(Attendance calendar) =>
        !calendar.isActive ? RefusalCode.WrongState
        : calendar.isComplete ? RefusalCode.Complete
        : !calendar.isRewardReady ? RefusalCode.NotNow
        : ResultCode.Success;

    public bool run(Attendance calendar, AttendanceData record, ResultCallback? callback)
    {
        if (!start(callback, check(calendar))) return false;
        var reward = calendar.currentReward!;
        record.progress.value++;              // before the gift: a skin opens with the last day
        if (!reward.grant(calendar.root))
        {
            record.progress.value--;
            return fault(grantFailed);
        }
        calendar.beginNextDay();
        return finish(successResult().put(ResNames.attendanceReward, reward));
    }
}
