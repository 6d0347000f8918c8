using Assets.game.user.companion;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_select_win.list.element;

/// <summary>A companion who can be chosen, or the reason why not.</summary>
public sealed class Bhv : UiBhv
{
    const int notHired = 2010003, onStage = 2010004;

    public required Companion CompanionObj { get; init; }

    public required FormatLabel LvTitle { get; init; }
    public required FormatLabel Stat { get; init; }

    /// <summary>The mark on the portrait.</summary>
    public required Node ModelSelected { get; init; }

    public required Node Exp { get; init; }
    public required Image ExpBar { get; init; }
    public required FormatLabel ExpValue { get; init; }
    public required Node MaxLevel { get; init; }

    // One of these stands on the right.
    public required Button SelectButton { get; init; }
    public required Button DeselectButton { get; init; }
    public required Node Lock { get; init; }
    public required FormatLabel Impossible { get; init; }

    public bool isRunning => PlayBhv.Inst != null && PlayBhv.StageBhv.CompanionCtrl.find(CompanionObj.getKindId()) != null;

    public bool isSelected => window.isSelected(CompanionObj);

    public bool canSelect => CompanionObj.isHired && !CompanionObj.isLocked && window.canSelect(this);

    CompanionSelectWin window => field ??= Node.findAbove<CompanionSelectWin>()!;

    LongValue level => field ??= new(new FormatLabelCore(LvTitle, "l"));
    MilliValue hp => field ??= new(new FormatLabelCore(Stat, "h"), 0);
    MilliValue dp => field ??= new(new FormatLabelCore(Stat, "d"), 0);
    MilliValue moveSpeed => field ??= new(new FormatLabelCore(Stat, "m"), 0);
    MilliValue weight => field ??= new(new FormatLabelCore(Stat, "w"), 0);
    LongValue exp => field ??= new(new FormatLabelCore(ExpValue, "c"), "N0");
    LongValue expToNext => field ??= new(new FormatLabelCore(ExpValue, "m"), "N0");

    internal static Bhv layout(Companion companion)
    {
        const float width = 518, left = 112, right = width - 14;
        Label title, stat, expValue, reason;
        Node chosen, exp, maxLevel, locked;
        Button select, deselect;
        Image bar;
        var portrait = Portrait.standing(new(7, 7, 76, 74));
        portrait.Asset = companion.info.icon;
        var row = Style.row(new(0, 0, width, 108),
            Style.showcase(new(10, 9, 90, 88), portrait.Node, chosen = Style.piece("tick", new(62, 60, 28, 26))),
            title = Style.title(("ui.companion", 2010001, "{t}  Lv {l}"), left, 22, 16, width: 260),
            stat = Style.text(("ui.companion", 2010002, "Health {h}  Defence {d}  Speed {m}  Weight {w}"), left, 47, 12, Ink.Soft, width: right - left),
            exp = new() { Children = [Style.gauge("teal", new(left, 71, 250, 18), out bar), expValue = Style.title("{c} / {m}", left + 125, 80, 12, Ink.Bone, TextAlign.Center)] },
            maxLevel = new() { Children = [Style.piece("tick", new(left, 67, 28, 26)), Style.title(("ui.companion", 1030203, "Highest level"), left + 34, 80, 14, Ink.Good)] },
            select = Style.button(Card.teal, ("ui.companion", 2010101, "Choose"), new(right - 124, 60, 124, 36), 15),
            deselect = Style.button(Card.vermilion, ("ui.companion", 2010102, "Take out"), new(right - 124, 60, 124, 36), 15),
            locked = Style.icon("lock", right - 24, 53, 36),
            reason = Style.title("", right, 79, 14, Ink.Soft, TextAlign.Right, 300));
        expValue.Outline = new(Ink.Edge);
        title.format().assignFree("t", companion.info.textRow?.name);
        return row.add(new Bhv
        {
            CompanionObj = companion, LvTitle = title.format(), Stat = stat.format(), ModelSelected = chosen, Exp = exp, ExpBar = bar, ExpValue = expValue.format(),
            MaxLevel = maxLevel, SelectButton = select, DeselectButton = deselect, Lock = locked, Impossible = reason.format(),
        });
    }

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
