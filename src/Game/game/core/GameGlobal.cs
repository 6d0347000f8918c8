using Assets.Framework.scene;

namespace Assets.game.core;

/// <summary>Makes the services that live as long as the program, in the order in which they need each other, and drives them.</summary>
public sealed class GameGlobal : GlobalObjBase
{
    public static GameGlobal Inst => GlobalObjHolder<GameGlobal>.Inst.obj;

    /// <summary>The resolution that a phone draws with; 0 elsewhere.</summary>
    public int designWidth { get; private set; }

    public int designHeight { get; private set; }

    /// <summary>The program is about to end by the player's wish.</summary>
    public void prepareQuit() { }

    protected override void onCreate()
    {
        choosePhoneResolution();
        StoredSettings.applyStoredSettings();
        World.Current.MemoryLow += onLowMemory;
        BuildMode.logBuildInfo();
    }

    protected override void onFixedStep(float dt) { }

    protected override void onFrame() => ErrorBox.Inst.boxTick();

    void choosePhoneResolution()
    {
        if (PhoneDisplay.current is not { } display) return;
        (designWidth, designHeight) = PhoneDisplay.designSize(display.width, display.height);
        display.setResolution(designWidth, designHeight);
    }

    static void onLowMemory()
    {
        Log.warning(1376053292, false);
        GC.Collect();
    }
}
