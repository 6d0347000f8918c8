using Assets.data.bridge;

namespace Tests;

/// <summary>A game platform that does what a test tells it to.</summary>
sealed class Platform : IGamePlatform, ISavedGames
{
    readonly List<Action> waiting = [];

    /// <summary>Answers wait for <see cref="release"/>.</summary>
    public bool Holds { get; set; }

    public bool RefusesSignIn { get; set; }

    /// <summary>How everything about saved games ends.</summary>
    public SavedGameStatus Status { get; set; } = SavedGameStatus.success;

    public byte[]? Saved { get; set; }

    public SavedGameUpdate? Update { get; private set; }

    /// <summary>What each load of scores answers, the next one first.</summary>
    public Queue<ScoreData?> Pages { get; } = [];

    public PlatformUser?[]? Users { get; set; } = [];

    /// <summary>Every request, such as "scores ashbow.stage 10".</summary>
    public List<string> Heard { get; } = [];

    public bool isFake { get; init; } = true;

    public bool isPlatformService => !isFake;

    public PlatformUser? localUser { get; private set; }

    public ISavedGames? savedGames => HasSavedGames ? this : null;

    public bool HasSavedGames { get; set; } = true;

    /// <summary>Gives all answers that wait, and those that they lead to.</summary>
    public void release()
    {
        while (waiting.Count > 0)
        {
            var next = waiting[0];
            waiting.RemoveAt(0);
            next();
        }
    }

    /// <summary>The saved games of a player who is signed in.</summary>
    public CloudBridge signIn()
    {
        var auth = new PlatformAuthBridge(new PlatformBridgeObj(this), this);
        auth.init();
        Assert.True(auth.signIn(null));
        return new PlatformCloudBridge(auth, this);
    }

    public void init(bool withSavedGames) { }

    public void enableDebugLog(bool on) { }

    public void activate() { }

    public void authenticate(Action<bool> answer) => later(() =>
    {
        if (!RefusesSignIn) localUser = new("me", "Robin");
        answer(!RefusesSignIn);
    });

    public void signOut() => localUser = null;

    public void loadScores(ScoreRequest request, Action<ScoreData?> answer)
    {
        Heard.Add($"scores {request.LeaderboardId} {request.RowCount} {request.Start}");
        later(() => answer(Pages.Dequeue()));
    }

    public void loadMoreScores(object pageToken, int rowCount, Action<ScoreData?> answer)
    {
        Heard.Add($"more {pageToken} {rowCount}");
        later(() => answer(Pages.Dequeue()));
    }

    public void loadUsers(string[] userIds, Action<IReadOnlyList<PlatformUser?>?> answer) => later(() => answer(Users));

    public void reportScore(long score, string leaderboardId, Action<bool> answer)
    {
        Heard.Add($"report {leaderboardId} {score}");
        later(() => answer(true));
    }

    public void showLeaderboard(string leaderboardId) => Heard.Add($"show {leaderboardId}");

    public void open(string name, Action<SavedGameStatus, SavedGame?> answer) => later(() => answer(Status, new(name, new(2020, 1, 1))));

    public void read(SavedGame game, Action<SavedGameStatus, byte[]?> answer) => later(() => answer(Status, Saved));

    public void commit(SavedGame game, SavedGameUpdate update, byte[] data, Action<SavedGameStatus, SavedGame?> answer) => later(() =>
    {
        (Saved, Update) = (data, update);
        answer(Status, game with { LastModified = new(2020, 1, 2) });
    });

    public void delete(SavedGame game) => Saved = null;

    void later(Action answer)
    {
        if (Holds) waiting.Add(answer);
        else answer();
    }
}
