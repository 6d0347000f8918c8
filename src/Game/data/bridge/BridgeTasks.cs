namespace Assets.data.bridge;

/// <summary>Waits until the account is free.</summary>
public abstract class AuthTask(AuthBridge auth) : BridgeTask
{
    protected AuthBridge authBridge => auth;

    protected override bool isTargetBusy => auth.isBusy;
}

public sealed class SignInTask(AuthBridge auth) : AuthTask(auth)
{
    protected override void issue() => authBridge.signIn(onQueryResult);
}

public sealed class SignOutTask(AuthBridge auth) : AuthTask(auth)
{
    protected override void issue() => authBridge.signOut(onQueryResult);
}

/// <summary>Waits until the leaderboard is free.</summary>
public abstract class LeaderboardTask(LeaderboardObj board) : BridgeTask
{
    protected LeaderboardObj leaderboard => board;

    protected override bool isTargetBusy => board.isBusy;
}

public sealed class LeaderboardSubmitTask(LeaderboardObj board) : LeaderboardTask(board)
{
    protected override void issue() => leaderboard.submit(onQueryResult);
}

public sealed class LeaderboardLoadTask(LeaderboardObj board, int count) : LeaderboardTask(board)
{
    protected override void issue() => leaderboard.load(count, onQueryResult);
}

public sealed class LeaderboardNextTask(LeaderboardObj board, int count) : LeaderboardTask(board)
{
    protected override void issue() => leaderboard.loadNext(count, onQueryResult);
}

public sealed class LeaderboardPrevTask(LeaderboardObj board, int count) : LeaderboardTask(board)
{
    protected override void issue() => leaderboard.loadPrev(count, onQueryResult);
}
