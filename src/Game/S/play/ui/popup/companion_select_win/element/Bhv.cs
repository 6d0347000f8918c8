using Assets.game.user.companion;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_select_win.element;

/// <summary>A companion who can be chosen, or the reason why not.</summary>
public sealed class Bhv : UiBhv
{
    const int notHired = 2010003, onStage = 2010004;

    internal Bhv(Companion companion)
    {
        Label title, expValue;
        const float width = 442, left = 112, right = width - 14, bar = 186;
        var row = Style.row(new(0, 0, width, 108),
            CompanionHome.view(companion, new(10, 9, 90, 88), 0.6f),
            ModelSelected = Style.piece("tick", new(72, 69, 28, 26)),
            title = Style.title(("ui.companion", 2010001, "{t}  Lv {l}"), left, 22, 16, width: 260),
            Stat = Style.text(("ui.companion", 2010002, "Health {h}  Defence {d}  Speed {m}  Weight {w}"), left, 47, 12, Ink.Soft, width: right - left).format(),
            Exp = new() { Children = [Style.gauge("teal", new(left, 71, bar, 18), out var filling), expValue = Style.title("{c} / {m}", left + bar / 2, 80, 12, Ink.Bone, TextAlign.Center)] },
            MaxLevel = new() { Children = [Style.piece("tick", new(left, 67, 28, 26)), Style.title(("ui.companion", 1030203, "Highest level"), left + 34, 80, 14, Ink.Good)] },
            SelectButton = Style.button(Card.teal, ("ui.companion", 2010101, "Choose"), new(right - 120, 60, 120, 36), 15),
            DeselectButton = Style.button(Card.vermilion, ("ui.companion", 2010102, "Take out"), new(right - 120, 60, 120, 36), 15),
            Lock = Style.icon("lock", right - 24, 53, 36),
            Impossible = Style.title("", right, 79, 14, Ink.Soft, TextAlign.Right, 300).format());
        expValue.Outline = new(Ink.Edge);
        title.format().assignFree("t", companion.info.textRow?.name);
        (CompanionObj, LvTitle, ExpBar, ExpValue) = (companion, title.format(), filling, expValue.format());
        row.add(this);
    }

    public Companion CompanionObj { get; }

    public FormatLabel LvTitle { get; }
    public FormatLabel Stat { get; }

    /// <summary>The mark on the portrait.</summary>
    public Node ModelSelected { get; }

    public Node Exp { get; }
    public Image ExpBar { get; }
    public FormatLabel ExpValue { get; }
    public Node MaxLevel { get; }

    // One of these stands on the right.
    public Button SelectButton { get; }
    public Button DeselectButton { get; }
    public Node Lock { get; }
    public FormatLabel Impossible { get; }

    public bool isRunning => PlayBhv.Inst != null && PlayBhv.StageBhv.CompanionCtrl.find(CompanionObj.getKindId()) != null;

    public bool isSelected => window.isSelected(CompanionObj);

    public bool canSelect => CompanionObj.isHired && window.canSelect(this);

    CompanionSelectWin window => field ??= Node.findAbove<CompanionSelectWin>()!;

    LongValue level => field ??= LvTitle.number("l");
    MilliValue hp => field ??= Stat.thousandths("h", 0);
    MilliValue dp => field ??= Stat.thousandths("d", 0);
    MilliValue moveSpeed => field ??= Stat.thousandths("m", 0);
    MilliValue weight => field ??= Stat.thousandths("w", 0);
    LongValue exp => field ??= ExpValue.number("c", "N0");
    LongValue expToNext => field ??= ExpValue.number("m", "N0");

    public override void updateUI()
    {
        level.set(CompanionObj.getLevel());
        LvTitle.updateUI();
        var stats = CompanionObj.getStats();
        hp.set(stats.hp.secondary);
        dp.set(stats.dp.secondary);
        moveSpeed.set(stats.moveSpeed.secondary);
        weight.set(stats.weight.secondary);
        Stat.updateUI();

        var isChosen = isSelected;
        var canChoose = !isChosen && canSelect;
        ModelSelected.Active = DeselectButton.Node.Active = isChosen;
        SelectButton.Node.Active = canChoose;
        Lock.Active = !isChosen && !canChoose && CompanionObj.isLocked;
        showReason(isChosen || canChoose || CompanionObj.isLocked ? 0 : CompanionObj.isHired ? onStage : notHired);
        showExp(isChosen || canChoose);
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        SelectButton.onClick(() => window.onSelected(CompanionObj));
        DeselectButton.onClick(() => window.onDeselected(CompanionObj));
    }

    void showReason(int textId)
    {
        Impossible.Node.Active = textId != 0;
        if (textId != 0) Impossible.showTable("ui.companion", textId);
    }

    void showExp(bool isSeen)
    {
        MaxLevel.Active = isSeen && CompanionObj.isMaxLevel;
        Exp.Active = isSeen && !CompanionObj.isMaxLevel;
        if (!Exp.Active) return;
        exp.set(CompanionObj.getExp());
        expToNext.set(CompanionObj.getRequiredExp());
        ExpValue.updateUI();
        ExpBar.Fill = CompanionObj.getExpRatio();
    }
}
