namespace Assets.G;

/// <summary>Ends the program.</summary>
public static class AppExit
{
    public static void quitApplication()
    {
        GameGlobal.Inst.prepareQuit();
        World.Current.Preferences.save();       // not every setting saves them when it changes
        World.Current.end();
    }
}
