using Assets.game.stage;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.dungeon_list_win.element;

/// <summary>A dungeon: who fights, what can be won, and what the way in costs now. A tap leads there.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Between two notes on the state, in units.</summary>
    const float gap = 5;

    DungeonSection? dungeon;
    float stateX;

    public required Label Title { get; init; }

    public required Node EntryHero { get; init; }
    public required Node EntryCompanion { get; init; }
    public required Label EntryCompanionCount { get; init; }
    public required Node RewardGold { get; init; }
    public required Node RewardSoul { get; init; }

    public required Widget StateLocked { get; init; }

    /// <summary>The wait for free entries hasn't begun to count yet.</summary>
    public required Widget StatePending { get; init; }

    public required Widget StateReadyToEnter { get; init; }
    public required Label StateRemainTime { get; init; }
    public required Widget StateCostGem { get; init; }
    public required Label StateCostGemVaule { get; init; }
    public required Widget StateImpossible { get; init; }

    Widget[] StateUIs => field ??= [StateLocked, StatePending, StateReadyToEnter, StateRemainTime, StateCostGem, StateImpossible];

    DurationValue remainingTime => field ??= new(new LabelCore(StateRemainTime));
    BigIntShortValue gemPrice => field ??= new(new LabelCore(StateCostGemVaule));
    IntValue companionCount => field ??= new(new LabelCore(EntryCompanionCount));

    internal static Bhv layout()
    {
        Label title, count, time, gems;
        Widget hero, companion, gold, souls, locked, pending, ready, price, impossible;
        var row = Style.press("row", "row_locked", new(0, 0, 734, 100),
            title = Style.title("", 24, 28, 19, width: 480),
            new Widget
            {
                Box = new(44, 68, 0, 0),
                Children = [hero = Style.icon("hero", 0, 0, 44), companion = Style.icon("companion", 0, 0, 44)],
            },
            new Widget { Box = new(694, 30, 0, 0), Children = [gold = Style.icon("gold", 0, 0, 40), souls = Style.icon("soul", 0, 0, 40)] },
            new Widget
            {
                Box = new(714, 72, 0, 0),
                Children =
                [
                    locked = state(170, Style.icon("lock", 18, 16, 24), Style.title(("ui.dungeon", 20301, "Closed for now"), 96, 16, 13, Ink.Bone, TextAlign.Center, 126)),
                    pending = state(230, Style.title(("ui.dungeon", 20102, "Asking the theatre clock…"), 115, 16, 13, Ink.Bone, TextAlign.Center, 214)),
                    ready = state(110, Style.title(("ui.dungeon", 20302, "Free"), 55, 16, 14, Color.hex("B5E08A"), TextAlign.Center, 94)),
                    time = Style.title("", 0, 0, 16, align: TextAlign.Right, width: 84),
                    price = state(92, Style.amount(Style.icon("gem", 0, 0, 24), gems = Style.title("", 0, 0, 15, Ink.Bone), 46, 16)),
                    impossible = state(200, Style.title(("ui.dungeon", 20303, "No entries left"), 100, 16, 13, Ink.Bone, TextAlign.Center, 184)),
                ],
            });
        companion.addChild(Style.piece("spell_count", new(27, 29, 20, 15), count = Style.title("", 10, 7.5f, 11, Ink.Bone, TextAlign.Center)));
        time.Pivot = new(1, 0.5f);
        time.addChild(Style.icon("clock", -16, 12, 26));
        return row.Node.add(new Bhv
        {
            Title = title, EntryHero = hero, EntryCompanion = companion, EntryCompanionCount = count, RewardGold = gold, RewardSoul = souls,
            StateLocked = locked, StatePending = pending, StateReadyToEnter = ready, StateRemainTime = time,
            StateCostGem = price, StateCostGemVaule = gems, StateImpossible = impossible,
        });
    }

    /// <summary>A dark note whose right end is its place.</summary>
    static Widget state(float width, params Node[] contents)
    {
        var note = Style.slate(new(-width, -16, width, 32), contents);
        note.Pivot = new(1, 0.5f);
        return note;
    }

    public Bhv dungeonObj(DungeonSection? dungeon)
    {
        this.dungeon = dungeon;
        if (dungeon == null) return this;
        Title.Text = dungeon.info.textRow?.name ?? "";
        updateRewardUI();
        updateEntryUI();
        return this;
    }

    public void updateRewardUI()
    {
        var row = dungeon!.info.row!;
        IconLine.arrange(-45, (RewardGold, row.rewardsGold), (RewardSoul, row.rewardsSoul));
    }

    public void updateEntryUI()
    {
        var slots = dungeon!.info.row!.companionSlots;
        IconLine.arrange(55, (EntryHero, true), (EntryCompanion, slots > 0));
        companionCount.set(slots);
    }

    public override void updateUI()
    {
        if (dungeon == null) return;
        stateX = 0;
        var tickets = dungeon.entryComponent;
        if (dungeon.isLocked) showOnly(StateLocked);
        else if (tickets.getFreeTickets() >= 1) showOnly(StateReadyToEnter);
        else showWait(tickets);
    }

    protected override void onCreate()
    {
        Node.touches().Tapped += onTapped;
        this.updateUIOnUpdate(true);
    }

    protected override void onRelease() => dungeon = null;

    /// <summary>When entries are free again, and what one costs until then.</summary>
    void showWait(DungeonTickets tickets)
    {
        var refills = tickets.getRechargeDuration() > 0;
        var isPending = refills && tickets.isRefillPending;
        var isForSale = tickets.getBonusTickets() >= 1 && tickets.isPaidEntryEnabled;
        StateLocked.Active = StateReadyToEnter.Active = false;
        place(StatePending, isPending);
        place(StateRemainTime, refills && !isPending);
        if (StateRemainTime.Active) remainingTime.set(tickets.getRefillRemainingMs(), DurationStyle.ClockCeil);
        place(StateCostGem, isForSale);
        if (isForSale) gemPrice.set(tickets.getGemPrice());
        StateImpossible.Active = false;
        if (!isPending && !refills && !isForSale && !dungeon!.canEnter) showOnly(StateImpossible);
    }

    void showOnly(Widget chosen)
    {
        stateX = 0;
        foreach (var state in StateUIs) place(state, state == chosen);
    }

    void place(Widget state, bool isShown)
    {
        state.Active = isShown;
        if (!isShown) return;
        state.LocalPosition = new(stateX, 0, 0);
        stateX -= state.Width + gap;
    }

    void onTapped() => Node.findAbove<PlayPopup>()?.popupDungeonViewWin().dungeonObj(dungeon).updateUI();
}
