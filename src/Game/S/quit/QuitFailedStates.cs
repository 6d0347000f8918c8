using Assets.G.ui.system;
using Assets.game.core;

namespace Assets.S.quit;

/// <summary>A step failed: the player may report it, try it again, or quit anyway.</summary>
public abstract class QuitFailedState : QuitState
{
    protected static void show(int reason, int error, string source, int code, Action retry)
    {
        ui.reset().reportButton(true, () => SystemUIMgr.Inst.reportTrouble.reason(reason)
            .onReportCompleted(() => ui.reportButton(false, null)).show());
        ui.showFailed(true).messageError(error).errorCode(source, code).retry(retry);
    }
}

public sealed class QuitSaveLocalFailedState : QuitFailedState
{
    protected override void onBegin() =>
        show(2001, 486848855, "LOCAL", user?.localSaveQuery.lastResult?.code ?? 0, () => change(QuitId.save_local));
}

public sealed class QuitSignInFailedState : QuitFailedState
{
    const int error = 1993858000;

    protected override void onBegin()
    {
        var code = auth?.signInSlot.lastResult?.code ?? 0;
        Log.error(error, false, code);
        show(101, error, "AUTH", code, () => change(QuitId.sign_in));
    }
}

public sealed class QuitSaveCloudFailedState : QuitFailedState
{
    protected override void onBegin() =>
        show(2002, 776182072, "CLOUD", user?.cloudSaveSlot.lastResult?.code ?? 0, retry);

    void retry()
    {
        SceneParams.quitMode = QuitMode.cloud;
        change(QuitId.sign_in);
    }
}
