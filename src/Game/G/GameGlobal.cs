using Assets.data.ads;
using Assets.data.table;
using Assets.Framework.res;
using Assets.Framework.scene;
using Assets.G.console;
using Assets.G.gui.sound;
using Assets.G.ui.advert;
using Assets.G.ui.system;
using Assets.game.core;
using Assets.game.local;
using Assets.game.stage;
using Assets.game.user;

namespace Assets.G;

/// <summary>Makes the services that live as long as the program, in the order in which they need each other, and drives them.</summary>
public sealed class GameGlobal : GlobalObjBase
{
    const int lowMemory = 1376053292;

    bool firstSceneConfirmed = !BuildMode.isDev;

    public static GameGlobal Inst => GlobalObjHolder<GameGlobal>.Inst.obj;

    /// <summary>The resolution that a phone draws with; 0 elsewhere.</summary>
    public int designWidth { get; private set; }

    public int designHeight { get; private set; }

    /// <summary>The program is about to end by the player's wish.</summary>
    public void prepareQuit() => NotificationScheduler.Inst.prepareQuit();

    protected override void onCreate()
    {
        SceneParams.bag = Context;
        World.Current.Fonts.Tone = Tones.of;
        choosePhoneResolution();
        LanguageMgr.create();
        GameTableRegistry.create();
        WebServices.create();
        GameConsoleCtrl.create();
        _ = new RewardAdsCtrl(RewardAdsCtrl.providersFor(new CountdownAds(), null, null));
        UserDataHolder.create();
        NotificationScheduler.create();
        SoundTable.registerUiSounds();
        SoundTable.registerSoundEffects();
        StoredSettings.applyStoredSettings();
        ErrorBox.Inst.window = errorWindow;
        HelpTipsSection.showHelp = static id => SystemUIMgr.Inst.helpConfirm.build(id).show();
        World.Current.MemoryLow += onLowMemory;
        World.Current.Closing = onWindowClosed;
        World.Current.Terminating = saveAndEnd;
        BuildMode.logBuildInfo();
    }

    protected override void onFixedStep(float dt)
    {
        UserDataHolder.Inst.fixedStep(dt);
        RewardAdsCtrl.Inst.step(dt);
    }

    protected override void onFrame()
    {
        DynamicAssetMgr.Inst.update(World.Current.Time.FrameTime);
        UserDataHolder.Inst.frame();
        ErrorBox.Inst.boxTick();
    }

    /// <summary>A development build says so with every scene until somebody has confirmed it.</summary>
    protected override void onSceneCreate()
    {
        if (firstSceneConfirmed || World.Current.Scenes.find<Canvas>() == null) return;
        SystemUIMgr.Inst.confirm.message(ResNames.developmentNotice).onConfirm(() => firstSceneConfirmed = true).show();
    }

    protected override void onPause()
    {
        NotificationScheduler.Inst.pause();
        UserDataHolder.Inst.pause();
    }

    protected override void onResume()
    {
        NotificationScheduler.Inst.resume();
        UserDataHolder.Inst.resume();
    }

    void choosePhoneResolution()
    {
        if (PhoneDisplay.current is not { } display) return;
        (designWidth, designHeight) = PhoneDisplay.designSize(display.width, display.height);
        display.setResolution(designWidth, designHeight);
    }

    /// <summary>
    /// Play is saved first. Whoever closes the window a second time doesn't want to wait for the screens around it,
    /// but loses nothing: the save itself takes no time.
    /// </summary>
    static void onWindowClosed()
    {
        if (World.Current.Scenes.ActiveName == "play") G.ui.system.save_and_quit.Bhv.quit(QuitMode.local);
        else saveAndEnd();
    }

    static void saveAndEnd()
    {
        UserDataHolder.current?.saveOnLeaving();
        AppExit.quitApplication();
    }

    /// <summary>Before the first scene with a canvas there is none.</summary>
    static IErrorWindow? errorWindow() => World.Current.Scenes.find<Canvas>() == null ? null : SystemUIMgr.Inst.errorMsgBox;

    static void onLowMemory()
    {
        Log.warning(lowMemory, false);
        GC.Collect();
    }
}
