using Assets.data.user;
using Assets.G.ui.system;
using Assets.game.core;
using Assets.game.user;
using InvalidUserView = Assets.S.load_user.ui.invalid_user_obj.Bhv;
using LoadFailedView = Assets.S.load_user.ui.load_user_data_failed.Bhv;
using LocalNotExistView = Assets.S.load_user.ui.local_not_exist.Bhv;

namespace Assets.S.load_user;

/// <summary>A step went wrong: the player hears of it, may send a report, and chooses how to go on.</summary>
public abstract class RecoveryState : LoadUserState
{
    /// <summary>Clears the screens and offers a report, which can be sent once a visit.</summary>
    protected static void beginRecovery(int reason)
    {
        ui.reset().consoleButton(true);
        offerReport(reason);
    }

    protected static void offerReport(int reason) => ui.reportButton(true, () => openReport(reason));

    /// <summary>Offers a new game. The damaged files stay beside it under other names.</summary>
    protected void startOver()
    {
        UserDataHolder.Inst.createUserData();
        change(LoadUserId.local_not_exist);
    }

    static void openReport(int reason) =>
        SystemUIMgr.Inst.reportTrouble.reason(reason).onReportCompleted(() => ui.reportButton(false, null)).show();
}

public sealed class SignInFailedState : RecoveryState
{
    protected override void onBegin()
    {
        if (SceneParams.loadUserMode != LoadMode.cloud)
        {
            logError(WrongMode, false, LoadUserId.sign_in_failed, 0);
            return;
        }
        beginRecovery(reason: 101);
        // The title would only lead here again.
        ui.backButton(true, scene.isLocalLost ? startOver : () => change(LoadUserId.back_to_title));
        ui.showProcessing(true).errorIcon(true).notice(10001).errorMessage(1993858000)
            .button(102, () => change(LoadUserId.sign_in));
    }
}

/// <summary>
/// The saved game couldn't be read. The player chooses another place to read it from, then confirms, since what is
/// found there may be older.
/// </summary>
public abstract class LoadFailedState : RecoveryState
{
    const int help = 1901;
    const int reason = 1001;

    /// <summary>Why it failed; set before the state begins.</summary>
    public int resultCode { get; set; }

    /// <summary>The place as reports name it.</summary>
    protected abstract string sourceLabel { get; }

    protected static LoadFailedView view => ui.LoadUserDataFailed;

    protected override void onBegin()
    {
        scene.noteFailed(getId());
        if (scene.isAllLost)
        {
            startOver();
            return;
        }
        SystemUIMgr.Inst.helpConfirm.build(help).show();
        ui.reset().consoleButton(true);
        ui.showLoadUserDataFailed(true).errorCode(sourceLabel, resultCode);
        choose();
    }

    protected override void onEnd()
    {
        resultCode = 0;
        ui.backButton(false, null);
        view.hide();
    }

    /// <summary>Places a button for each other place that may hold a saved game.</summary>
    protected abstract void layoutChoices();

    protected void confirmCloud() => confirm().loadFromCloud(0, -30, () => loadFrom(LoadMode.cloud));

    protected void confirmLvd() => confirm().loadFromLVD(0, -30, () => loadFrom(LoadMode.last_valid));

    protected void confirmLocal() => confirm().loadFromLocal(0, -30, () => loadFrom(LoadMode.local));

    void choose()
    {
        view.reset();
        ui.backButton(false, null);
        offerReport(reason);
        layoutChoices();
    }

    LoadFailedView confirm()
    {
        view.reset();
        ui.backButton(true, choose).reportButton(false, null);
        return view.confirmMessage();
    }
}

public sealed class LoadLocalFailedState : LoadFailedState
{
    protected override string sourceLabel => "LOCAL";

    protected override void layoutChoices()
    {
        if (LastValidCopy.isUsable)
            view.loadFromCloud(0, 30, confirmCloud).loadFromLVD(0, -60, confirmLvd).loadFromLVDDate(LastValidCopy.date);
        else view.loadFromCloud(0, 0, confirmCloud);
    }
}

public sealed class LoadCloudFailedState : LoadFailedState
{
    protected override string sourceLabel => "CLOUD";

    protected override void layoutChoices()
    {
        if (LastValidCopy.isUsable)
            view.loadFromLocal(0, 30, confirmLocal).loadFromLVD(0, -60, confirmLvd).loadFromLVDDate(LastValidCopy.date);
        else view.loadFromLocal(0, 0, confirmLocal);
    }
}

public sealed class LoadLvdFailedState : LoadFailedState
{
    protected override string sourceLabel => "LVD";

