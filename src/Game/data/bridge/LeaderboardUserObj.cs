using System.Text;

namespace Assets.data.bridge;

/// <summary>An entry of a leaderboard.</summary>
public abstract class LeaderboardUserObj(LeaderboardObj owner) : OwnedObj<LeaderboardObj>(owner)
{
    public virtual string? userId => null;

    public virtual string userName => isLocalUser && liveOwner.authBridge.userName is { } name ? name : "???";

    /// <summary>From 1 on; 0 for none.</summary>
    public virtual int rank => 0;

    public virtual long score => 0;

    public bool isValid => !string.IsNullOrEmpty(userId) && rank > 0;

    /// <summary>The entry is the signed-in player's own.</summary>
    public bool isLocalUser => isValid && userId == liveOwner.authBridge.userId;

    public void describeTo(StringBuilder text)
    {
        if (isValid) text.Append($"{userId}\n{userName}\n{rank}\n{score}\n");
        else text.Append("invalid user");
    }
}
