using Assets.data.bridge;
using Assets.data.table;
using Assets.G.ui.tool.bhv;
using Assets.game.bridge;
using Assets.game.user;
using Assets.Lib.jobs;
using Assets.Lib.text;
using Row = Assets.G.ui.leaderboard.view.list.element.Bhv;

namespace Assets.G.ui.leaderboard.view;

/// <summary>
/// A leaderboard: the player's own place and a page of the others. It signs in, sends the player's score and loads
/// the page by itself.
/// </summary>
public sealed class Bhv : SystemBhv
{
    const int missingRankHelp = 80001;
    const int notComparable = 1011;
    const int signIn = 101101, submitting = 101001, turning = 101002, preparing = 101000;
    const int fromTop = 100201, aroundPlayer = 100202;

    const int rowCount = 10;

    /// <summary>Where the podium stands in its view.</summary>
    const float podium = 95, floor = 196;

    /// <summary>Seconds between two requests that the view makes by itself.</summary>
    const float requestDelay = 3;

    readonly Puppet archer;
    GameLeaderboardObj? board;
    float sinceRequest = requestDelay;
    bool wantsRequest;
    bool isHelpFired;

    internal Bhv()
    {
        const float bottom = 354, height = 32, list = 378, listWidth = 242;
        ListElements = [.. Enumerable.Range(0, rowCount).Select(i => new Row(new(1, 1 + 22 * i, listWidth - 2, 22)))];
        Frame = WindowFrame.small("", new(152, 56, 496, 368), [],
            Contents = new Widget
            {
                Children =
                [
                    MyInfoRank = Style.title(("ui", 100101, "Rank {v}"), 184, 107, 15, width: 180).format(),
                    MyInfoScore = Style.title(("ui", 100102, "Score {v}"), 616, 107, 15, align: TextAlign.Right, width: 180).format(),
                    MyInfoHelp = ShowHelpConfirm.mark(missingRankHelp, 290, 106, 22),
                    Style.view("dusk", new(180, 122, 190, 222), 1, left: 330, lower: 404, light: new(30, -40),
                        new Widget { Box = new(podium, floor, 0, 0), Children = [new StageSprite { Sprite = World.Current.Resources.sprite("props/podium") }] },
                        archer = Puppet.hero(podium, floor)),
                    Style.hollow(new(list, 122, listWidth, 222), [.. ListElements]),
                    ListPrev = Style.button(Card.teal, new Rect(180, bottom, 44, height), arrow(flip: true)),
                    ListNext = Style.button(Card.teal, new Rect(228, bottom, 44, height), arrow(flip: false)),
                    SettingStart = Style.button(Card.step, new Rect(280, bottom, 130, height),
                        SettingStartText = Style.onCard(Style.title("", 65, 16, 13, align: TextAlign.Center, width: 120), Card.step)),
                    PlatformLeaderboardButton = Style.button(Card.teal, ("ui", 100303, "All ranks"), new(418, bottom, 130, height), 13),
                    Refresh = Style.button(Card.moss, new Rect(576, bottom, 44, height), Style.icon("loading", 22, 16, 26)),
                    Refreshing = Style.text(("ui", 100301, "Counting again…"), 400, bottom + 16, 13, Ink.Soft, TextAlign.Center, 300),
                ],
            },
            ReportNotAllowed = Style.text(("ui", 100302, "Scores can't be sent right now."), 400, 107, 10, Ink.Soft, TextAlign.Center, 220),
            Loading = new Widget { Children = [Style.icon("ranks", 400, 210, 64), LoadingText = Style.heading("", new(200, 250, 400, 60), 15)] },
            Error = new Widget { Children = [Style.icon("warning", 400, 210, 64), ErrorText = Style.heading("", new(200, 250, 400, 60), 15)] });
        Frame.addChild(Style.blackout()).sealedBy(() => Close.Node);
        Frame.Depth = SystemDepth.settings;
        Frame.Con.add(this);

        static Image arrow(bool flip)
        {
            var arrow = Style.piece("next", new(15, 9, 14, 14));
            arrow.FlipX = flip;
            return arrow;
        }
    }

    public WindowFrame Frame { get; }

    public Button Close => Frame.Close!;

    public Label Title => Frame.Title;

    public Node Contents { get; }

    public Node Loading { get; }

    public Label LoadingText { get; }

    public Node Error { get; }

    public Label ErrorText { get; }

    public Node ReportNotAllowed { get; }

    /// <summary>Opens the platform's own screen, where there is one.</summary>
    public Button PlatformLeaderboardButton { get; }

    public Button SettingStart { get; }

    public Label SettingStartText { get; }

    public Button Refresh { get; }

    public Node Refreshing { get; }

    public FormatLabel MyInfoRank { get; }

    public FormatLabel MyInfoScore { get; }

    public ShowHelpConfirm MyInfoHelp { get; }

    /// <summary>As many as a page has.</summary>
    public Row[] ListElements { get; }

    public Button ListPrev { get; }

    public Button ListNext { get; }

    LongValue rank => field ??= MyInfoRank.number("v", "N0");
    LongValue score => field ??= MyInfoScore.number("v", "N0");

