using Assets.G.ui.system;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_view_win.info_page;

/// <summary>How the companion fights. Here he is hired.</summary>
public sealed class Bhv : PageBhv, ILateFrame
{
    internal Bhv()
    {
        Label expValue;
        const float left = 280, width = 482;
        new Node("InfoPage")
        {
            Children =
            [
                Exp = new()
                {
                    Children =
                    [
                        Style.text(("ui.companion", 1020001, "Experience"), left, 119, 12, Ink.Soft, width: 74),
                        Style.gauge("teal", new(left + 78, 110, width - 78, 18), out var expBar),
                        expValue = Style.title("{c} / {m}", left + 78 + (width - 78) / 2, 119, 12, Ink.Bone, TextAlign.Center),
                    ],
                },
                HireButton = Style.price(Cost.gem, ("ui.companion", 1020011, "Hire"), new(left, 101, width, 39), out var hireGemValue),
                Lock = new() { Children = [Style.icon("lock", left + 14, 119, 28), LockDesc = Style.title("", left + 34, 119, 14, Ink.Soft, width: width - 34).format()] },
                MaxLevel = new() { Children = [Style.piece("tick", new(left, 106, 28, 26)), Style.title(("ui.companion", 1020108, "Highest level"), left + 34, 119, 14, Ink.Good, width: width - 34)] },
                Style.slate(new(left, 151, width, 58)),
                .. stat(0, ("ui.companion", 1020101, "Health"), out var hp),
                .. stat(1, ("ui.companion", 1020102, "Defence"), out var dp),
                .. stat(2, ("ui.companion", 1020103, "Speed"), out var speed),
                .. stat(3, ("ui.companion", 1020104, "Weight"), out var weight),
                Style.title(("ui.companion", 1020105, "Skills"), left, 227),
                Style.hollow(new(left, 240, width, 208)),
                SkillListView = Style.list(new(left, 241, width, 206), start: new(width / 2, 6)),
                SkillListScrollable = Style.scrollbar(SkillListView, new(766, 240, 10, 208)),
            ],
        }.add(this);
        HireGemValue = hireGemValue;
        expValue.Outline = new(Ink.Edge);
        ExpValue = expValue.format();
        ExpBar = expBar;
        StatHP = hp.format();
        StatDP = dp.format();
        StatMoveSpeed = speed.format();
        StatWeight = weight.format();
    }

    public Node Exp { get; }
    public FormatLabel ExpValue { get; }
    public Image ExpBar { get; }
    public Button HireButton { get; }
    public Label HireGemValue { get; }
    public Node Lock { get; }
    public FormatLabel LockDesc { get; }
    public Node MaxLevel { get; }

    // With what the next level adds.
    public FormatLabel StatHP { get; }
    public FormatLabel StatDP { get; }
    public FormatLabel StatMoveSpeed { get; }
    public FormatLabel StatWeight { get; }

    public ScrollView SkillListView { get; }
    public Node SkillListScrollable { get; }

    internal RowStack<skill_element.Bhv> skills => field ??= new(SkillListView, gap: 15);

    LongValue exp => field ??= ExpValue.number("c", "N0");
    LongValue expToNext => field ??= ExpValue.number("m", "N0");
    LongValue hirePrice => field ??= HireGemValue.number();

    static IEnumerable<Node> stat(int place, Caption caption, out Label value)
    {
        var (x, y) = (298 + place % 2 * 240, 168 + place / 2 * 24);
        return [Style.text(caption, x, y, 12, Ink.Muted, width: 66), value = Style.title("{v}", x + 70, y, width: 156)];
    }

    public override void updateUI()
    {
        if (CompanionObj is not { } companion) return;
        var (isLocked, isHired, isMax) = (companion.isLocked, companion.isHired, companion.isMaxLevel);
        Lock.Active = isLocked;
        MaxLevel.Active = isHired && isMax;
        Exp.Active = isHired && !isMax;
        HireButton.Node.Active = !isLocked && !isHired;
        if (Exp.Active)
        {
            exp.set(companion.getExp());
            expToNext.set(companion.getRequiredExp());
            ExpValue.updateUI();
            ExpBar.Fill = companion.getExpRatio();
        }
        else hirePrice.set(companion.getHireCost());
        write(StatHP, companion.hpText);
        write(StatDP, companion.dpText);
        write(StatMoveSpeed, companion.moveSpeedText);
        write(StatWeight, companion.weightText);
        SkillListScrollable.Active = skills.isScrollable;
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        HireButton.onClick(onHireClicked);
    }

    protected override void onShown()
    {
        base.onShown();
        SkillListView.reset();
    }

    protected override bool applyTarget()
    {
        var companion = CompanionObj!;
        StageLockCaption.fill(LockDesc, companion.unlockCondition, "ui.companion", 10001);
        skills.rebuild(companion.skills.getSkills().Select(skill => new skill_element.Bhv(skill)));
        SkillListView.reset();
        return true;
    }

    void ILateFrame.lateFrame(float dt) => skills.arrangeIfStale();

    static void write(FormatLabel label, string text)
    {
        label.assignFree("v", text);
        label.updateUI();
    }

    void onHireClicked()
    {
        if (CompanionObj is not { } companion) return;
        var code = companion.checkHire();
        if (code == ResultCode.Success) SystemUIMgr.Inst.useGemConfirm.gem(companion.getHireCost()).onYes(onHireConfirmed).hideOnYes(true).show();
        else PlayBhv.Notices?.showResult(code);
    }

    void onHireConfirmed() => CompanionObj?.hire(onHireResult);

    void onHireResult(QueryResult result)
    {
        if (result.code != ResultCode.Success)
        {
            PlayBhv.Notices?.showResultOf(result);
            return;
        }
        ViewWin.playLevelUpAni();
        SoundManager.Inst.playFx(SoundId.CompanionLevel);
        updateUI();
    }
}
