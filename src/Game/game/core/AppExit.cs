namespace Assets.game.core;

/// <summary>Ends the program.</summary>
public static class AppExit
{
    public static void quitApplication()
    {
        GameGlobal.Inst.prepareQuit();
        World.Current.end();
    }
}
