namespace Assets.G.ui;

/// <summary>Panel depths of the system's dialogs, all above the play windows, which begin at 2000.</summary>
public static class SystemDepth
{
    public const int settings = 20000, question = 21000, advert = 21500, leaving = 21800, error = 22000, frameCount = 30000;
}
