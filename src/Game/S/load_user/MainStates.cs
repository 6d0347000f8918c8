using Assets.data.bridge;
using Assets.data.user;
using Assets.game.bridge;
using Assets.game.core;
using Assets.game.user;
using Assets.Lib.time;

namespace Assets.S.load_user;

/// <summary>Makes a fresh tree of user data, waits for the server's clock and takes the road that the title chose.</summary>
public sealed class PrepareState : LoadUserState
{
    const int invalid = 1, waiting = 2, ready = 3;

    int phase;

    protected override void onBegin()
    {
        GC.Collect();
        ui.reset();
        UserDataHolder.Inst.createUserData();
        advance();
    }

    protected override void onUpdate() => advance();

    protected override void onEnd() => phase = 0;

    void advance() => setPhase(!user.isValid ? invalid : ServerTimeHub.Inst.serverTime <= 0 ? waiting : ready);

    void setPhase(int next)
    {
        if (next == phase) return;
        phase = next;
        switch (next)
        {
            case invalid:
                change(LoadUserId.invalid_user);
                break;
            case waiting:
                showProcessing().notice(10001).message(11).loopIcon(true).stateSeconds(0);
                ui.consoleButton(true);
                break;
            case ready:
                takeRoad();
                break;
        }
    }

    void takeRoad()
    {
        switch (SceneParams.loadUserMode)
        {
            case LoadMode.none: change(LoadUserId.new_start); break;
            case LoadMode.local: change(LoadUserId.load_local); break;
            case LoadMode.cloud: change(LoadUserId.sign_in); break;
            case LoadMode.last_valid: change(LoadUserId.load_lvd); break;
        }
    }
}

public sealed class NewStartState : LoadUserState
{
    protected override void onBegin()
    {
        ui.reset();
        user.startNew();
    }

    protected override void onUpdate() => change(LoadUserId.start_play);
}

/// <summary>Signs in to the platform that keeps the cloud save. After ten seconds the player may give up.</summary>
public sealed class SignInState : LoadUserState
{
    public SignInState() => beginBuild().addTrigger(10, offerBack).endBuild();

    static GameAuthBridge? auth => BridgeRegistry.Inst.authBridge;

    protected override void onBegin()
    {
        if (auth == null)
        {
            change(LoadUserId.sign_in_failed);
            return;
        }
        showProcessing().message(3).loopIcon(true).notice(10001);
        if (!auth.isSignedIn) auth.signIn(null);
    }

    protected override void onUpdate()
    {
        if (auth is { isSignedIn: true })
            change(SceneParams.loadUserMode == LoadMode.cloud ? LoadUserId.load_cloud : LoadUserId.load_local);
        else if (auth is not { isSigningIn: true }) change(LoadUserId.sign_in_failed);
    }

    void offerBack()
    {
        ui.backButton(true, cancelSignIn);
        ui.Processing.stateSeconds(getElapsed());
    }

    void cancelSignIn()
    {
        auth?.signInSlot.cancel();
        if (auth is not { isSignedIn: true }) change(LoadUserId.sign_in_failed);
    }
}

/// <summary>Reads the saved game into a fresh tree.</summary>
public abstract class LoadSourceState : LoadUserState
{
    protected override void onBegin()
    {
        UserDataHolder.Inst.createUserData();
        showProcessing().loopIcon(true);
    }

    /// <summary>What was read is to take the place of the game on this machine: first that is kept, or nothing changes.</summary>
    protected void takeOver() => change(ReplacedGames.keep() ? LoadUserId.verify : LoadUserId.keep_failed);

    protected void failTo(int id, int code)
    {
        if (code == DataCode.NewerVersion)
        {
            change(LoadUserId.newer_save);
            return;
        }
        ((LoadFailedState)liveMachine.getState(id)).resultCode = code;
        change(id);
    }
}

public sealed class LoadLocalState : LoadSourceState
{
    protected override void onBegin()
    {
        base.onBegin();
        ui.Processing.message(1);
        user.loadLocal(onDone);
    }

    void onDone(QueryResult result)
    {
        if (result.isSuccess) change(LoadUserId.verify);
        else if (result.@is(DataCode.NoFile)) change(LoadUserId.local_not_exist);
        else if (user.isHalfLoaded) change(LoadUserId.load_local);      // again, with new data and the next copy
        else failTo(LoadUserId.load_local_failed, result.code);
    }
}

