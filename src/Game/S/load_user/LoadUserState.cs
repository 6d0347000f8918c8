using Assets.game.core;
using Assets.game.user;

namespace Assets.S.load_user;

public abstract class LoadUserState : FlowState<Bhv, ui.Bhv>
{
    protected const int WrongMode = 681392672;

    protected static GameUserData user => UserDataHolder.user;

    /// <summary>Goes on to play. What came from another place than the local file is saved there first.</summary>
    protected void finishLoad()
    {
        switch (SceneParams.loadUserMode)
        {
            case LoadMode.local:
                change(LoadUserId.start_play);
                break;
            case LoadMode.cloud or LoadMode.last_valid:
                change(LoadUserId.save_local);
                break;
            default:
                logError(WrongMode, false, 0);
                change(LoadUserId.start_play);
                break;
        }
    }

    /// <summary>Reads the saved game from another place.</summary>
    protected void loadFrom(int mode)
    {
        SceneParams.loadUserMode = mode;
        change(mode switch
        {
            LoadMode.cloud => LoadUserId.sign_in,
            LoadMode.last_valid => LoadUserId.load_lvd,
            _ => LoadUserId.load_local,
        });
    }

    /// <summary>Also shows the button that opens the console.</summary>
    protected static void logError(int id, bool merge, params object?[] values)
    {
        Log.error(id, merge, values);
        ui.consoleButton(true);
    }

    protected static ProcessingView showProcessing() => ui.reset().help(true).showProcessing(true);
}
