using Assets.G.ui.system;
using Assets.G.ui.system.error_block;
using Assets.game.core;
using Assets.Lib.jobs;
using Assets.Lib.time;
using ErrorBlock = Assets.G.ui.system.error_block.Bhv;

namespace Assets.S.play.manager;

/// <summary>Ends play when the server's time, by which taxes and gifts are paid, stays unknown for half an hour.</summary>
public sealed class ServerConnectionObserver : Job
{
    const int lostText = 3;
    const int quitReason = 101;
    const float firstNotice = 30, noticeInterval = 60, quitCountdown = 120;

    static readonly long patience = TimeUnits.minToTicks(30);

    enum Phase { normal, lost, warning, quitting }

    Phase phase;
    long lostSince;
    float noticeTimer, countdown;

    static ErrorBlock errorBlock => SystemUIMgr.Inst.errorBlock;

    /// <summary>Neither the player nor the end of summer time moves this clock.</summary>
    static long now => World.Current.Clock.Steady();

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (ServerTimeHub.Inst.serverTime != 0)
        {
            change(Phase.normal);
            return;
        }
        switch (phase)
        {
            case Phase.normal: change(Phase.lost); break;
            case Phase.lost: stepLost(dt); break;
            case Phase.warning: stepWarning(dt); break;
        }
    }

    void stepLost(float dt)
    {
        noticeTimer -= dt;
        if (noticeTimer <= 0)
        {
            PlayBhv.Notices?.showMsg(lostText);
            noticeTimer = noticeInterval;
        }
        if (now - lostSince >= patience) change(Phase.warning);
    }

    void stepWarning(float dt)
    {
        countdown -= dt;
        if (countdown > 0) errorBlock.updateLostServerConnection((int)countdown + 1);
        else change(Phase.quitting);
    }

    void change(Phase next)
    {
        if (next == phase) return;
        if (phase == Phase.warning && errorBlock is { FormalType: ErrorBlockType.lost_server_connection } shown) shown.hide();
        phase = next;
        switch (next)
        {
            case Phase.normal:
                World.Current.Log.info("server connection ovserver to normal");
                break;
            case Phase.lost:
                lostSince = now;
                noticeTimer = firstNotice;
                Log.warning("lost server connection by observer");
                break;
            case Phase.warning:
                countdown = quitCountdown;
                Log.warning("lost server connection: warning popup by observer");
                errorBlock.reset();
                errorBlock.formalType(ErrorBlockType.lost_server_connection).updateLostServerConnection((int)countdown + 1);
                errorBlock.show();
                break;
            case Phase.quitting:
                SceneParams.quitReason = quitReason;
                World.Current.Scenes.load("quit");
                break;
        }
    }
}
