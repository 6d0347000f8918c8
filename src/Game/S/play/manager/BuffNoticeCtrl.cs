using Assets.game.user;
using Assets.game.user.buff;
using Assets.Lib.jobs;
using Assets.Lib.sound;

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
        if (waiting.Count == 0 || PlayBhv.Notices is not { isWorking: false }) return;
        if (PlayBhv.UIBhv is not { Top.StatusBar.isAwaken: true }) return;
        var (buff, text) = waiting.Dequeue();
        var notice = show(buff, text);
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

    static MsgNotice show(Buff buff, int text)
    {
        var notice = PlayBhv.Current.NoticeCtrl.showMsg(text).titleAssignFree("v", buff.getName());
        notice.updateUI();
        return notice;
    }

    static void onStarted(Buff buff)
    {
        SoundManager.Inst.playFx(SoundId.Buff);
        if (PlayBhv.Notices != null) show(buff, startedText);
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
