using Assets.G.ui.system;
using Assets.G.ui.system.error_block;
using Assets.game.core;
using Assets.game.user;
using Assets.Lib.jobs;
using Assets.Lib.time;
using ErrorBlock = Assets.G.ui.system.error_block.Bhv;

namespace Assets.S.play.manager;

/// <summary>Ends play for a player who is blocked, with a countdown before it. All others never hear of it.</summary>
public sealed class InvalidUserCtrl : Job
{
    const int trace = 48908574;
    const int quitReason = 201;

    /// <summary>From here on the countdown is shown.</summary>
    static readonly long lastMs = TimeUnits.minToMs(1);

    enum Phase { idle = 0, checking = 1, flagged = 2, blocked = 3, quitting = 4, done = 999 }

    Phase phase;

    static UserStatusSection? record => UserDataHolder.current?.userStatus;

    static ErrorBlock errorBlock => SystemUIMgr.Inst.errorBlock;

    static int secondsLeft => record is { isValid: false } user ? (int)(user.blockRemainMs / 1000) + 1 : 1;

    protected override void onStart()
    {
        base.onStart();
        change(Phase.checking);
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (record is not { } user) return;
        if (user.isValid) change(Phase.done);
        else if (user.isBlocked) change(Phase.quitting);
        else if (phase == Phase.blocked) errorBlock.updateInvalidUser(secondsLeft);
        else if (phase == Phase.flagged && user.blockRemainMs <= lastMs) change(Phase.blocked);
        else if (phase == Phase.checking && user.checkFinished) change(Phase.flagged);
        else if (phase == Phase.checking) user.startCheck(null);
    }

    protected override void onEnd()
    {
        base.onEnd();
        change(Phase.idle);
    }

    void change(Phase next)
    {
        if (next == phase) return;
        phase = next;
        Log.desc(trace, false, (int)next);
        switch (next)
        {
            case Phase.blocked:
                errorBlock.reset();
                errorBlock.formalType(ErrorBlockType.invalid_user).updateInvalidUser(secondsLeft);
                errorBlock.show();
                break;
            case Phase.quitting:
                SceneParams.quitReason = quitReason;
                World.Current.Scenes.load("quit");
                break;
            case Phase.done:
                SingleJob<InvalidUserCtrl>.finish(forget: true);
                break;
        }
    }
}
