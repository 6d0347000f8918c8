using Assets.game.user;
using Assets.game.user.companion;
using Assets.G.ui.system;
using Assets.Lib.sound;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.companion_view_win.trait_page;

/// <summary>The companion's traits. A reincarnation improves the chosen one.</summary>
public sealed class Bhv : PageBhv, ILateFrame
{
    const int chooseFirst = 100001, levelTooLow = 100002, hireFirst = 100003;
    const string leastLevel = "30";

    /// <summary>Where the player left the list of each companion.</summary>
    readonly Dictionary<int, float> scrolls = [];

    internal Bhv()
    {
        const float left = 280, width = 482;
        new Node("TraitPage")
        {
            Children =
            [
                Style.hollow(new(left, 104, width, 280)),
                ListView = Style.list(new(left, 105, width, 278), start: new(width / 2, 6)),
                ListScrollable = Style.scrollbar(ListView, new(766, 104, 10, 280)),
                ReincarCount = Style.title(("ui.companion", 1030001, "Reincarnations: {v}"), left + 2, 421, width: 250).format(),
                Reincarnate = Style.button(Card.plum, ("ui.companion", 1030101, "Reincarnate"), new(548, 396, 214, 48), 17),
                MaxLevel = Style.hollow(new(548, 396, 214, 50), Style.title(("ui.companion", 1030203, "Highest level"), 107, 25, 16, Ink.Good, TextAlign.Center, 200)),
            ],
        }.add(this);
    }

    public ScrollView ListView { get; }
    public Node ListScrollable { get; }
    public FormatLabel ReincarCount { get; }
    public Button Reincarnate { get; }

    public Node MaxLevel { get; }

    public CompanionTrait? SelectedObj { get; private set; }

    internal RowStack<element.Bhv> traits => field ??= new(ListView, gap: 5);

    LongValue reincarnations => field ??= ReincarCount.number("v", "N0");

    public override void updateUI()
    {
        if (CompanionObj is not { } companion) return;
        ListScrollable.Active = traits.isScrollable;
        reincarnations.set(companion.getReincarnationCount());
        ReincarCount.updateUI();
        var isAllMax = companion.traits.isAllMax;
        MaxLevel.Active = isAllMax;
        Reincarnate.Node.Active = !isAllMax;
        ((Widget)Reincarnate.Node).Enabled = companion.canReincarnate(SelectedObj);
    }

    internal void select(CompanionTrait trait)
    {
        if (trait == SelectedObj) return;
        SelectedObj = trait;
        traits.updateAllElementUIs();
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Reincarnate.onClick(onReincarnateClicked);
    }

    protected override void onShown()
    {
        base.onShown();
        restoreScroll();
    }

    protected override bool applyTarget()
    {
        SelectedObj = null;
        traits.rebuild(CompanionObj!.traits.getTraits().Select(trait => new element.Bhv(trait)));
        restoreScroll();
        return true;
    }

    void ILateFrame.lateFrame(float dt)
    {
        traits.arrangeIfStale();
        if (CompanionObj is { } companion) scrolls[companion.getKindId()] = ListView.Scroll;
    }

    void restoreScroll()
    {
        ListView.reset();
        if (CompanionObj is not { } companion || !scrolls.TryGetValue(companion.getKindId(), out var scroll)) return;
        ListView.Scroll = scroll;
        ListView.restrict();
    }

    void onReincarnateClicked()
    {
        if (chosen() is not { } trait) return;
        var code = trait.getCompanion().checkReincarnate(trait);
        if (code == ResultCode.Success)
            SystemUIMgr.Inst.yesOrNo.title("ui.companion", 1031001)
                .titleAssignFree("a", trait.info.textRow?.name ?? "").titleAssignFree("v", ShortNumberFormat.formatShort(trait.levelUpCost.getCost(), "N0"))
                .onYes(onReincarnateConfirmed).hideOnYes(true).show();
        else showFailure(code);
    }

    void onReincarnateConfirmed()
    {
        if (chosen() is { } trait) trait.getCompanion().reincarnate(trait, onReincarnateResult);
    }

    /// <summary>Asks for a choice when there is none.</summary>
    CompanionTrait? chosen()
    {
        if (CompanionObj != null && SelectedObj == null) PlayBhv.Notices?.showMsg(chooseFirst);
        return SelectedObj;
    }

    void onReincarnateResult(QueryResult result)
    {
        if (result.code != ResultCode.Success)
        {
            showFailure(result.code);
            return;
        }
        ViewWin.playLevelUpAni();
        SoundManager.Inst.playFx(SoundId.Reincarnation);
        traits.updateAllElementUIs();
        updateUI();
        ViewWin.updateUI();
    }

    static void showFailure(int code)
    {
        if (PlayBhv.Notices is not { } notices) return;
        switch (code)
        {
            case RefusalCode.WrongState or RefusalCode.NotHired:
                notices.showMsg(hireFirst);
                break;
            case RefusalCode.LevelTooLow:
                notices.showMsg(levelTooLow).titleAssignFree("v", leastLevel).updateUI();
                break;
            default:
                notices.showResult(code);
                break;
        }
    }
}
