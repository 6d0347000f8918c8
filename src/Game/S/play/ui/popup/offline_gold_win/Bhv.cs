using Assets.game.stage;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.offline_gold_win;

/// <summary>Gold that was earned while the game was closed. An advert doubles it.</summary>
public sealed class Bhv : PlayWindow
{
    public required Label GoldValue { get; init; }
    public required Button Gain { get; init; }
    public required Button ShowAds { get; init; }

    /// <summary>Has a place "v" for how many times the gold is paid.</summary>
    public required FormatLabel ShowAdsTitle { get; init; }

    BigIntShortValue gold => field ??= new(new LabelCore(GoldValue), "N0");

    static OfflineGold record => UserDataHolder.current!.stage.stageProgress.offlineGold;

    [Template("play/window/offline_gold_win")]
    static Node layout()
    {
        Label gold, times;
        Button gain, advert;
        var window = WindowFrame.small(("ui.offline_gold", 1, "Welcome back!"), new(176, 88, 448, 336), [],
            Style.paragraph(("ui.offline_gold", 201, "The puppets kept playing while you were away, and passed the hat round."), new(204, 134, 392, 0), 14, Ink.Soft, step: 21),
            Style.showcase(new(204, 190, 392, 132),
                Style.icon("gold_chest", 104, 66, 112),
                Style.icon("gold", 206, 66, 40),
                gold = Style.title("", 234, 66, 26, Ink.Bone, width: 144)),
            gain = Style.button(Card.moss, ("ui.offline_gold", 101, "Take it"), new(204, 336, 190, 50), 16),
            advert = Style.price(Cost.advert, "", new(406, 336, 190, 50), out times, 15));
        times.add(new FormatLabel { UseTable = true, TableName = "ui.offline_gold", TextID = 102 });
        window.add(new Bhv { GoldValue = gold, Gain = gain, ShowAds = advert, ShowAdsTitle = times.format() });
        return window;
    }

    public override void updateUI() => gold.set(record.pendingOfflineGold);

    protected override void onCreate()
    {
        base.onCreate();
        ShowAdsTitle.assignFree("v", OfflineGold.adMultiplier.ToString());
        ShowAdsTitle.updateUI();
        Gain.onClick(() => record.claim(watchAd: false, onClaimed));
        ShowAds.onClick(() => record.claim(watchAd: true, onClaimed));
        this.updateUIOnUpdate(true);
    }

    /// <summary>The offer would be back at once, so whoever waves it off takes the gold as it is.</summary>
    protected override void onCloseClicked() => record.claim(watchAd: false, onClaimed);

    protected override void onClosing() => closeAll();

    void onClaimed(QueryResult result)
    {
        if (result.isSuccess) close();
        else PlayBhv.Inst?.NoticeCtrl.showResultOf(result);
    }
}
