namespace Assets.data.bridge;

public enum LeaderboardStart { none, top_scores, player_centered, max }

public enum LeaderboardTimeScope { none, daily, weekly, all_time, max }

public enum LeaderboardCollection { none, global, social, max }

public enum LeaderboardPaging { none, next, prev }

/// <summary>A leaderboard of the game platform: sends the player's score and holds the page that was loaded last.</summary>
public abstract class LeaderboardObj : OwnedObj<LeaderboardBridge>
{
    Func<long>? scoreGetter;

    protected LeaderboardObj(LeaderboardBridge owner) : base(owner)
    {
        submitSlot = new(newSubmitQuery);
        loadSlot = new(newLoadQuery);
    }

    public event Action<LeaderboardObj>? submitted;

    public event Action<LeaderboardObj>? loaded;

    public event Action<LeaderboardObj>? nextPageLoaded;

    public event Action<LeaderboardObj>? prevPageLoaded;

    public bool isInitialized { get; private set; }

    /// <summary>The leaderboard's name at the platform.</summary>
    public string platformId { get; private set; } = "";

    public int submitCount { get; private set; }

    /// <summary>Pages loaded so far; 0 while there is nothing to show.</summary>
    public int loadCount { get; private set; }

    public LeaderboardStart startMode { get; private set; } = LeaderboardStart.top_scores;

    public LeaderboardTimeScope timeScope { get; set; } = LeaderboardTimeScope.all_time;

    public LeaderboardCollection collection { get; set; } = LeaderboardCollection.global;

    /// <summary>The player's own entry, whatever page is shown; none while the platform has told none.</summary>
    public LeaderboardUserObj? myUser { get; protected internal set; }

    /// <summary>The page last loaded; none before the first.</summary>
    public IReadOnlyList<LeaderboardUserObj>? users { get; protected internal set; }

    public QuerySlot<LeaderboardSubmitQuery> submitSlot { get; }

    public QuerySlot<LeaderboardLoadQuery> loadSlot { get; }

    public AuthBridge authBridge => liveOwner.authBridge;

    /// <summary>The player's score at this moment.</summary>
    public long score => scoreGetter?.Invoke() ?? 0;

    public virtual bool isUsable => platformId != "" && authBridge.isSignedIn;

    public virtual bool canSubmitScore => true;

    public virtual bool hasNextPage => false;

    public virtual bool hasPrevPage => false;

    public bool isSubmitting => submitSlot.isRunning;

    public bool isLoading => loadSlot.isRunning;

    public bool isBusy => isSubmitting || isLoading;

    public bool canSubmit => checkSubmit() == ResultCode.Success;

    public bool init(string id, Func<long>? getScore)
    {
        if (id == "" || getScore == null) return false;
        platformId = id;
        scoreGetter = getScore;
        return isInitialized = onInit();
    }

    /// <summary>Changes between the best players and those around the player.</summary>
    public void toggleStart()
    {
        for (var i = 0; i < 2; i++)
        {
            startMode = startMode switch
            {
                LeaderboardStart.top_scores => LeaderboardStart.player_centered,
                LeaderboardStart.player_centered => LeaderboardStart.top_scores,
                _ => startMode,
            };
            if (acceptStart(startMode)) return;
        }
    }

    /// <summary>1 when the score may be sent.</summary>
    public int checkSubmit() => LeaderboardSubmitQuery.check(this);

    public bool submit(ResultCallback? callback) => submitSlot.get(false).query(this, callback);

    /// <summary>1 when a first page of so many rows may be loaded.</summary>
    public int checkLoad(int count) => LeaderboardLoadQuery.check(this, LeaderboardPaging.none, count);

    public bool canLoad(int count) => checkLoad(count) == ResultCode.Success;

    public bool load(int count, ResultCallback? callback) => load(LeaderboardPaging.none, count, callback);

    public bool loadNext(int count, ResultCallback? callback) => load(LeaderboardPaging.next, count, callback);

    public bool loadPrev(int count, ResultCallback? callback) => load(LeaderboardPaging.prev, count, callback);

    public LeaderboardSubmitTask newSubmitTask() => new(this);

    public LeaderboardLoadTask newLoadTask(int count) => new(this, count);

    public LeaderboardNextTask newNextTask(int count) => new(this, count);

    public LeaderboardPrevTask newPrevTask(int count) => new(this, count);

    internal void onSubmitted()
    {
        if (submitCount < int.MaxValue) submitCount++;
        submitted?.Invoke(this);
    }

    internal void onLoaded(LeaderboardPaging paging)
    {
        if (loadCount < int.MaxValue) loadCount++;
        var heard = paging switch
        {
            LeaderboardPaging.next => nextPageLoaded,
            LeaderboardPaging.prev => prevPageLoaded,
            _ => loaded,
        };
        heard?.Invoke(this);
    }

    protected abstract bool onInit();

    protected virtual bool acceptStart(LeaderboardStart start) => true;

    protected abstract LeaderboardSubmitQuery newSubmitQuery();

    protected abstract LeaderboardLoadQuery newLoadQuery();

    bool load(LeaderboardPaging paging, int count, ResultCallback? callback) =>
        loadSlot.get(false).query(this, paging, count, callback);
}
