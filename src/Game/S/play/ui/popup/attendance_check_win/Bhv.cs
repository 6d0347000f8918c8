using Assets.game.user.attendance;

namespace Assets.S.play.ui.popup.attendance_check_win;

/// <summary>A gift for every day.</summary>
public sealed class Bhv : PlayWindow
{
    [Template("play/window/attendance_check_win")]
    static Node layout()
    {
        var window = WindowFrame.large(("ui.attendance_check", 1, "Attendance"), hasTabs: false, []);
        window.add(new Bhv());
        return window;
    }

    public Attendance? SelectedObj { get; private set; }

    /// <summary>Shows this calendar.</summary>
    public Bhv select(Attendance? calendar)
    {
        SelectedObj = calendar;
        return this;
    }

    protected override void onClosing() => closeAll();
}
