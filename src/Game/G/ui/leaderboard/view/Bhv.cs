using Assets.data.bridge;
using Assets.data.table;
using Assets.G.ui.tool.bhv;
using Assets.game.bridge;
using Assets.game.user;
using Assets.Lib.text;
using Assets.Lib.work;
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

    /// <summary>Seconds between two requests that the view makes by itself.</summary>
    const float requestDelay = 3;

    GameLeaderboardObj? board;
    float sinceRequest = requestDelay;
    bool wantsRequest;
    bool isHelpFired;
    LongValue? rank, score;

    public required Button Close { get; init; }

    public required Label Title { get; init; }

    public required Node Contents { get; init; }

    public required Node Loading { get; init; }

    public required Label LoadingText { get; init; }

    public required Node Error { get; init; }

    public required Label ErrorText { get; init; }

    public required Node ReportNotAllowed { get; init; }

    /// <summary>Opens the platform's own screen, where there is one.</summary>
    public required Button PlatformLeaderboardButton { get; init; }

    public required Button SettingStart { get; init; }

    public required Label SettingStartText { get; init; }

    public required Button Refresh { get; init; }

    public required Node Refreshing { get; init; }

    public required FormatLabel MyInfoRank { get; init; }

    public required FormatLabel MyInfoScore { get; init; }

    public required ShowHelpConfirm MyInfoHelp { get; init; }

    /// <summary>As many as a page has.</summary>
    public required Row[] ListElements { get; init; }

    public required Button ListPrev { get; init; }

    public required Button ListNext { get; init; }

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
        rank = new(new FormatLabelCore(MyInfoRank, "v"), "N0");
        score = new(new FormatLabelCore(MyInfoScore, "v"), "N0");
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
            rank!.set(me!.rank);
            score!.set(me.score);
        }
        else
        {
            MyInfoRank.assignFree("v", "?");
            MyInfoScore.assignFree("v", "?");
            rank!.invalidate();
            score!.invalidate();
        }
        MyInfoRank.updateUI();
        MyInfoScore.updateUI();
        MyInfoHelp.Node.Active = !isKnown;
        if (isKnown || isHelpFired) return;
        isHelpFired = true;
        UserDataHolder.current?.helpTips.showTip(missingRankHelp, true);
    }

    void close()
    {
        var root = Node.findAbove<leaderboard.Bhv>()!;
        if (root.isModeOnlyView) root.hide();
        else root.showList();
    }
}
