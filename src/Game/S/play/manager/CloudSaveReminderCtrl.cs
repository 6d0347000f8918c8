using Assets.game.bridge;
using Assets.game.user;
using Assets.Lib.jobs;

namespace Assets.S.play.manager;

/// <summary>Reminds the player to keep a copy in the cloud, and says when there is one.</summary>
public sealed class CloudSaveReminderCtrl : Job
{
    const int reminderText = 1001;
    const int savedText = 874578704;
    const float interval = 10;

    GameUserData user = null!;
    float checkTimer;

    static ui.bottom.important_notice.Bhv? bar => PlayBhv.UIBhv?.Bottom.ImportantNotice;

    protected override void onStart()
    {
        base.onStart();
        user = UserDataHolder.user;
        user.cloudSaveSlot.eventFinished += onSaveEnded;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        checkTimer -= dt;
        if (checkTimer > 0) return;
        checkTimer = interval;
        if (BridgeRegistry.Inst.cloudBridge is not { authBridge.isBusy: false } || user.hasRunningRequests || !user.cloudReminder.shouldRemind) return;
        if (bar is not { isAwaken: true, isNoticeShowing: false } shown) return;
        shown.textNotice(reminderText).showNotice().updateUI();
        user.cloudReminder.restartCooldown();
    }

    protected override void onEnd()
    {
        base.onEnd();
        user.cloudSaveSlot.eventFinished -= onSaveEnded;
    }

    static void onSaveEnded(Query query, QueryResult result)
    {
        if (!result.isSuccess) return;
        PlayBhv.Notices?.noticeCon().showMsg(3).title("log", savedText).updateUI();
        if (bar is { NoticeID: reminderText } shown) shown.hideNotice();
    }
}
