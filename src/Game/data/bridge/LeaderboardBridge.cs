namespace Assets.data.bridge;

/// <summary>Holds the leaderboards by their names at the platform.</summary>
public abstract class LeaderboardBridge(AuthBridge auth)
{
    const string addError = "bridge.leaderboard add error: ";

    readonly List<LeaderboardObj> leaderboards = [];

    public AuthBridge authBridge => auth;

    public bool isAnyBusy => leaderboards.Exists(static leaderboard => leaderboard.isBusy);

    public LeaderboardObj? find(string platformId) => leaderboards.find(platformId, static (leaderboard, platformId) => leaderboard.platformId == platformId);

    /// <summary>None, and a line in the log, when the id is taken or the leaderboard can't be set up.</summary>
    public LeaderboardObj? add(string platformId, Func<long> getScore)
    {
        if (find(platformId) != null)
        {
            Log.error(addError + "duplicated id");
            return null;
        }
        var leaderboard = newLeaderboard();
        if (!leaderboard.init(platformId, getScore))
        {
            Log.error(addError + "init fail");
            return null;
        }
        leaderboards.Add(leaderboard);
        onAdded(leaderboard);
        return leaderboard;
    }

    protected abstract LeaderboardObj newLeaderboard();

    protected virtual void onAdded(LeaderboardObj leaderboard) { }
}