public sealed class LoadCloudState : LoadSourceState
{
    public LoadCloudState() => beginBuild().addTrigger(3, () => ui.Processing.stateSeconds(getElapsed())).endBuild();

    protected override void onBegin()
    {
        base.onBegin();
        ui.Processing.message(4).notice(10001);
        user.loadCloud(BridgeRegistry.Inst.cloudBridge, onDone);
    }

    void onDone(QueryResult result)
    {
        switch (result.code)
        {
            case ResultCode.Success:
                liveMachine.findState<VerifyState>()!.downloaded = result.Context.get<byte[]?>(CloudDataLoadQuery.DataKey, null);
                takeOver();
                break;
            case DataCode.NoData or DataCode.Empty or DataCode.NoFile:
                change(LoadUserId.cloud_not_found);
                break;
            case BridgeCode.NotSignedIn:
                change(LoadUserId.sign_in_failed);
                break;
            default:
                failTo(LoadUserId.load_cloud_failed, result.code);
                break;
        }
    }
}

public sealed class LoadLvdState : LoadSourceState
{
    protected override void onBegin()
    {
        base.onBegin();
        ui.Processing.message(1);
        user.loadLastValid(onDone);
    }

    void onDone(QueryResult result)
    {
        if (result.isSuccess) takeOver();
        else failTo(LoadUserId.load_lvd_failed, result.code);
    }
}

/// <summary>Checks the user's status, then keeps a copy of what was loaded as the last valid state.</summary>
public sealed class VerifyState : LoadUserState
{
    enum Phase { none, checking, copying, done }

    enum Copy { pending, written, failed }

    Phase phase;
    Copy copy;

    /// <summary>The cloud save as it came.</summary>
    public byte[]? downloaded { get; set; }

    protected override void onBegin()
    {
        phase = Phase.checking;
        showProcessing().loopIcon(true).message(12);
        user.userStatus.startCheck(null);
    }

    protected override void onUpdate()
    {
        switch (phase)
        {
            case Phase.checking when user.userStatus.checkFinished:
                if (user.userStatus.isValid) startCopy();
                else change(LoadUserId.invalid_user);
                break;
            case Phase.copying when copy == Copy.written:
                phase = Phase.done;
                break;
            case Phase.copying when copy == Copy.failed:
                change(LoadUserId.backup_failed);
                break;
            case Phase.done:
                finishLoad();
                break;
        }
    }

    protected override void onEnd()
    {
        phase = Phase.none;
        copy = Copy.pending;
        downloaded = null;
        user.unlockSave();
    }

    void startCopy()
    {
        phase = Phase.copying;
        showProcessing().loopIcon(true).message(20101);
        switch (SceneParams.loadUserMode)
        {
            case LoadMode.last_valid: copy = Copy.written; break;
            case LoadMode.cloud: user.writeLastValid(downloaded, onWritten); break;
            case LoadMode.local: user.writeLastValidFromFile(user.localLoadQuery.loadedFile ?? "", onWritten); break;
            default: copy = Copy.failed; break;
        }
    }

    void onWritten(QueryResult result) => copy = result.isSuccess ? Copy.written : Copy.failed;
}

public sealed class SaveLocalState : LoadUserState
{
    int code;

    protected override void onBegin()
    {
        showProcessing().loopIcon(true).message(2);
        user.unlockSave();
        code = 0;
        user.saveLocal(result => code = result.isSuccess ? 1 : 2);
    }

    protected override void onUpdate()
    {
        if (code != 0) change(code == 1 ? LoadUserId.start_play : LoadUserId.save_local_failed);
    }
}

public sealed class StartPlayState : LoadUserState
{
    protected override void onBegin()
    {
        showProcessing().message(1).stateProgressBar().progressBar(0);
        scene.startLoadPlay(progress => ui.Processing.progressBar(progress));
    }
}

public sealed class BackToTitleState : LoadUserState
{
    protected override void onBegin()
    {
        UserDataHolder.Inst.releaseUserData();
        World.Current.Scenes.load("title");
    }
}
