using Assets.game.user;
using Assets.game.user.attendance;
using Assets.Lib.jobs;

namespace Assets.S.play.manager;

/// <summary>Opens the calendar of gifts when the player comes back and one is ready.</summary>
public sealed class AttendancePopupCtrl : Job
{
    /// <summary>Seconds after which no gift is expected any more.</summary>
    const float patience = 10;

    AttendanceList? calendars;
    bool isOver;

    protected override void onStart()
    {
        base.onStart();
        calendars = UserDataHolder.user.attendance;
        isOver = false;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        check();
    }

    protected override void onLateTick()
    {
        base.onLateTick();
        check();
    }

    protected override void onEnd()
    {
        base.onEnd();
        calendars = null;
    }

    void check()
    {
        if (PlayBhv.UIBhv?.Popup is not { } popup) return;
        if (popup.isWorking) isOver |= popup.AttendanceCheckWin.isShown;
        else
        {
            isOver = elapsed >= patience;
            if (calendars?.active is { canClaim: true } calendar)
            {
                popup.popupAttendanceCheckWin().select(calendar);
                isOver = true;
            }
        }
        if (isOver) SingleJob<AttendancePopupCtrl>.finish(forget: true);
    }
}
