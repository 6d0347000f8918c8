using Assets.G.ui.system;
using Assets.game.bridge;

namespace Assets.S.play.manager;

/// <summary>Opens leaderboards for the player.</summary>
public sealed class LeaderboardCtrl
{
    const int serviceMissing = 2;

    /// <summary>False when there is no such leaderboard to look at.</summary>
    public bool showLeaderboard(int id)
    {
        if (BridgeRegistry.Inst.leaderboardBridge != null) return SystemUIMgr.Inst.leaderboard.showOnlyView(id);
        PlayBhv.Notices?.showMsg(serviceMissing);
        return false;
    }
}
