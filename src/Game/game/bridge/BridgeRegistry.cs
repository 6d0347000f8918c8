using Assets.data.bridge;
using Assets.game.core;
using Assets.Lib.file;

namespace Assets.game.bridge;

/// <summary>
/// The services of the game platform. The settings say which platform there is; without one all of them are missing,
/// and who needs one copes with that.
/// </summary>
public sealed class BridgeRegistry : Singleton<BridgeRegistry>
{
    public BridgeRegistry() : this(choosePlatform()) { }

    public BridgeRegistry(IGamePlatform? platform)
    {
        if (platform == null) return;
        authBridge = new PlatformAuthBridge(new PlatformBridgeObj(platform), platform);
        cloudBridge = new PlatformCloudBridge(authBridge, platform) { mayReplace = ReplacedGames.keepFromCloud };
        leaderboardBridge = new PlatformLeaderboardBridge(authBridge, platform);
        authBridge.init();
    }

    public GameAuthBridge? authBridge { get; }

    public GameCloudBridge? cloudBridge { get; }

    public GameLeaderboardBridge? leaderboardBridge { get; }

    public bool isReady => authBridge != null && cloudBridge != null && leaderboardBridge != null;

    static IGamePlatform? choosePlatform()
    {
        switch (Settings.Inst.platform)
        {
            case "none": return null;
            case "local": return new LocalPlatform();
            default:
                Log.error("setup bridge error");
                return null;
        }
    }
}