    protected override void layoutChoices() => view.loadFromLocal(0, 30, confirmLocal).loadFromCloud(0, -60, confirmCloud);
}

/// <summary>The copy of the last valid state couldn't be written. Play goes on without it.</summary>
public sealed class BackupFailedState : RecoveryState
{
    protected override void onBegin()
    {
        beginRecovery(reason: 1002);
        ui.showProcessing(true).errorIcon(true).errorMessage(925681910).button(101, finishLoad);
    }
}

/// <summary>The game on this machine couldn't be kept beside the one that was to take its place. It stays as it is.</summary>
public sealed class KeepFailedState : RecoveryState
{
    protected override void onBegin()
    {
        ui.reset().backButton(true, () => change(LoadUserId.back_to_title));
        ui.showProcessing(true).errorIcon(true).message(60001).notice(60002);
    }
}

/// <summary>The loaded state couldn't be saved. Play goes on.</summary>
public sealed class SaveLocalFailedState : RecoveryState
{
    protected override void onBegin()
    {
        beginRecovery(reason: 1003);
        ui.showProcessing(true).errorIcon(true).errorMessage(486848855).button(101, () => change(LoadUserId.start_play));
    }
}

/// <summary>There is no saved game on this machine: a new one begins, or one comes from the cloud.</summary>
public sealed class LocalNotExistState : RecoveryState
{
    static LocalNotExistView view => ui.LocalNotExist;

    protected override void onBegin()
    {
        ui.reset().consoleButton(true);
        ui.showLocalNotExist(true);
        choose();
    }

    protected override void onEnd()
    {
        ui.backButton(false, null);
        view.hide();
    }

    void choose()
    {
        view.reset();
        ui.backButton(false, null);
        view.newStart(0, 60, confirmNew).loadFromCloud(0, -60, confirmCloud);
    }

    void confirmNew() => confirm().message(20011).newStart(0, -24, () => change(LoadUserId.new_start));

    void confirmCloud() => confirm().message(1001).loadFromCloud(0, -24, () => loadFrom(LoadMode.cloud));

    LocalNotExistView confirm()
    {
        view.reset();
        ui.backButton(true, choose);
        return view;
    }
}

public sealed class CloudNotFoundState : RecoveryState
{
    protected override void onBegin()
    {
        if (scene.isLocalLost)
        {
            startOver();
            return;
        }
        ui.reset().consoleButton(true).help(true).backButton(true, () => change(LoadUserId.back_to_title));
        ui.showProcessing(true).message(40001);
    }
}

/// <summary>An older game would lose what is new in the file, so it doesn't touch it.</summary>
public sealed class NewerSaveState : RecoveryState
{
    protected override void onBegin()
    {
        ui.reset().backButton(true, () => change(LoadUserId.back_to_title));
        ui.showProcessing(true).errorIcon(true).message(50001).notice(50002);
    }
}

/// <summary>The data didn't pass its checks, or the player is blocked for a time.</summary>
public sealed class InvalidUserState : RecoveryState
{
    const int savedDataInvalid = 1011;

    static InvalidUserView view => ui.InvalidUserObj;

    protected override void onBegin()
    {
        var reason = reasonOf(user.userStatus);
        ui.reset().backButton(true, () => change(LoadUserId.back_to_title));
        offerReport(reason);
        ui.showInvalidUserObj(true).reason(reason);
        refresh();
    }

    protected override void onUpdate() => refresh();

    static int reasonOf(UserStatusSection status) => (status.checkFinished ? status.statusCode : 0) switch
    {
        101 => 1021,
        102 => 1022,
        201 => 1031,
        202 => 1032,
        203 => 1033,
        _ => savedDataInvalid,
    };

    void refresh()
    {
        var status = user.userStatus;
        if (!status.checkFinished || status.isBlocked) view.blockedMode(confirmLvd, LastValidCopy.date);
        else
        {
            view.invalidMode(finishLoad);
            view.ValueBlockRemainTimeMs = status.blockRemainMs;
        }
        view.updateUI();
    }

    void confirmLvd() => SystemUIMgr.Inst.yesOrNo.title("ui.load_user", 20321).hideOnNo(true).hideOnYes(true)
        .onYes(() => loadFrom(LoadMode.last_valid)).show();
}

static class LastValidCopy
{
    public static bool isUsable => LastValidLoadQuery.lastValidFile is { Exists: true, Length: > 0 };

    /// <summary>Local time of its last change.</summary>
    public static DateTime date => LastValidLoadQuery.lastValidFile.LastWriteTime;
}
