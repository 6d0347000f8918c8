using Assets.G.gui.sound;
using Assets.game.stage;
using Assets.Lib.text;
using Assets.S.play.ui.common;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.S.play.ui.popup.dungeon_list_win.element;

/// <summary>A look into a dungeon: who waits there, who fights, what can be won, and what the way in costs now. A tap leads there.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Between two notes on the state, in units.</summary>
    const float gap = 5;

    const float width = 744, height = 118, scale = 0.72f;

    readonly DungeonSection dungeon;
    readonly Widget night;
    readonly Puppet master;
    readonly LongValue companionCount;
    readonly DurationValue remainingTime;
    readonly BigIntShortValue gemPrice;
    float stateX;

    internal Bhv(DungeonSection dungeon)
    {
        this.dungeon = dungeon;
        var guards = DungeonScene.guardsOf(dungeon, 254, 104, scale);
        master = guards[^1];
        master.LocalScale *= scale;
        Image card;
        var row = new Widget
        {
            Box = new(0, 0, width, height),
            Children =
            [
                Style.view(DungeonScene.placeOf(dungeon), new(0, 0, width, height), scale, left: 40, lower: 384, light: new(590, 20), guards[..^1]),
                night = Style.fill(Color.hex("1A132099"), new(3, 3, width - 6, height - 6)),
                // He stands before the frame.
                master,
                card = Style.piece("row", new(16, 14, 0, 34), Title = Style.title(dungeon.info.textRow?.name ?? "", 14, 17, 18)),
                new Widget { Box = new(44, 88, 0, 0), Children = [EntryHero = spot("hero", 48), EntryCompanion = spot("companion", 48)] },
                new Widget { Box = new(700, 38, 0, 0), Children = [RewardGold = spot("gold", 42), RewardSoul = spot("soul", 42)] },
                new Widget
                {
                    Box = new(728, 92, 0, 0),
                    Children =
                    [
                        StateLocked = note(190, Style.icon("lock", 20, 16, 24), LockDesc = Style.title(("ui.dungeon", 20301, "Closed for now"), 108, 16, 13, Ink.Bone, TextAlign.Center, 148).format()),
                        StatePending = note(230, Style.title(("ui.dungeon", 20102, "Asking the theatre clock…"), 115, 16, 13, Ink.Bone, TextAlign.Center, 214)),
                        StateReadyToEnter = note(110, Style.title(("ui.dungeon", 20302, "Free"), 55, 16, 15, Color.hex("B5E08A"), TextAlign.Center, 94)),
                        StateRemainTime = Style.title("", 0, 0, 16, Ink.Bone, TextAlign.Right, 128),
                        StateCostGem = note(92, Style.amount(Style.icon("gem", 0, 0, 24), StateCostGemVaule = Style.title("", 0, 0, 15, Ink.Bone), 46, 16)),
                        StateImpossible = note(200, Style.title(("ui.dungeon", 20303, "No entries left"), 100, 16, 13, Ink.Bone, TextAlign.Center, 184)),
                    ],
                },
            ],
        };
        EntryCompanion.addChild(Style.piece("spell_count", new(31, 33, 20, 15), EntryCompanionCount = Style.title("", 10, 7.5f, 11, Ink.Bone, TextAlign.Center)));
        StateRemainTime.Pivot = new(1, 0.5f);
        // Its note lies between the scene and the digits.
        StateRemainTime.Depth = 1;
        StateRemainTime.addChild(Style.slate(new(0, -4, 136, 32), Style.icon("clock", 18, 16, 24)));
        card.Width = Title.PrintedWidth + 28;
        row.add(new HoverLight(card));
        row.add(new TouchSound { eID = UISoundID.Click_Standard_01 });
        row.add(this);
        companionCount = EntryCompanionCount.number();
        remainingTime = StateRemainTime.time();
        gemPrice = StateCostGemVaule.amount(format: null);
        StageLockCaption.fill(LockDesc, dungeon.unlockCondition);
        updateRewardUI();
        updateEntryUI();
    }

    public Label Title { get; }

    public Node EntryHero { get; }
    public Node EntryCompanion { get; }
    public Label EntryCompanionCount { get; }
    public Node RewardGold { get; }
    public Node RewardSoul { get; }

    public Widget StateLocked { get; }
    public FormatLabel LockDesc { get; }

    /// <summary>The wait for free entries hasn't begun to count yet.</summary>
    public Widget StatePending { get; }

    public Widget StateReadyToEnter { get; }
    public Label StateRemainTime { get; }
    public Widget StateCostGem { get; }
    public Label StateCostGemVaule { get; }
    public Widget StateImpossible { get; }

    Widget[] StateUIs => field ??= [StateLocked, StatePending, StateReadyToEnter, StateRemainTime, StateCostGem, StateImpossible];

    static Widget spot(string icon, float size) => Style.plate(icon, new(-size / 2, -size / 2, size, size), out _);

    /// <summary>A dark note whose right end is its place.</summary>
    static Widget note(float width, params Node[] contents)
    {
        var note = Style.slate(new(-width, -16, width, 32), contents);
        note.Pivot = new(1, 0.5f);
        return note;
    }

    public void updateRewardUI()
    {
        var row = dungeon.info.boundRow;
        IconLine.arrange(-45, (RewardGold, row.rewardsGold), (RewardSoul, row.rewardsSoul));
    }

    public void updateEntryUI()
    {
        var slots = dungeon.info.boundRow.companionSlots;
        IconLine.arrange(55, (EntryHero, true), (EntryCompanion, slots > 0));
        companionCount.set(slots);
    }

    public override void updateUI()
    {
        stateX = 0;
        var tickets = dungeon.entryComponent;
        night.Active = dungeon.isLocked;
        master.Tint = dungeon.isLocked ? Color.hex("6E6878") : Color.White;
        if (dungeon.isLocked) showOnly(StateLocked);
        else if (tickets.getFreeTickets() >= 1) showOnly(StateReadyToEnter);
        else showWait(tickets);
    }

    protected override void onCreate()
    {
        Node.touches().Tapped += onTapped;
        this.updateUIOnUpdate(true);
    }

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
        if (!isPending && !refills && !isForSale && !dungeon.canEnter) showOnly(StateImpossible);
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
