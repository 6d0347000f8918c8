using System.Globalization;
using Assets.game.bridge;

namespace Assets.S.play.ctrl;

/// <summary>Tells the player of a new rank on a leaderboard.</summary>
public static class RankNotice
{
    const int newRank = 90001;

    /// <summary>Answers the rank that is known from now on; 0 for a player who has none.</summary>
    public static int announce(GameLeaderboardObj leaderboard, int lastRank)
    {
        if (leaderboard.myUser is not { isValid: true, rank: var rank }) return 0;
        if (rank != lastRank)
        {
            PlayBhv.Current.NoticeCtrl.showMsg(newRank)
                .titleAssignFree("l", leaderboard.definition?.textRow?.name ?? "")
                .titleAssignFree("r", rank.ToString(CultureInfo.InvariantCulture))
                .updateUI();
        }
        return rank;
    }
}
