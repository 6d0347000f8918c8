namespace Assets.data.bridge;

sealed class PlatformBridgeObj(IGamePlatform platform) : BridgeObj
{
    protected override bool onInit()
    {
        platform.init(withSavedGames: true);
        platform.enableDebugLog(!BuildMode.isShip);
        platform.activate();
        return true;
    }
}

/// <summary>The player's account at a game platform.</summary>
sealed class PlatformAuthBridge(BridgeObj bridge, IGamePlatform platform) : GameAuthBridge(bridge)
{
    public override bool isFake => platform.isFake;

    public override bool isPlatformService => platform.isPlatformService;

    public override string? userId => user?.Id;

    public override string? userName => user?.Name;

    public override bool isSignedIn => user != null;

    PlatformUser? user => bridge.isInitialized ? platform.localUser : null;

    protected override SignInQuery newSignInQuery() => new PlatformSignInQuery(platform);

    protected override SignOutQuery newSignOutQuery() => new PlatformSignOutQuery(platform);
}

sealed class PlatformSignInQuery(IGamePlatform platform) : SignInQuery
{
    protected override bool perform()
    {
        Log.desc("signing in to the game platform");
        platform.authenticate(onAnswer);
        return true;
    }

    void onAnswer(bool accepted)
    {
        if (!isRunning) return;
        if (accepted) Log.success("signed in to the game platform");
        else Log.fail("the game platform refused the sign-in");
        finish(accepted ? ResultCode.Success : BridgeCode.SignInRefused);
    }
}

sealed class PlatformSignOutQuery(IGamePlatform platform) : SignOutQuery
{
    protected override bool perform()
    {
        platform.signOut();
        Log.desc("signed out of the game platform");
        return succeed();
    }
}
