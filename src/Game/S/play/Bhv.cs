using Assets.Framework.res;
using Assets.Framework.scene;
using Assets.G;
using Assets.G.ui.system;
using Assets.game.user;
using Assets.Lib.sound;
using Assets.S.play.ctrl;
using Assets.S.play.manager;
using Assets.S.play.stage.modes;
using Assets.S.play.tutorial;

namespace Assets.S.play;

/// <summary>Runs the play scene: time, the stage, and what hits do to the camera and the clock.</summary>
public sealed class Bhv : Framework.scene.Bhv<Bhv, GameGlobal>
{
    /// <summary>How loud the fight is there.</summary>
    const float behindWindows = 0.4f;

    const int playBegins = 92461102;

    StageBhv? stage;
    PlayUi? ui;
    MinimapBhv? minimap;
    TimeScaleJob? timeSlowJob;

    /// <summary>The interface's root, or none.</summary>
    public Node? UI { get; init; }

    /// <summary>Carries the stage's camera along.</summary>
    public required Node StageCameraDirector { get; init; }

    public required Camera StageCamera { get; init; }

    /// <summary>Switches the drawing of the minimap.</summary>
    public Node? MinimapCamera { get; init; }

    public required Node Stage { get; init; }

    public Node? Minimap { get; init; }

    public static PlayUi? UIBhv => Inst is { } scene ? scene.ui ??= scene.UI?.get<PlayUi>() : null;

    /// <summary>For what only runs while the interface is there.</summary>
    public static PlayUi LiveUI => UIBhv ?? throw new InvalidOperationException("The play scene has no interface.");

    /// <summary>One lies over the stage, which goes on behind it.</summary>
    public static bool isWindowOpen => UIBhv is { Popup.isWorking: true };

    public static StageBhv StageBhv => Current.stage ??= Current.Stage.get<StageBhv>()!;

    /// <summary>None until the stage is set up.</summary>
    public static Director? Director => Inst?.Stage.get<StageBhv>()?.Director;

    public static MinimapBhv? MinimapBhv => Inst is { } scene ? scene.minimap ??= scene.Minimap?.get<MinimapBhv>() : null;

    /// <summary>None while no notice can be shown.</summary>
    public static NoticeCtrl? Notices => Inst?.NoticeCtrl is { isReady: true } ready ? ready : null;

    public RewardCtrl RewardCtrl { get; } = new();

    public NoticeCtrl NoticeCtrl { get; } = new();

    /// <summary>Made with the scene, when there is a player.</summary>
    public TutorialCtrl TutorialCtrl { get; private set; } = null!;

    public HelpTriggerCtrl HelpTriggerCtrl { get; } = new();

    public LeaderboardCtrl LeaderboardCtrl { get; } = new();

    /// <summary>Milliseconds played, in the scene's own time.</summary>
    public long PlayTimeMs { get; private set; }

    /// <summary>At double speed twice as many numbers and results come: they must not pile up. Slow motion lets them go on.</summary>
    public static float passingSpeed => MathF.Max(1, Inst?.timeScale.product ?? 1);

    /// <summary>For modes whose battlefield is longer than the view. It begins with those who are there now.</summary>
    public void setActiveMinimap(bool on)
    {
        MinimapCamera?.Active = on;
        if (on) MinimapBhv?.activate(force: true, showNow: true);
        else
        {
            MinimapBhv?.hide();
            MinimapBhv?.inactivate();       // hidden markers stand still and would never be free again
        }
    }

    public void vibrateCamera() => StageCamera.get<Animator>()?.play("vib");

    /// <summary>Nearly stops the scene for a moment. Another hit meanwhile begins the moment anew.</summary>
    public void timeSlowByHit()
    {
        if (timeSlowJob == null)
        {
            timeSlowJob = new(timeScale, 0.05f, 0.3f);
            timeSlowJob.setKeepAlive(true);
        }
        if (timeSlowJob.isStarted) timeSlowJob.restartTimer();
        else startSystemWork(timeSlowJob);
    }

    /// <summary>Recomputes the player's numbers that fights read.</summary>
    public static void refreshUserCaches()
    {
        if (UserDataHolder.current is not { } user) return;
        user.hero.refresh();
        user.companions.refreshStats();
    }

    protected override void onCreate()
    {
        // The scene can be opened without those that load a player; then a new one plays.
        if (UserDataHolder.current == null) UserDataHolder.Inst.createUserData();
        UserDataHolder.user.leaving += onLeaving;
        TutorialCtrl = new();
        SceneJobs.start(this);
    }

    protected override void onBegin()
    {
        var user = UserDataHolder.user;
        if (!user.wasPlayed)
        {
            user.wasPlayed = true;
            Log.warning(playBegins, false, 0);
        }
        if (user.reincarnation.reincarnationCount > 0) HelpTriggerCtrl.explainNewLife();
    }

    protected override void onLateFrame() => HelpTriggerCtrl.showNextQueued();

    protected override void onRelease()
    {
        UserDataHolder.current?.leaving -= onLeaving;
        SceneJobs.end();
        NamedResCache<MonsterSprDefine>.destroy();
        NamedResCache<BarrierSprDefine>.destroy();
        NamedResCache<MercenSprDefine>.destroy();
        NamedResCache<FxSprDefine>.destroy();
        NamedResCache<MapSprDefine>.destroy();
    }

    protected override void onFrame()
    {
        // What goes on behind a window is dimmed, for the ear too.
        SoundManager.Inst.crowdLevel = isWindowOpen ? behindWindows : 1;
        TutorialCtrl.updateFrame();
        if (World.Current.Input.isPressed(Key.Escape)) SystemUIMgr.Inst.saveAndQuit.toggle();
    }

    /// <summary>The stage moves here and not by itself, so that the camera, which moves later, finds all in their places.</summary>
    protected override void onFixedStep(float dt)
    {
        TutorialCtrl.update(dt);
        PlayTimeMs += (long)(dt * 1000);
        StageBhv.step();
        if (UserDataHolder.user is { saveLocked: false } user) user.requestSave(SaveReason.MinutePlayed);
    }

    static void onLeaving() => Director?.onLeaving();

    protected override void onPause()
    {
        UserDataHolder.current?.requestSave(SaveReason.Paused);
        StageBhv.Director.onPause();
    }

    protected override void onResume()
    {
        SceneJobs.resume(this);
        StageBhv.Director.onResume();
    }
}
