namespace Assets.Lib.core;

/// <summary>What this build of the game was made with. Build with -p:Development=true for a development build.</summary>
public static class BuildMode
{
    const int ship = 1;
    const int dev = 2;

#if DEVELOPMENT
    public static int buildMode => dev;
#else
    public static int buildMode => ship;
#endif

    static readonly string[] defines = [];

    public static bool isShip => buildMode == ship;

    public static bool isDev => buildMode == dev;

    /// <summary>Version and mode, as logs and reports name the build.</summary>
    public static string versionText { get; } =
        typeof(BuildMode).Assembly.GetName().Version?.ToString(3) + (isShip ? "s" : isDev ? "d" : "n");

    /// <summary>The rewarded adverts come from the test unit.</summary>
    public static bool useTestAdUnits => false;

    public static bool onlyFirstAdsProvider => false;

    public static bool onlySecondAdsProvider => false;

    public static bool onlyThirdAdsProvider => false;

    public static bool noAds => false;

    /// <summary>The third provider is registered but neither loads nor shows adverts.</summary>
    public static bool thirdAdsProviderIdle => false;

    public static string definesText(string separator) => string.Join(separator, defines);

    public static void logBuildInfo()
    {
        if (definesText(";") is { Length: > 0 } names) Log.warning($"#DEFINE {names}");
        Log.desc(versionText);
        if (isShip) Log.success("SHIP MODE");
        else if (isDev) Log.warning("DEV MODE");
        else Log.error("NONE MODE");
    }
}
