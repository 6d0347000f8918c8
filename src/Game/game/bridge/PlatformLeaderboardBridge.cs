using Assets.data.bridge;

namespace Assets.game.bridge;

/// <summary>The game's leaderboards at a game platform.</summary>
sealed class PlatformLeaderboardBridge : GameLeaderboardBridge
{
    const int stages = 1;

    readonly IGamePlatform platform;

    public PlatformLeaderboardBridge(AuthBridge auth, IGamePlatform platform) : base(auth)
    {
        this.platform = platform;
        if (tables.d170.findById(stages) is { } main) add(main.platformId, static () => mainLeaderboardScore);
        foreach (var source in sources) add(source.leaderboardRow.platformId, () => source.score);
    }

    public override bool isFake => platform.isFake;

    public override bool isPlatformService => platform.isPlatformService;

    protected override LeaderboardObj newLeaderboard() => new PlatformLeaderboardObj(this, platform);
}

sealed class PlatformLeaderboardObj(GameLeaderboardBridge owner, IGamePlatform platform) : GameLeaderboardObj(owner)
{
    ScoreData? mainData;
    ScoreData? pageData;

    /// <summary>The page that is shown: another one than the first while the player turns pages.</summary>
    public ScoreData? currentData =>
        pageData is { IsValid: true } ? pageData : mainData is { IsValid: true } ? mainData : null;

    public override bool isUsable => base.isUsable && currentData != null;

    public override bool hasNextPage => isUsable && currentData!.NextPage != null;

    public override bool hasPrevPage => isUsable && currentData!.PrevPage != null;

    public override void openPlatformScreen() => platform.showLeaderboard(platformId);

    /// <summary>A new first page begins the turning of pages anew.</summary>
    public void keep(ScoreData data, LeaderboardPaging paging)
    {
        if (paging == LeaderboardPaging.none) (mainData, pageData) = (data, null);
        else pageData = data;
        if (data.PlayerScore is { } score) myUser = new PlatformLeaderboardUserObj(this, score);
    }

    protected override LeaderboardSubmitQuery newSubmitQuery() => new PlatformLeaderboardSubmitQuery(platform);

    protected override LeaderboardLoadQuery newLoadQuery() => new PlatformLeaderboardLoadQuery(platform);
}

sealed class PlatformLeaderboardUserObj(GameLeaderboardObj owner, PlatformScore entry) : GameLeaderboardUserObj(owner)
{
    /// <summary>Comes after the score.</summary>
    public PlatformUser? profile { get; set; }

    public override string? userId => entry.UserId;

    public override string userName => profile?.Name ?? base.userName;

    public override int rank => entry.Rank;

    public override long score => entry.Value;
}

sealed class PlatformLeaderboardSubmitQuery(IGamePlatform platform) : LeaderboardSubmitQuery
{
    const int refused = 9000004;
    const int submitted = 517138486, failed = 2106549436;

    protected override bool perform(long score)
    {
        platform.reportScore(score, leaderboard!.platformId, accepted =>
        {
            if (accepted) succeed();
            else if (isRunning) fault(refused);
        });
        return true;
    }

    protected override void onEnd(QueryResult result)
    {
        base.onEnd(result);
        if (result.isSuccess) Log.success(submitted, true);
        else Log.warning(failed, false, result.code);
    }
}

/// <summary>Loads the scores of a page, then the names of their players.</summary>
sealed class PlatformLeaderboardLoadQuery(IGamePlatform platform) : LeaderboardLoadQuery
{
    const int noNextPage = 9000002, noPrevPage = 9000003;
    const int loaded = 1060184426, failed = 1186306872;

    List<PlatformLeaderboardUserObj>? loadedUsers;

    PlatformLeaderboardObj board => (PlatformLeaderboardObj)leaderboard!;

    protected override bool perform()
    {
        switch (paging)
        {
            case LeaderboardPaging.next: return loadMore(board.currentData?.NextPage, noNextPage);
            case LeaderboardPaging.prev: return loadMore(board.currentData?.PrevPage, noPrevPage);
        }
        var start = board.startMode == LeaderboardStart.player_centered ? LeaderboardStart.player_centered : LeaderboardStart.top_scores;
        var collection = board.collection == LeaderboardCollection.social ? LeaderboardCollection.social : LeaderboardCollection.global;
        var time = board.timeScope is LeaderboardTimeScope.daily or LeaderboardTimeScope.weekly ? board.timeScope : LeaderboardTimeScope.all_time;
        platform.loadScores(new(board.platformId, start, count, collection, time), onScores);
        return true;
    }

    protected override void onEnd(QueryResult result)
    {
        // Before the others hear of the new page. Without the names it is still a page.
        if (loadedUsers != null) board.users = loadedUsers;
        base.onEnd(result);
        if (result.isSuccess) Log.success(loaded, true, (int)paging, count);
        else Log.warning(failed, false, result.code);
    }

    protected override void cleanup()
    {
        base.cleanup();
        loadedUsers = null;
    }

    bool loadMore(object? token, int noPage)
    {
        if (token == null) return fault(noPage);
        platform.loadMoreScores(token, count, onScores);
        return true;
    }

    void onScores(ScoreData? data)
    {
        if (!isRunning) return;
        var wrong = !board.authBridge.isSignedIn ? BridgeCode.NotAuthenticated
            : data == null ? BridgeCode.NoScores
            : !data.IsValid ? BridgeCode.InvalidScores
            : data == board.currentData ? BridgeCode.SameScores
            : ResultCode.Success;
        if (wrong != ResultCode.Success)
        {
            finish(wrong);
            return;
        }
        board.keep(data!, paging);
        loadedUsers = [.. data!.Scores.Select(score => new PlatformLeaderboardUserObj(board, score))];
        if (loadedUsers.Count == 0) succeed();
        else platform.loadUsers([.. data.Scores.Select(score => score.UserId)], onUsers);
    }

    void onUsers(IReadOnlyList<PlatformUser?>? profiles)
    {
        if (!isRunning) return;
        if (profiles == null)
        {
            finish(BridgeCode.NoScores);
            return;
        }
        foreach (var profile in profiles)
            if (profile != null && loadedUsers!.Find(user => user.userId == profile.Id) is { } user) user.profile = profile;
        succeed();
    }
}
