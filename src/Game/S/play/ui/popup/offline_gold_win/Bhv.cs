using Assets.game.stage;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.offline_gold_win;

/// <summary>Gold that was earned while the game was closed. An advert doubles it.</summary>
public sealed class Bhv : PlayWindow
{
    readonly Widget troupe;

    Bhv()
    {
        const float floor = 124;
        WindowFrame.small(("ui.offline_gold", 1, "Welcome back!"), new(176, 84, 448, 344), [],
            Style.view("harvest", new(200, 124, 400, 140), 0.85f, left: 150, lower: 404, light: new(360, -10),
                shadow(80, floor), Style.icon("gold_chest", 80, floor - 44, 100),
                troupe = new Widget(), Puppet.hero(318, floor)),
            Style.paragraph(("ui.offline_gold", 201, "The puppets kept playing while you were away, and passed the hat round."), new(208, 269, 384, 0), 13, Ink.Soft, step: 18),
            Style.hollow(new(200, 309, 400, 38), Style.amount(Style.icon("gold", 0, 0, 30), GoldValue = Style.title("", 0, 0, 22), 200, 19)),
            Gain = Style.button(Card.moss, ("ui.offline_gold", 101, "Take it"), new(200, 355, 194, 40), 15),
            ShowAds = Style.price(Cost.advert, "", new(406, 355, 194, 40), out var times, 15)).add(this);
        times.add(new FormatLabel { UseTable = true, TableName = "ui.offline_gold", TextID = 102 });
        ShowAdsTitle = times.format();

        static Widget shadow(float x, float y) => new() { Box = new(x, y, 0, 0), Children = [new StageSprite { Sprite = World.Current.Resources.sprite("props/shadow"), LocalScale = new(2.2f) }] };
    }

    public Label GoldValue { get; }
    public Button Gain { get; }
    public Button ShowAds { get; }

    /// <summary>Has a place "v" for how many times the gold is paid.</summary>
    public FormatLabel ShowAdsTitle { get; }

    BigIntShortValue gold => field ??= GoldValue.amount();

    static OfflineGold record => UserDataHolder.user.stage.stageProgress.offlineGold;

    [Template("play/window/offline_gold_win")]
    static Node layout() => new Bhv();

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

    /// <summary>Whoever was hired guards the chest with the archer.</summary>
    protected override void onShown()
    {
        const float floor = 124, first = 238, step = 72;
        foreach (var puppet in troupe.Children) puppet.destroy();
        var x = first;
        foreach (var companion in UserDataHolder.user.companions.getCompanions().Where(static companion => companion.isHired).Take(2))
        {
            troupe.addChild(Puppet.companion(companion.info.boundRow.name, x, floor));
            x -= step;
        }
    }

    /// <summary>The offer would be back at once, so whoever waves it off takes the gold as it is.</summary>
    protected override void onCloseClicked() => record.claim(watchAd: false, onClaimed);

    protected override void onClosing() => closeAll();

    void onClaimed(QueryResult result)
    {
        if (result.isSuccess) close();
        else PlayBhv.Notices?.showResultOf(result);
    }
}
