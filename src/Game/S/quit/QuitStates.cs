using Assets.data.bridge;
using Assets.G;
using Assets.game.bridge;
using Assets.game.core;
using Assets.game.user;

namespace Assets.S.quit;

public abstract class QuitState : FlowState<Bhv, ui.Bhv>
{
    /// <summary>After so many seconds a wait can be cancelled.</summary>
    protected const float patience = 10;

    /// <summary>None when play ended before there was any.</summary>
    protected static GameUserData? user => UserDataHolder.current;

    protected static GameAuthBridge? auth => BridgeRegistry.Inst.authBridge;

    protected static ProcessingView showProcessing(int message) => ui.reset().showProcessing(true).message(message).loopIcon(true);
}

/// <summary>From now on the player counts as away.</summary>
public sealed class QuitPrepareState : QuitState
{
    protected override void onBegin()
    {
        user?.stage.stageProgress.stampLastSeen();
        ui.reset();
        change(QuitId.save_local);
    }
}

public sealed class QuitSaveLocalState : QuitState
{
    enum Save { pending, done, failed }

    Save save;

    /// <summary>The message stands for a moment before the save holds up the picture.</summary>
    public QuitSaveLocalState() => beginBuild().addTrigger(1, startSave).endBuild();

    protected override void onBegin()
    {
        save = Save.pending;
        showProcessing(1);
    }

    protected override void onUpdate()
    {
        if (save == Save.failed) change(QuitId.save_local_failed);
        else if (save == Save.done)
            change(SceneParams.quitMode == QuitMode.cloud ? QuitId.sign_in : user is { hasRunningRequests: true } ? QuitId.wait_requests : QuitId.exit);
    }

    void startSave()
    {
        if (user == null) save = Save.done;         // nothing was loaded, so there is nothing to lose
        else user.saveLocal(result => save = result.isSuccess ? Save.done : Save.failed);
    }
}

/// <summary>Signs in to the platform that keeps the cloud save.</summary>
public sealed class QuitSignInState : QuitState
{
    public QuitSignInState() => beginBuild().addTrigger(patience, offerCancel).endBuild();

    protected override void onBegin()
    {
        if (auth == null)
        {
            change(QuitId.sign_in_failed);
            return;
        }
        showProcessing(2).notice(10001);
        if (!auth.isSignedIn) auth.signIn(null);
    }

    protected override void onUpdate()
    {
        if (auth is { isSignedIn: true }) change(SceneParams.quitMode == QuitMode.cloud ? QuitId.wait_requests : QuitId.exit);
        else if (auth is not { isSigningIn: true }) change(QuitId.sign_in_failed);
    }

    void offerCancel() => ui.Processing.cancel(cancel).stateSeconds(getElapsed());

    void cancel()
    {
        auth?.signInSlot.cancel();
        if (auth is not { isSignedIn: true }) change(QuitId.sign_in_failed);
    }
}

/// <summary>Waits until nothing else asks the cloud for the player's data.</summary>
public sealed class QuitWaitRequestsState : QuitState
{
    bool isWaiting;

    public QuitWaitRequestsState() => beginBuild().addTrigger(patience, offerCancel).endBuild();

    protected override void onBegin()
    {
        isWaiting = user is { hasRunningRequests: true };
        if (isWaiting)
        {
            showProcessing(11).notice(10001);
            ui.consoleButton(true);
        }
        else goOn();
    }

    protected override void onUpdate()
    {
        if (user is not { hasRunningRequests: true }) goOn();
    }

    void goOn()
    {
        ui.reset();
        change(SceneParams.quitMode == QuitMode.cloud ? QuitId.save_cloud : QuitId.exit);
    }

    void offerCancel()
    {
        if (isWaiting) ui.Processing.cancel(cancel).stateSeconds(getElapsed());
    }

    void cancel()
    {
        user?.cloudSaveSlot.cancel();
        user?.cloudDeleteSlot.cancel();
        change(QuitId.save_cloud_failed);
    }
}

public sealed class QuitSaveCloudState : QuitState
{
    public QuitSaveCloudState() => beginBuild().addTrigger(patience, offerCancel).endBuild();

    protected override void onBegin()
    {
        showProcessing(3).notice(10001);
        user?.saveCloud(BridgeRegistry.Inst.cloudBridge, onSaved);
    }

    void onSaved(QueryResult result) => change(result.isSuccess ? QuitId.exit : QuitId.save_cloud_failed);

    void offerCancel() => ui.Processing.cancel(cancel).stateSeconds(getElapsed());

    void cancel()
    {
        user?.cloudSaveSlot.cancel();
        change(QuitId.save_cloud_failed);
    }
}

/// <summary>Leaves a moment to read, then ends the program.</summary>
public sealed class QuitExitState : QuitState
{
    public QuitExitState() => beginBuild().addTrigger(0.1f, AppExit.quitApplication).endBuild();

    protected override void onBegin()
    {
        ui.reset().showProcessing(true).exitIcon(true).message(99);
    }
}
