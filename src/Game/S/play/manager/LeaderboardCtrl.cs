namespace Assets.S.play.manager;

/// <summary>Tells the player of new ranks.</summary>
public sealed class LeaderboardCtrl
{
    /// <summary>False when there is no such leaderboard to look at.</summary>
    public bool showLeaderboard(int id) => false;
}
