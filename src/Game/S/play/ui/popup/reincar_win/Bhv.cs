using Assets.G.dynamic_asset;
using Assets.G.ui.system;
using Assets.game.user;
using Assets.Lib.text;
using Assets.S.play.ui.common;
using YesOrNo = Assets.G.ui.system.yes_or_no.Bhv;

namespace Assets.S.play.ui.popup.reincar_win;

/// <summary>What a new life brings, and where it begins.</summary>
public sealed class Bhv : PlayWindow
{
    const int jumpSkill = 2001;
    const int askText = 20001, jumpTitle = 30001, jumpDesc = 30002, chooseText = 112;
    const int tooEarlyNotice = 50001, noSoulsNotice = 50002;
    static readonly string firstStage = ReincarnationSection.FirstStage.ToString();

    static readonly Rect action = new(404, 397, 276, 40);

    readonly float homeX;
    readonly Node keptArchery, lostArchery;
    readonly FormatLabel keptText, lostText;
    readonly LongValue stage, bestStage, lives, jumpStage;
    readonly BigIntShortValue souls;

    Bhv()
    {
        Label pay;
        WindowFrame.small(("ui.reincar", 101, "Reincarnation"), new(100, 70, 600, 400), [],
            Style.view("pines", new(120, 104, 560, 118), 0.72f, left: 40, lower: 374, light: new(300, 40), Puppet.hero(66, 98), new RisingSouls(new(110, 4, 330, 92), 7)),
            Style.slate(new(404, 168, 264, 46),
                InfoText = Style.paragraph(("ui.reincar", 10001, "After stage {s} you may bow out, collect your souls and begin anew."),
                    new(12, 7, 244, 0), 11, Ink.Bone, step: 17).format()),

            card(120, Style.piece("tick", new(9, 5, 22, 20)), ("ui.reincar", 201, "Stays with you"), Ink.Good,
                ["town", "soul", "gem", "skills", "relic_attack", "party", "skins", "forge_legend"], keptArchery = archery(8),
                keptText = line(("ui.reincar", 202, "The town, souls, gems, and all that they bought"))),
            card(404, Style.piece("cross", new(11, 7, 18, 18)), ("ui.reincar", 211, "Stays behind"), Ink.Short,
                ["gold", "arrows", "bow"], lostArchery = archery(3),
                lostText = line(("ui.reincar", 212, "Gold, arrows, archery, and the bow's improvements"))),

            Style.hollow(new(120, 313, 276, 76),
                Style.text(("ui.reincar", 301, "Last stage won"), 12, 14, 12, width: 160), StageProgress = number(14),
                Style.rule(10, 26, 256),
                Style.text(("ui.reincar", 302, "Best stage"), 12, 38, 12, width: 160), StageBestProgress = number(38),
                Style.rule(10, 50, 256),
                Style.text(("ui.reincar", 303, "Reincarnations"), 12, 62, 12, width: 160), RebirthCount = number(62)),
            Style.showcase(new(404, 313, 276, 76),
                Style.text(("ui.reincar", 401, "Souls for you"), 138, 15, 12, Ink.Bone, TextAlign.Center, 250),
                Style.amount(Style.icon("soul", 0, 0, 38), pay = Style.title("{v}", 0, 0, 26, Ink.Bone), 138, 46)),

            StageToJump = new()
            {
                Children =
                [
                    Style.plate("", new(120, 397, 40, 40), out var jumpIcon),
                    Style.title(("ui.reincar", 501, "Begin at stage"), 170, 417, 13, width: 110),
                    StageToJumpButton = Style.button(Card.step, "", new(292, 397, 104, 38), 17),
                ],
            },
            Execute = Style.button(Card.plum, ("ui.reincar", 10002, "Reincarnate"), action, 17, "rebirth")).add(this);
        homeX = Execute.Node.X;
        StageToJumpIcon = jumpIcon.add(new UI2DSpriteBhv());
        StageToJumpValue = StageToJumpButton.Node.find<Label>(includeInactive: true)!;
        SoulValue = pay.format();
        (stage, bestStage, lives) = (StageProgress.number("v"), StageBestProgress.number("v"), RebirthCount.number("v"));
        jumpStage = StageToJumpValue.number("N0");
        souls = SoulValue.amount("v", "N0");

        static Widget card(float x, Node mark, Caption title, Color ink, string[] things, Node archery, FormatLabel words) => Style.row(new(x, 228, 276, 78),
            [mark, Style.title(title, 34, 16, 14, ink, width: 230), .. things.Select(thing), archery, words.Node]);

        static Image thing(string icon, int place) => Style.icon(icon, 24 + 29 * place, 43, 27);

        static Image archery(int place) => thing("archery_volley", place);

        static FormatLabel line(Caption words) => Style.text(words, 12, 67, 10, Ink.Soft, width: 252).format();

        static FormatLabel number(float y) => Style.title("{v}", 264, y, 14, align: TextAlign.Right, width: 100).format();
    }