    public bool isRequesting => board is { isBusy: true } || board != null && auth is { isSigningIn: true } || !worker.isEmpty;

    static GameAuthBridge? auth => BridgeRegistry.Inst.authBridge;

    static bool isSignedIn => auth is { isSignedIn: true };

    static TextTableRegistry texts => GameTableRegistry.Inst.textRegistry;

    public Bhv leaderboardObj(GameLeaderboardObj? next)
    {
        if (next == board) return this;
        worker.clear();
        board = next;
        ReportNotAllowed.Active = board is { canSubmitScore: false };
        if (board == null) return this;
        Title.Text = board.definition?.textRow?.name ?? "";
        if (!isShown) return this;
        request();
        updateUI();
        return this;
    }

    public override void updateUI()
    {
        if (board == null) return;
        var isBarred = UserDataHolder.current is { isValid: false };
        var isReady = isSignedIn && board is { loadCount: > 0, isUsable: true };
        Error.Active = isBarred;
        Loading.Active = !isBarred && !isReady;
        Contents.Active = !isBarred && isReady;
        if (isBarred) ErrorText.Text = texts.t190.getText(notComparable) ?? "";
        else if (isReady) showContents(board);
        else LoadingText.Text = texts.u010.getText(!isSignedIn ? signIn : board.isSubmitting ? submitting : board.isLoading ? turning : preparing) ?? "";
    }

    protected override void onCreate()
    {
        Close.onClick(close);
        PlatformLeaderboardButton.onClick(() => board?.openPlatformScreen()).Node.Active = auth is { isPlatformService: true };
        SettingStart.onClick(() =>
        {
            if (board is not { isLoading: false }) return;
            board.toggleStart();
            request();
        });
        Refresh.onClick(() =>
        {
            if (board is { isLoading: false }) request();
        });
        ListPrev.onClick(() =>
        {
            if (board is { isLoading: false }) board.loadPrev(ListElements.Length, null);
        });
        ListNext.onClick(() =>
        {
            if (board is { isLoading: false }) board.loadNext(ListElements.Length, null);
        });
        this.updateUIOnUpdate(true);
    }

    protected override void onShown()
    {
        sinceRequest = requestDelay;
        isHelpFired = false;
        if (board != null && isSignedIn) request();
        else wantsRequest = true;
    }

    protected override void onFrame(float dt)
    {
        if (sinceRequest < requestDelay) sinceRequest += dt;
        if (sinceRequest >= requestDelay && board != null && (wantsRequest || board.loadCount == 0 || !isSignedIn)) request();
    }

    protected override void onReset()
    {
        leaderboardObj(null);
        sinceRequest = requestDelay;
        wantsRequest = false;
    }

    /// <summary>The player's score goes out before the page comes in, so that it stands there.</summary>
    void request()
    {
        if (board == null || auth == null || isRequesting) return;
        worker.startJob(new JobSequence(auth.newSignInTask()).then(board.newSubmitTask()).then(board.newLoadTask(ListElements.Length)));
        sinceRequest = 0;
        wantsRequest = false;
    }

    void showContents(GameLeaderboardObj shown)
    {
        showPlayer(shown.myUser);
        var busy = isRequesting;
        Refresh.Node.Active = SettingStart.Node.Active = ListPrev.Node.Active = ListNext.Node.Active = !busy;
        Refreshing.Active = busy;
        if (!busy) SettingStartText.Text = texts.u010.getText(shown.startMode == LeaderboardStart.player_centered ? aroundPlayer : fromTop) ?? "";
        for (var i = 0; i < ListElements.Length; i++)
        {
            var entry = i < shown.users?.Count ? shown.users[i] : null;
            var row = ListElements[i].player(entry);
            row.updateUI();
            if (entry is { isLocalUser: true }) row.bgColorLocalPlayer();
            else if (i % 2 == 1) row.bgColor1();
            else row.bgColor0();
        }
    }

    void showPlayer(LeaderboardUserObj? me)
    {
        var isKnown = me is { isValid: true };
        if (isKnown)
        {
            rank.set(me!.rank);
            score.set(me.score);
        }
        else
        {
            MyInfoRank.assignFree("v", "?");
            MyInfoScore.assignFree("v", "?");
            rank.invalidate();
            score.invalidate();
        }
        MyInfoRank.updateUI();
        MyInfoScore.updateUI();
        MyInfoHelp.Node.Active = !isKnown;
        climb(isKnown ? me!.rank : 0);
        if (isKnown || isHelpFired) return;
        isHelpFired = true;
        UserDataHolder.current?.helpTips.showTip(missingRankHelp, true);
    }

    /// <summary>Puts the archer on his step. Who has none stands before the podium.</summary>
    void climb(long rank)
    {
        var (side, height) = rank switch { 1 => (0, 50), 2 => (-52, 34), 3 => (52, 24), _ => (0, 0) };
        archer.Box = archer.Box with { X = podium + side, Y = floor - height };
    }

    void close()
    {
        var root = Node.findAbove<leaderboard.Bhv>()!;
        if (root.isModeOnlyView) root.hide();
        else root.showList();
    }
}
