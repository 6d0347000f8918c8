using Assets.game.bridge;
using Assets.S.play;

namespace Assets.S.load_user;

/// <summary>Turns the player's stored state into the running game's and starts play.</summary>
public sealed class Bhv : FlowScene<Bhv, ui.Bhv>
{
    const float firstWait = 0.1f;

    /// <summary>The part of the bar that preloading fills; the scene itself fills the rest.</summary>
    const float preloadPart = 0.95f;

    /// <summary>From here on a scene waits only for the permission to appear.</summary>
    const float sceneReady = 0.9f;

    readonly HashSet<int> failed = [];
    IEnumerator<float>? loading;
    Action<float>? onProgress;

    Bhv() : base(new ui.Bhv()) { }

    /// <summary>No saved game can be read on this machine any more.</summary>
    public bool isLocalLost => failed.Contains(LoadUserId.load_local_failed) && (failed.Contains(LoadUserId.load_lvd_failed) || !LastValidCopy.isUsable);

    /// <summary>The cloud doesn't help either: only a new game is left.</summary>
    public bool isAllLost => isLocalLost && (BridgeRegistry.Inst.cloudBridge == null || failed.Contains(LoadUserId.load_cloud_failed));

    [Template("scene/load_user")]
    static Node build() => new Bhv().inTheatre("load_user");

    /// <summary>Remembers that a place can't be read, by the state that tells the player so.</summary>
    public void noteFailed(int id) => failed.Add(id);

    /// <summary>Loads the play scene over the coming frames. The callback hears how far it is, 0 to 1.</summary>
    public void startLoadPlay(Action<float> progress)
    {
        if (loading != null) throw new InvalidOperationException("The play scene is loading already.");
        onProgress = progress;
        loading = asyncLoadPlayWithFxSound();
    }

    protected override void onCreate()
    {
        addState<PrepareState>(LoadUserId.prepare);
        addState<NewStartState>(LoadUserId.new_start);
        addState<SignInState>(LoadUserId.sign_in);
        addState<SignInFailedState>(LoadUserId.sign_in_failed);
        addState<LoadLocalState>(LoadUserId.load_local);
        addState<LoadLocalFailedState>(LoadUserId.load_local_failed);
        addState<LoadCloudState>(LoadUserId.load_cloud);
        addState<LoadCloudFailedState>(LoadUserId.load_cloud_failed);
        addState<LoadLvdState>(LoadUserId.load_lvd);
        addState<LoadLvdFailedState>(LoadUserId.load_lvd_failed);
        addState<VerifyState>(LoadUserId.verify);
        addState<BackupFailedState>(LoadUserId.backup_failed);
        addState<KeepFailedState>(LoadUserId.keep_failed);
        addState<SaveLocalState>(LoadUserId.save_local);
        addState<SaveLocalFailedState>(LoadUserId.save_local_failed);
        addState<StartPlayState>(LoadUserId.start_play);
        addState<BackToTitleState>(LoadUserId.back_to_title);
        addState<LocalNotExistState>(LoadUserId.local_not_exist);
        addState<CloudNotFoundState>(LoadUserId.cloud_not_found);
        addState<InvalidUserState>(LoadUserId.invalid_user);
        addState<NewerSaveState>(LoadUserId.newer_save);
    }

    protected override void onFrame()
    {
        base.onFrame();
        if (loading?.MoveNext() == true) onProgress!(loading.Current);
    }

    /// <summary>Goes on once a frame and gives the progress.</summary>
    static IEnumerator<float> asyncLoadPlayWithFxSound()
    {
        for (var waited = 0f; waited < firstWait; waited += World.Current.Time.FrameTime) yield return 0;
        var preloader = PlayPreloader.Inst;
        preloader.begin();
        while (!preloader.isDone)
        {
            preloader.step();
            yield return preloader.progress * preloadPart;
        }
        yield return preloadPart;
        var scene = World.Current.Scenes.loadLater("play");
        while (scene.Progress < sceneReady) yield return preloadPart + scene.Progress / sceneReady * (1 - preloadPart);
        scene.AllowActivation = true;
        yield return 1;
    }
}
