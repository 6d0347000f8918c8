using Assets.G.ui.tool.bhv;
using Assets.game.bridge;
using Row = Assets.G.ui.leaderboard.view.list.element.Bhv;

namespace Assets.G.ui.leaderboard;

public enum LeaderboardMode { none, list_view, only_view }

/// <summary>The window that shows one of the game platform's leaderboards.</summary>
public sealed class Bhv : SystemBhv
{
    const int rowCount = 10;

    LeaderboardMode mode;

    public required view.Bhv View { get; init; }

    public bool isModeListView => mode == LeaderboardMode.list_view;

    public bool isModeOnlyView => mode == LeaderboardMode.only_view;

    [Template("g/ui_imp/leaderboard/Obj")]
    static Node layout()
    {
        const float bottom = 354, height = 32;
        Label rank, score, startText, loadingText, errorText;
        Widget contents, loading, error, notAllowed, refreshing;
        Button platform, start, refresh, previous, next;
        ShowHelpConfirm help;
        var rows = new Row[rowCount];
        for (var i = 0; i < rowCount; i++) rows[i] = new(new(1, 1 + 22 * i, 438, 22));

        var window = WindowFrame.small("", new(152, 56, 496, 368), [],
            contents = new Widget
            {
                Children =
                [
                    rank = Style.title(("ui", 100101, "Rank {v}"), 184, 107, 15, width: 180),
                    score = Style.title(("ui", 100102, "Score {v}"), 616, 107, 15, align: TextAlign.Right, width: 180),
                    help = ShowHelpConfirm.mark(80001, 290, 106, 22),
                    Style.hollow(new(180, 122, 440, 222), [.. rows]),
                    previous = Style.button(Card.teal, new Rect(180, bottom, 44, height), arrow(flip: true)),
                    next = Style.button(Card.teal, new Rect(228, bottom, 44, height), arrow(flip: false)),
                    start = Style.button(Card.step, new Rect(280, bottom, 130, height), startText = Style.onCard(Style.title("", 65, 16, 13, align: TextAlign.Center, width: 120), Card.step)),
                    platform = Style.button(Card.teal, ("ui", 100303, "All ranks"), new(418, bottom, 130, height), 13),
                    refresh = Style.button(Card.moss, new Rect(576, bottom, 44, height), Style.icon("loading", 22, 16, 26)),
                    refreshing = Style.text(("ui", 100301, "Looking again…"), 400, bottom + 16, 13, Ink.Soft, TextAlign.Center, 300),
                ],
            },
            notAllowed = Style.text(("ui", 100302, "Scores can't be sent right now."), 400, 107, 10, Ink.Soft, TextAlign.Center, 220),
            loading = new Widget { Children = [Style.icon("ranks", 400, 210, 64), loadingText = Style.heading("", new(200, 250, 400, 60), 15)] },
            error = new Widget { Children = [Style.icon("warning", 400, 210, 64), errorText = Style.heading("", new(200, 250, 400, 60), 15)] });
        window.addChild(Style.blackout()).sealedBy(() => window.Close!.Node);
        window.Depth = SystemDepth.settings;
        var shown = window.Con.add(new view.Bhv
        {
            Close = window.Close!, Title = window.Title, Contents = contents, Loading = loading, LoadingText = loadingText, Error = error, ErrorText = errorText,
            ReportNotAllowed = notAllowed, PlatformLeaderboardButton = platform, SettingStart = start, SettingStartText = startText, Refresh = refresh,
            Refreshing = refreshing, MyInfoRank = rank.format(), MyInfoScore = score.format(), MyInfoHelp = help, ListElements = rows, ListPrev = previous, ListNext = next,
        });
        window.add(new Bhv { View = shown });
        return window;

        static Image arrow(bool flip)
        {
            var arrow = Style.piece("next", new(15, 9, 14, 14));
            arrow.FlipX = flip;
            return arrow;
        }
    }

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
