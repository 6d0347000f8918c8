namespace Assets.game.user.attendance;

/// <summary>Four weeks of gold, the first to run.</summary>
public sealed class GoldCalendar(int id, int index) : Attendance(id, index,
    FourWeeks.of(static n => AttendanceReward.gold(n * 100_000), AttendanceReward.heroSkin(101)));

/// <summary>Four weeks of souls.</summary>
public sealed class SoulCalendar(int id, int index) : Attendance(id, index,
    FourWeeks.of(AttendanceReward.souls, AttendanceReward.gems(50)));

/// <summary>
/// What the calendars have in common: each of the first three weeks ends with gems, the last one is all gems up to
/// its last day.
/// </summary>
static class FourWeeks
{
    public static AttendanceReward[] of(Func<int, AttendanceReward> growing, AttendanceReward last) =>
    [
        ..Enumerable.Range(1, 6).Select(growing), AttendanceReward.gems(5),
        ..Enumerable.Range(7, 6).Select(growing), AttendanceReward.gems(10),
        ..Enumerable.Range(13, 6).Select(growing),
        ..Enumerable.Range(3, 7).Select(static n => AttendanceReward.gems(5 * n)), last,
    ];
}
