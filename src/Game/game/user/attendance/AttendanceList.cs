namespace Assets.game.user.attendance;

/// <summary>The calendars of daily gifts.</summary>
public sealed class AttendanceList : GameSection;
