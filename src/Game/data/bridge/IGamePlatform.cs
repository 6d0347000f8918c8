namespace Assets.data.bridge;

/// <summary>
/// A game platform: an account for the player, leaderboards and saved games. Answers may come at once or later, but
/// always on the game's thread.
/// </summary>
public interface IGamePlatform
{
    /// <summary>A stand-in without other players.</summary>
    bool isFake { get; }

    /// <summary>It has screens of its own to show.</summary>
    bool isPlatformService { get; }

    /// <summary>None while the player isn't signed in.</summary>
    PlatformUser? localUser { get; }

    /// <summary>None when the platform can't keep saved games now.</summary>
    ISavedGames? savedGames { get; }

    void init(bool withSavedGames);

    void enableDebugLog(bool on);

    /// <summary>Makes it the platform that the machine's social functions go to.</summary>
    void activate();

    void authenticate(Action<bool> answer);

    void signOut();

    void loadScores(ScoreRequest request, Action<ScoreData?> answer);

    /// <summary>The page that a token of an earlier one leads to.</summary>
    void loadMoreScores(object pageToken, int rowCount, Action<ScoreData?> answer);

    void loadUsers(string[] userIds, Action<IReadOnlyList<PlatformUser?>?> answer);

    void reportScore(long score, string leaderboardId, Action<bool> answer);

    void showLeaderboard(string leaderboardId);
}

/// <summary>The player's saved games at the platform.</summary>
public interface ISavedGames
{
    /// <summary>
    /// Finds a saved game or begins one. It asks the network, never a copy on the machine; of versions that exclude
    /// each other the one with the longest played time stays.
    /// </summary>
    void open(string name, Action<SavedGameStatus, SavedGame?> answer);

    void read(SavedGame game, Action<SavedGameStatus, byte[]?> answer);

    void commit(SavedGame game, SavedGameUpdate update, byte[] data, Action<SavedGameStatus, SavedGame?> answer);

    void delete(SavedGame game);
}

public sealed record PlatformUser(string Id, string Name);

public sealed record ScoreRequest(string LeaderboardId, LeaderboardStart Start, int RowCount, LeaderboardCollection Collection, LeaderboardTimeScope TimeScope);

/// <summary>A page of scores. Tokens lead to its neighbours; none where there is none.</summary>
public sealed class ScoreData
{
    public bool IsValid { get; init; } = true;

    /// <summary>The player's own score, also when it stands on another page.</summary>
    public PlatformScore? PlayerScore { get; init; }

    public IReadOnlyList<PlatformScore> Scores { get; init; } = [];

    public object? NextPage { get; init; }

    public object? PrevPage { get; init; }
}

public sealed record PlatformScore(string UserId, int Rank, long Value);

public enum SavedGameStatus
{
    bad_input_error = -4,
    authentication_error = -3,
    internal_error = -2,
    timeout_error = -1,
    success = 1,
}

public sealed record SavedGame(string Name, DateTime LastModified);

public sealed record SavedGameUpdate(TimeSpan PlayedTime, string Description);
