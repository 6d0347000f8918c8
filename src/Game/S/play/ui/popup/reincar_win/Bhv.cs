using Assets.G.dynamic_asset;
using Assets.G.ui.system;
using Assets.game.user;
using Assets.Lib.text;
using YesOrNo = Assets.G.ui.system.yes_or_no.Bhv;

namespace Assets.S.play.ui.popup.reincar_win;

/// <summary>What a new life brings, and where it begins.</summary>
public sealed class Bhv : PlayWindow
{
    const int jumpSkill = 2001;
    const int askText = 20001, jumpTitle = 30001, jumpDesc = 30002, chooseText = 112;
    const int tooEarlyNotice = 50001, noSoulsNotice = 50002;
    const string firstStage = "100";

    Bhv()
    {
        Label stage;
        Label souls;
        WindowFrame.small(("ui.reincar", 101, "Reincarnation"), new(176, 88, 448, 336), [],
            InfoText = Style.paragraph(("ui.reincar", 10001, "From stage {s} on you may bow out, collect your souls and begin anew."), new(204, 128, 392, 0), 13, Ink.Soft, step: 19).format(),
            Style.hollow(new(204, 196, 216, 92),
                Style.text(("ui.reincar", 301, "Stage reached"), 12, 17, 12, width: 130), stage = number(17),
                Style.rule(10, 31, 196),
                Style.text(("ui.reincar", 302, "Best stage"), 12, 46, 12, width: 130), StageBestProgress = number(46).format(),
                Style.rule(10, 61, 196),
                Style.text(("ui.reincar", 303, "Reincarnations"), 12, 75, 12, width: 130), RebirthCount = number(75).format()),
            Style.showcase(new(430, 196, 166, 92),
                Style.text(("ui.reincar", 401, "Souls for you"), 83, 18, 12, Ink.Bone, TextAlign.Center, 150),
                Style.amount(Style.icon("soul", 0, 0, 44), souls = Style.title("{v}", 0, 0, 24, Ink.Bone), 83, 56)),
            StageToJump = new()
            {
                Children =
                [
                    Style.plate("", new(204, 298, 40, 40), out var jumpIcon),
                    Style.title(("ui.reincar", 501, "Begin at stage"), 256, 318, 14, width: 200),
                    StageToJumpButton = Style.button(Card.step, "", new(470, 297, 126, 38), 17),
                ],
            },
            Execute = Style.button(Card.plum, ("ui.reincar", 10002, "Reincarnate"), new(204, 347, 392, 44), 17, "rebirth")).add(this);
        StageProgress = stage.format();
        SoulValue = souls.format();
        StageToJumpIcon = jumpIcon.add(new UI2DSpriteBhv());
        StageToJumpValue = StageToJumpButton.Node.find<Label>(includeInactive: true)!;

        static Label number(float y) => Style.title("{v}", 204, y, 14, align: TextAlign.Right, width: 70);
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

    LongValue stage => field ??= StageProgress.number("v");
    LongValue bestStage => field ??= StageBestProgress.number("v");
    LongValue lives => field ??= RebirthCount.number("v");
    BigIntShortValue souls => field ??= SoulValue.amount("v", "N0");
    LongValue jumpStage => field ??= StageToJumpValue.number("N0");

    static GameUserData user => UserDataHolder.current!;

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

    protected override void onClosing() => closeAll();

    void onExecuteClicked()
    {
        var code = user.reincarnation.reincarnateCheck;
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
        if (PlayBhv.Inst?.NoticeCtrl is not { } notices) return;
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
