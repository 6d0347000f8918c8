using Assets.game.bridge;

namespace Assets.G.ui.leaderboard;

public enum LeaderboardMode { none, list_view, only_view }

/// <summary>The window that shows one of the game platform's leaderboards.</summary>
public sealed class Bhv : SystemBhv
{
    LeaderboardMode mode;

    Bhv()
    {
        View = new();
        View.Frame.add(this);
    }

    public view.Bhv View { get; }

    public bool isModeListView => mode == LeaderboardMode.list_view;

    public bool isModeOnlyView => mode == LeaderboardMode.only_view;

    [Template("g/ui_imp/leaderboard/Obj")]
    static Node layout() => new Bhv();

    /// <summary>False when there is no such leaderboard, or no platform to have one.</summary>
    public bool showOnlyView(int leaderboardId) => showOnlyView(BridgeRegistry.Inst.leaderboardBridge?.findByTableId(leaderboardId));

    public bool showOnlyView(GameLeaderboardObj? board)
    {
        if (board == null) return false;
        mode = LeaderboardMode.only_view;
        show();
        View.leaderboardObj(board).show();
        return true;
    }

    public void showList()
    {
        mode = LeaderboardMode.list_view;
        show();
    }

    protected override void onReset() => mode = LeaderboardMode.none;
}
