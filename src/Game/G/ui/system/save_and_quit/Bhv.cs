using Assets.game.core;
using Assets.game.user;

namespace Assets.G.ui.system.save_and_quit;

/// <summary>Ends play: with a save on this machine, or with one in the cloud as well.</summary>
public sealed class Bhv : SystemBhv
{
    const int byPlayer = 2;

    Bhv()
    {
        var window = WindowFrame.question(
            Style.title(("ui", 302, "Save and leave"), 176, 47, 18, align: TextAlign.Center, width: 240),
            EndOfRun = Style.text(("ui", 303, "Your run ends. You keep what you have won."), 176, 69, 12, align: TextAlign.Center, width: 320),
            Close = Style.close(322, -14),
            Local = Style.button(Card.moss, ("ui", 30101, "On this machine"), new(50, 84, 252, 44), 16),
            Cloud = Style.button(Card.teal, ("ui", 30201, "And in the cloud"), new(50, 136, 252, 44), 16));
        ((Panel)window.child("Blackout")!).sealedBy(() => Close.Node);
        window.Depth = SystemDepth.leaving;
        window.add(this);
    }

    public Label EndOfRun { get; }

    public Button Close { get; }

    public Button Local { get; }

    public Button Cloud { get; }

    [Template("g/ui_imp/system_save_and_quit/Obj")]
    static Node layout() => new Bhv();

    /// <summary>Leads to the scene that saves, then ends the program.</summary>
    public static void quit(int mode)
    {
        UserDataHolder.current?.saveOnLeaving();
        SceneParams.quitReason = byPlayer;
        SceneParams.quitMode = mode;
        World.Current.Scenes.load("quit");
    }

    protected override void onCreate()
    {
        Close.onClick(hide);
        Local.onClick(() => leave(QuitMode.local));
        Cloud.onClick(() => leave(QuitMode.cloud));
    }

    protected override void onShown()
    {
        base.onShown();
        EndOfRun.Active = UserDataHolder.current is { isOnRun: true };
    }

    void leave(int mode)
    {
        quit(mode);
        hide();
    }
}
