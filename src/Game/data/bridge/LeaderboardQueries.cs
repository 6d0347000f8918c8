namespace Assets.data.bridge;

/// <summary>Sends the player's score.</summary>
public abstract class LeaderboardSubmitQuery : CheckedQuery
{
    protected LeaderboardObj? leaderboard { get; private set; }

    public static int check(LeaderboardObj leaderboard) =>
        leaderboard.canSubmitScore ? ResultCode.Success : BridgeCode.SubmitNotAllowed;

    public bool query(LeaderboardObj leaderboard, ResultCallback? callback)
    {
        if (!start(callback, check(leaderboard))) return false;
        this.leaderboard = leaderboard;
        return perform(leaderboard.score);
    }

    protected abstract bool perform(long score);

    protected override void onEnd(QueryResult result)
    {
        if (result.isSuccess) leaderboard?.onSubmitted();
    }

    protected override void cleanup() => leaderboard = null;
}

/// <summary>Loads a page of entries.</summary>
public abstract class LeaderboardLoadQuery : CheckedQuery
{
    protected LeaderboardObj? leaderboard { get; private set; }

    protected LeaderboardPaging paging { get; private set; }

    /// <summary>Rows of a page.</summary>
    protected int count { get; private set; }

    public static int check(LeaderboardObj leaderboard, LeaderboardPaging paging, int count) => paging switch
    {
        LeaderboardPaging.next when !leaderboard.hasNextPage => BridgeCode.NoPage,
        LeaderboardPaging.prev when !leaderboard.hasPrevPage => BridgeCode.NoPage,
        _ => count < 1 ? BridgeCode.BadInput : ResultCode.Success,
    };

    public bool query(LeaderboardObj leaderboard, LeaderboardPaging paging, int count, ResultCallback? callback)
    {
        if (!start(callback, check(leaderboard, paging, count))) return false;
        this.leaderboard = leaderboard;
        this.paging = paging;
        this.count = count;
        return perform();
    }

    protected abstract bool perform();

    protected override void onEnd(QueryResult result)
    {
        if (result.isSuccess) leaderboard?.onLoaded(paging);
    }

    protected override void cleanup()
    {
        leaderboard = null;
        paging = LeaderboardPaging.none;
        count = 0;
    }
}
