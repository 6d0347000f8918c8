namespace Assets.data.bridge;

/// <summary>The game platform's services for this machine. Any of them may be missing.</summary>
public sealed class BridgeRegistry : Singleton<BridgeRegistry>
{
    public GameAuthBridge? authBridge { get; init; }

    public ICloudBridge? cloudBridge { get; init; }
}

/// <summary>The player's account at the game platform.</summary>
public abstract class GameAuthBridge
{
    readonly QuerySlot<CheckedQuery> slot;

    protected GameAuthBridge() => slot = new(newSignIn);

    public QuerySlot<CheckedQuery> signInSlot => slot;

    public abstract bool isSignedIn { get; }

    public bool isSigningIn => slot.isRunning;

    public bool signIn(ResultCallback? callback) => slot.get(false).start(callback);

    protected abstract CheckedQuery newSignIn();
}
