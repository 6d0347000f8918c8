using Assets.game.user.companion;
using Assets.G.ui.system;

namespace Assets.S.play.ui.popup.companion_select_win;

/// <summary>
/// Asks for one or several companions. Whoever opens it says afterwards what is wanted; closing forgets that:
/// <code>popup.popupCompanionSelectWin().selectingMaxCount(3).onConfirm(start).updateAllElementUIs();</code>
/// </summary>
public sealed class Bhv : PlayWindow
{
    const int full = 23, tooFew = 100101;

    readonly List<Companion> selectings = [];
    bool isOnlyOne;
    bool asksWhenNotFilled;
    Action<int[]>? confirmed;

    Bhv()
    {
        const float middle = 646;
        WindowFrame.large(("ui.companion", 2000001, "Who joins in?"), hasTabs: false, [Motion.nudge("select")],
            Style.sheet(new(16, 88, 484, 376)),
            List = new CompanionList(),
            Style.sheet(new(508, 88, 276, 376)),
            Entries = new entries.Bhv(middle),
            NoSelectable = Style.heading(("ui.companion", 2020101, "Nobody can come now."), new(524, 200, 244, 90), 16, Ink.Soft),
            SelectOnlyOne = Style.heading(("ui.companion", 2020002, "Choose one"), new(524, 230, 244, 90)),
            Confirm = new() { Children = [ConfirmButton = Style.button(Card.moss, ("ui.companion", 2020102, "Ready"), new(524, 392, 244, 52), 18)] }).add(this);
    }

    public CompanionList List { get; }

    /// <summary>Nobody may be chosen.</summary>
    public Node NoSelectable { get; }

    public entries.Bhv Entries { get; }
    public Node SelectOnlyOne { get; }
    public Node Confirm { get; }
    public Button ConfirmButton { get; }

    /// <summary>In the order in which they were chosen.</summary>
    public IReadOnlyList<Companion> Selectings => selectings;

    public int SelectingMinCount { get; private set; }

    public int SelectingMaxCount { get; private set; }

    public bool isAllowSelectingRunningCompanion { get; private set; } = true;

    [Template("play/window/companion_select_win")]
    static Node layout() => new Bhv();

    /// <summary>Several may be chosen, and a button confirms them.</summary>
    public Bhv modeEntries()
    {
        isOnlyOne = false;
        return this;
    }

    /// <summary>The first choice is the answer.</summary>
    public Bhv modeOnlyOne()
    {
        isOnlyOne = true;
        return this;
    }

    public Bhv selectingMinCount(int count)
    {
        SelectingMinCount = count;
        return this;
    }

    public Bhv selectingMaxCount(int count)
    {
        SelectingMaxCount = count;
        return this;
    }

    /// <summary>Whether those who are on the stage may be chosen.</summary>
    public Bhv allowSelectingRunningCompanion(bool allow)
    {
        isAllowSelectingRunningCompanion = allow;
        return this;
    }

    /// <summary>Asks before fewer than the most are confirmed.</summary>
    public Bhv popupConfirmWhenNotFilled(bool ask)
    {
        asksWhenNotFilled = ask;
        return this;
    }

    /// <summary>Gets the ids in the order in which they were chosen.</summary>
    public Bhv onConfirm(Action<int[]>? callback)
    {
        confirmed = callback;
        return this;
    }

    public Bhv updateAllElementUIs()
    {
        List.updateAllElementUIs();
        return this;
    }

    public bool isSelected(Companion companion) => selectings.Contains(companion);

    public bool canSelect(element.Bhv element) => isAllowSelectingRunningCompanion || !element.isRunning;

    public override void updateUI()
    {
        SelectOnlyOne.Active = isOnlyOne;
        Confirm.Active = !isOnlyOne;
        NoSelectable.Active = !isOnlyOne && SelectingMaxCount <= 0;
        Entries.Node.Active = !isOnlyOne && SelectingMaxCount > 0;
    }

    internal void onSelected(Companion companion)
    {
        if (isSelected(companion)) return;
        if (selectings.Count >= SelectingMaxCount)
        {
            PlayBhv.Notices?.showMsg(full);
            return;
        }
        selectings.Add(companion);
        if (isOnlyOne) finish();
        else conAni.play("select");
    }

    internal void onDeselected(Companion companion) => selectings.Remove(companion);

    protected override void onCreate()
    {
        base.onCreate();
        this.updateUIOnUpdate(true);
        ConfirmButton.onClick(onConfirmClicked);
    }

    protected override void onClosing() => stepBack();

    protected override void onReset()
    {
        (isOnlyOne, asksWhenNotFilled, isAllowSelectingRunningCompanion) = (false, false, true);
        (SelectingMinCount, SelectingMaxCount) = (0, 0);
        confirmed = null;
        this.onClose(null);
        selectings.Clear();
    }

    void onConfirmClicked()
    {
        if (isOnlyOne || confirmed == null) return;
        if (selectings.Count < SelectingMinCount) PlayBhv.Notices?.showMsg(tooFew).titleAssignFree("v", SelectingMinCount.ToString()).updateUI();
        else if (selectings.Count == SelectingMaxCount || !asksWhenNotFilled) finish();
        else SystemUIMgr.Inst.yesOrNo.followUp().title("ui.companion", 2030001).hideOnYes(true).onYes(finish).show();
    }

    void finish()
    {
        confirmed?.Invoke([.. selectings.Select(companion => companion.getKindId())]);
        close();
    }
}
