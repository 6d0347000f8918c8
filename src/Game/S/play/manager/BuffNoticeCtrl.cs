using Assets.game.user;
using Assets.game.user.buff;
using Assets.Lib.jobs;
using Assets.Lib.sound;
using Assets.S.play.ctrl;

namespace Assets.S.play.manager;

/// <summary>Tells of buffs that begin and end. A tap on one that has run out offers the last of them again.</summary>
public sealed class BuffNoticeCtrl : Job
{
    const int startedText = 60101, expiredText = 60102, stoppedText = 60121;

    readonly Queue<(Buff Buff, int Text)> waiting = [];
    BuffList buffs = null!;
    Buff? offered;

    protected override void onStart()
    {
        base.onStart();
        buffs = UserDataHolder.user.buffs;
        buffs.buffStarted += onStarted;
        buffs.buffEnded += onExpired;
        buffs.buffStopped += onStopped;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (waiting.Count == 0 || PlayBhv.Notices is not { isWorking: false } notices) return;
        if (PlayBhv.UIBhv is not { Top.StatusBar.isAwaken: true }) return;
        var (buff, text) = waiting.Dequeue();
        var notice = show(notices, buff, text);
        if (text != expiredText) return;
        offered = buff;
        notice.onClick(onExpiredClicked);
    }

    protected override void onEnd()
    {
        base.onEnd();
        buffs.buffStarted -= onStarted;
        buffs.buffEnded -= onExpired;
        buffs.buffStopped -= onStopped;
    }

    static MsgNotice show(NoticeCtrl notices, Buff buff, int text)
    {
        var notice = notices.showMsg(text).titleAssignFree("v", buff.getName());
        notice.updateUI();
        return notice;
    }

    static void onStarted(Buff buff)
    {
        SoundManager.Inst.playFx(SoundId.Buff);
        if (PlayBhv.Notices is { } notices) show(notices, buff, startedText);
    }

    void onExpired(Buff buff)
    {
        if (buff.getRunningDuration() > 0) waiting.Enqueue((buff, expiredText));
    }

    void onStopped(Buff buff) => waiting.Enqueue((buff, stoppedText));

    void onExpiredClicked(MsgNotice notice)
    {
        var popup = PlayBhv.LiveUI.Popup.reset(true);
        popup.popupSpellWin().pageBuff();
        popup.popupBuffPurchaseWin().buffObj(offered);
        notice.close();
    }
}