    public Button Execute { get; }

    /// <summary>Has a place "s" for the stage from which on the hero may begin anew.</summary>
    public FormatLabel InfoText { get; }

    public FormatLabel StageProgress { get; }
    public FormatLabel StageBestProgress { get; }
    public FormatLabel RebirthCount { get; }
    public FormatLabel SoulValue { get; }

    public Node StageToJump { get; }
    public Button StageToJumpButton { get; }
    public UI2DSpriteBhv StageToJumpIcon { get; }
    public Label StageToJumpValue { get; }

    static GameUserData user => UserDataHolder.user;

    /// <summary>1, or why no new life can begin now.</summary>
    static int check => PlayBhv.Director?.reincarnationMode.canStart ?? user.reincarnation.reincarnateCheck;

    [Template("play/window/reincar_win")]
    static Node layout() => new Bhv();

    public override void updateUI()
    {
        var (progress, reincarnation) = (user.stage.stageProgress, user.reincarnation);
        show(stage, progress.clearedStage, StageProgress);
        show(bestStage, progress.bestStage, StageBestProgress);
        show(lives, reincarnation.reincarnationCount, RebirthCount);
        souls.set(reincarnation.pendingSouls);
        SoulValue.updateUI();
        StageToJump.Active = reincarnation.maxJumpStage >= 2;
        if (StageToJump.Active) jumpStage.set(reincarnation.effectiveJumpStage);
        ((Widget)Execute.Node).Enabled = check == ResultCode.Success;
        // Without company the button stands in the middle.
        Execute.Node.X = homeX - (StageToJump.Active ? 0 : action.X + action.Width / 2 - 400);

        static void show(LongValue value, long number, FormatLabel label)
        {
            value.set(number);
            label.updateUI();
        }
    }

    protected override void onCreate()
    {
        base.onCreate();
        Execute.onClick(onExecuteClicked);
        StageToJumpButton.onClick(onStageToJumpClicked);
        InfoText.assignFree("s", firstStage);
        InfoText.updateUI();
        StageToJumpIcon.Asset = user.hero.skills.find(jumpSkill)?.row.icon;
        this.updateUIOnUpdate(true);
    }

    protected override void onShown()
    {
        var keeps = user.reincarnation.keepsArchery;
        (keptArchery.Active, lostArchery.Active) = (keeps, !keeps);
        keptText.showTable("ui.reincar", keeps ? 203 : 202);
        lostText.showTable("ui.reincar", keeps ? 213 : 212);
    }

    protected override void onClosing() => closeAll();

    void onExecuteClicked()
    {
        var code = check;
        if (code == ResultCode.Success) SystemUIMgr.Inst.yesOrNo.title("ui.reincar", askText).onYes(onExecuteConfirmed).show();
        else showReincarError(code);
    }

    /// <summary>The stage fades out first and begins the new life then.</summary>
    void onExecuteConfirmed(YesOrNo dialog)
    {
        var code = user.reincarnation.reincarnateCheck;
        if (code == ResultCode.Success) code = PlayBhv.StageBhv.Director.startReincarnationMode();
        if (code == ResultCode.Success) close();
        else showReincarError(code);
        dialog.hide();
    }

    static void showReincarError(int code)
    {
        if (PlayBhv.Notices is not { } notices) return;
        switch (code)
        {
            case RefusalCode.NoSouls:
                notices.showMsg(noSoulsNotice);
                break;
            case RefusalCode.StageTooLow:
                notices.showMsg(tooEarlyNotice).titleAssignFree("v", firstStage).updateUI();
                break;
            default:
                notices.showResult(code);
                break;
        }
    }

    void onStageToJumpClicked()
    {
        var life = user.reincarnation;
        popup?.popupSelectLevelWin()
            .title(text(jumpTitle)).desc(text(jumpDesc)).confirmText(chooseText)
            .minLevel(static () => 1).maxLevel(() => life.maxJumpStage).curLevel(life.effectiveJumpStage)
            .doChangeLevel(stage => life.setJumpStage(stage)).updateUI();

        static string text(int id) => TextTableHook.Inst.lookup("ui.reincar", id) ?? "";
    }
}
