namespace Assets.data.bridge;

/// <summary>Signs the player in to the game platform and out.</summary>
public abstract class AuthBridge
{
    protected AuthBridge(BridgeObj bridge)
    {
        this.bridge = bridge;
        signInSlot = new(newSignInQuery);
        signOutSlot = new(newSignOutQuery);
    }

    public BridgeObj bridge { get; }

    public QuerySlot<SignInQuery> signInSlot { get; }

    public QuerySlot<SignOutQuery> signOutSlot { get; }

    /// <summary>None while nobody is signed in.</summary>
    public virtual string? userId => null;

    /// <summary>None while nobody is signed in.</summary>
    public virtual string? userName => null;

    public virtual bool isSignedIn => false;

    public virtual bool isSignedInOnInitialized => bridge.isInitialized && isSignedIn;

    public bool isSigningIn => signInSlot.isRunning;

    public bool isSigningOut => signOutSlot.isRunning;

    public bool isBusy => isSigningIn || isSigningOut;

    public bool init() => bridge.init();

    public bool signIn(ResultCallback? callback) => signInSlot.get(false).query(this, callback);

    public bool signOut(ResultCallback? callback) => signOutSlot.get(false).query(this, callback);

    public SignInTask newSignInTask() => new(this);

    public SignOutTask newSignOutTask() => new(this);

    protected abstract SignInQuery newSignInQuery();

    protected abstract SignOutQuery newSignOutQuery();
}

/// <summary>The account as the game's screens see it.</summary>
public abstract class GameAuthBridge(BridgeObj bridge) : AuthBridge(bridge)
{
    /// <summary>A stand-in for a platform: there is nobody else to meet.</summary>
    public virtual bool isFake => false;

    /// <summary>The platform has screens of its own.</summary>
    public virtual bool isPlatformService => false;
}
