using System.Globalization;
using Assets.game.bridge;
using Assets.game.core;

namespace Assets.S.play.ctrl;

public enum RankStep { none, submitting, submitted, loading, loaded, announced }

/// <summary>Sends the player's score to a leaderboard, loads the ranks anew and tells of a new one, while its owner lets it go on.</summary>
/// <param name="failed">Hears what was asked and came to nothing.</param>
public sealed class RankReport(GameLeaderboardObj leaderboard, Action<RankStep, QueryResult> failed)
{
    const int newRank = 90001, rows = 10;

    public GameLeaderboardObj Leaderboard => leaderboard;

    public RankStep Step { get; private set; }

    /// <summary>The one that the player knows of; 0 for none.</summary>
    public int LastRank { get; set; }

    /// <summary>Back to the beginning. An answer that still comes changes nothing.</summary>
    public void reset() => Step = RankStep.none;

    /// <summary>The next step, unless it has to wait. False when the leaderboard can't be asked now.</summary>
    public bool goOn()
    {
        switch (Step)
        {
            case RankStep.none when !leaderboard.canSubmit || leaderboard.isSubmitting:
            case RankStep.submitted when !leaderboard.canLoad(rows) || leaderboard.isLoading:
                return false;
            // The answer may come before the request returns.
            case RankStep.none:
                Step = RankStep.submitting;
                leaderboard.submit(result => onAnswer(RankStep.submitting, result));
                break;
            case RankStep.submitted:
                Step = RankStep.loading;
                leaderboard.load(rows, result => onAnswer(RankStep.loading, result));
                break;
            case RankStep.loaded when PlayBhv.Notices is { isWorking: false } notices:
                Step = RankStep.announced;
                announce(notices);
                break;
        }
        return true;
    }

    void onAnswer(RankStep asked, QueryResult result)
    {
        if (Step != asked) return;
        if (result.isSuccess) Step = asked + 1;
        else failed(asked, result);
    }

    void announce(NoticeCtrl notices)
    {
        var rank = leaderboard.myUser is { isValid: true } me ? me.rank : 0;
        if (rank != 0 && rank != LastRank)
        {
            notices.showMsg(newRank)
                .titleAssignFree("l", leaderboard.definition?.textRow?.name ?? "")
                .titleAssignFree("r", rank.ToString(CultureInfo.InvariantCulture))
                .updateUI();
        }
        LastRank = rank;
    }
}
