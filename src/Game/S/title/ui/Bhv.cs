using Assets.data.table;
using Assets.G.gui;
using Assets.G.ui.system;
using Assets.game.bridge;
using Assets.game.core;
using Assets.game.local;

namespace Assets.S.title.ui;

/// <summary>The title screen's picture and buttons.</summary>
public sealed class Bhv : Component, IAwake, IFrame
{
    const float fadeTime = 0.3f;

    float faded;

    internal Bhv() => new Canvas
    {
        Children =
        [
            Bg = curtains(),
            NameSign.build(),
            GameStart = Style.button(Card.moss, new(305, 208, 190, 58), startText()),
            BridgeAuth = new(16, 424),
            System = new Widget
            {
                Box = new(0, 0, 800, 480),
                Children =
                [
                    GoBack = Style.press("system", "system", new(664, 14, 34, 34), Style.icon("go_back", 17, 17)),
                    CloudLoad = Style.press("system", "system", new(708, 14, 34, 34), Style.icon("cloud_load", 17, 17)),
                    Settings = Style.press("system", "system", new(752, 14, 34, 34), Style.icon("settings", 17, 17)),
                ],
            },
            Help = new(),
            Version = Style.text("", 786, 472, 10, Ink.Bone, TextAlign.Right),
        ],
    }.add(this);

    public Button GameStart { get; }

    /// <summary>There while a game is kept whose place another one has taken.</summary>
    public Button GoBack { get; }

    public Button CloudLoad { get; }

    public Button Settings { get; }

    public BridgeAuthBhv BridgeAuth { get; }

    public Image Bg { get; }

    public Label Version { get; }

    public Node System { get; }

    public Node Help { get; }

    /// <summary>What the title looks out of: curtains and footlights.</summary>
    internal static Image curtains()
    {
        var picture = new Image { Box = new(0, 0, 800, 480), Path = $"title/bg/{LanguageMgr.Inst.language}" };
        if (picture.Sprite == null) picture.Path = "title/bg/en";
        return picture;
    }

    public Bhv reset() => gameStart(false).bridgeAuth(false).help(false).system(false);

    public Bhv gameStart(bool on)
    {
        GameStart.Node.Active = on;
        return this;
    }

    public Bhv bridgeAuth(bool on)
    {
        BridgeAuth.visible(on);
        return this;
    }

    public Bhv help(bool on)
    {
        Help.Active = on;
        return this;
    }

    public Bhv system(bool on)
    {
        System.Active = on;
        return this;
    }

    void IAwake.awake()
    {
        reset();        // what can be pressed is up to the scene's states
        BridgeAuth.optionEnableSignOut(false);
        GameStart.onClick(() => start(LoadMode.local));
        GoBack.onClick(() => offer(ReplacedGames.all())).Node.Active = ReplacedGames.all().Count > 0;
        CloudLoad.onClick(askForCloud).Node.Active = BridgeRegistry.Inst.cloudBridge != null;
        Settings.onClick(static () => SystemUIMgr.Inst.settings.show());
        fade(0);
    }

    void IFrame.frame(float dt) => fade(dt);

    void fade(float dt)
    {
        faded = Math.Min(faded + dt, fadeTime);
        Bg.Alpha = faded / fadeTime;
    }

    static void askForCloud() =>
        SystemUIMgr.Inst.yesOrNo.title("ui.title", 10001).hideOnYes(true).hideOnNo(true).onYes(() => start(LoadMode.cloud)).show();

    /// <summary>One game after the other, until the player wants one.</summary>
    static void offer(IReadOnlyList<GameSummary> games, int place = 0)
    {
        var question = SystemUIMgr.Inst.yesOrNo;
        question.hide();
        if (place == games.Count) return;
        question.title("ui.title", 10002).titleAssignFree("s", games[place].Stage).titleAssignFree("d", games[place].Date)
            .onYes(() => goBack(games[place])).hideOnYes(true).onNo(() => offer(games, place + 1)).hideOnNo(false).show();
    }

    static void goBack(GameSummary game)
    {
        if (ReplacedGames.bringBack(game)) start(LoadMode.local);
        else SystemUIMgr.Inst.confirm.messageTableText("ui.load_user", 60001).show();
    }

    /// <summary>It fills the button in each language.</summary>
    static Label startText()
    {
        var text = Style.onCard(Style.title(("ui.title", 1, "Start"), 95, 28.5f, 24, align: TextAlign.Center), Card.moss);
        text.add(new LocalizedLabel { Language = Language.kr, Font = FontKind.BMH, TextSet = TextSetKind.text25, FontSize = 30 });
        text.add(new LocalizedLabel { Language = Language.jp, Font = FontKind.JKG_M_3, TextSet = TextSetKind.text25, FontSize = 27 });
        text.add(new LocalizedLabelHeader { UseFontSize = true });
        return text;
    }

    static void start(int mode)
    {
        SceneParams.loadUserMode = mode;
        title.Bhv.StateMch?.change(TitleId.start);
    }
}
