namespace Assets.data.bridge;

public abstract class AuthQuery : CheckedQuery
{
    protected AuthQuery() => this.keepResult(true);

    /// <summary>1 when the query may start.</summary>
    public virtual int check(AuthBridge authBridge) =>
        authBridge.bridge.isInitialized ? ResultCode.Success : BridgeCode.NotInitialized;

    public bool query(AuthBridge authBridge, ResultCallback? callback) => start(callback, check(authBridge)) && perform();

    /// <summary>Asks the platform; the query ends with its answer.</summary>
    protected abstract bool perform();
}

public abstract class SignInQuery : AuthQuery
{
    public override int check(AuthBridge authBridge) =>
        base.check(authBridge) is not ResultCode.Success and var code ? code
        : authBridge.isSignedIn ? BridgeCode.WrongState : ResultCode.Success;
}

public abstract class SignOutQuery : AuthQuery
{
    public override int check(AuthBridge authBridge) =>
        base.check(authBridge) is not ResultCode.Success and var code ? code
        : authBridge.isSignedIn ? ResultCode.Success : BridgeCode.WrongState;
}
