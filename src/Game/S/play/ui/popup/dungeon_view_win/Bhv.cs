using Assets.game.stage;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.dungeon_view_win;

/// <summary>One dungeon: what waits there, how far the player got, and the way in.</summary>
public sealed class Bhv : PlayWindow, ILateFrame
{
    public required Label Title { get; init; }
    public required ScrollView DescView { get; init; }
    public required Label DescText { get; init; }

    public required FormatLabel RecordEnterCount { get; init; }
    public required FormatLabel RecordBestProgress { get; init; }
    public required Node RecordLeaderboard { get; init; }
    public required Button RecordLeaderboardButton { get; init; }

    public required Node RewardGold { get; init; }
    public required Node RewardSoul { get; init; }
    public required Node EntryHero { get; init; }
    public required Node EntryCompanion { get; init; }
    public required Label EntryCompanionCount { get; init; }

    /// <summary>Asks whether to tell the player of free entries while the game is closed.</summary>
    public required Node Notification { get; init; }
    public required CheckBox NotificationCheck { get; init; }

    // When entries are free again: known, or not yet.
    public required FormatLabel RemainTimeFreeAdm { get; init; }
    public required Node RemainTimePending { get; init; }

    public required WayIn WayIn { get; init; }

    public DungeonSection? DungeonObj { get; private set; }

    LongValue enterCount => field ??= new(new FormatLabelCore(RecordEnterCount, "v"), "N0");
    LongValue bestProgress => field ??= new(new FormatLabelCore(RecordBestProgress, "v"), "N0");
    IntValue companionCount => field ??= new(new LabelCore(EntryCompanionCount));
    DurationValue remainingTime => field ??= new(new FormatLabelCore(RemainTimeFreeAdm, "v"));

    DungeonRunFlow runFlow => field ??= new(this, onRunResult);

    [Template("play/window/dungeon_view_win")]
    static Node layout()
    {
        const float x = 384, width = 384;
        Label desc, entered, best, count, time;
        Node gold, souls, hero, companion, pending;
        Button ranks;
        CheckBox notify;
        WayIn wayIn;
        var view = Style.list(new(32, 110, 312, 332), start: new(0, 0));
        view.addChild(desc = Style.paragraph("", new(18, 6, 276, 0), 14, Ink.Bone, step: 20));
        var window = WindowFrame.large(("ui.dungeon", 1, "Dungeons"), hasTabs: false, [],
            Style.sheet(new(16, 88, 344, 376)),
            Style.slate(new(32, 104, 312, 344)), view, Style.scrollbar(view, new(346, 104, 10, 344)),

            Style.sheet(new(368, 88, 416, 376)),
            Style.hollow(new(x, 104, 306, 80),
                Style.text(("ui.dungeon", 10001, "Times entered"), 14, 20), entered = Style.title("{v}", 292, 20, 16, align: TextAlign.Right),
                Style.rule(12, 40, 282),
                Style.text(("ui.dungeon", 10002, "Best floor"), 14, 60), best = Style.title("{v}", 292, 60, 16, align: TextAlign.Right)),
            ranks = Style.button(Card.teal, new(x + 314, 104, 70, 76), Style.icon("ranks", 35, 38, 46)),
            Style.text(("ui.dungeon", 20001, "To be won"), x, 207, 12, Ink.Soft),
            new Widget { Box = new(x + 26, 245, 0, 0), Children = [gold = spot("gold"), souls = spot("soul")] },
            Style.text(("ui.dungeon", 20011, "Who fights"), x + 164, 207, 12, Ink.Soft),
            new Widget { Box = new(x + 190, 245, 0, 0), Children = [hero = spot("hero"), companion = spot("companion")] },
            Style.rule(x, 290, width),
            time = Style.title(("ui.dungeon", 20101, "Free again in {v}"), x + 34, 314, 14, width: 340),
            pending = Style.title(("ui.dungeon", 20102, "Asking the theatre clock…"), x + 34, 314, 14, width: 340),
            notify = Style.check(("ui.dungeon", 20103, "Tell me when it is free again"), x + 2, 337),
            wayIn = WayIn.layout(new(x, 384, width, 60)));
        companion.addChild(Style.piece("spell_count", new(35, 39, 22, 16), count = Style.title("", 11, 8, 12, Ink.Bone, TextAlign.Center)));
        time.addChild(Style.icon("clock", -21, 10.5f, 28));
        pending.addChild(Style.icon("clock", -21, 10.5f, 28));
        window.add(new Bhv
        {
            Title = window.Title, DescView = view, DescText = desc, RecordEnterCount = entered.format(), RecordBestProgress = best.format(),
            RecordLeaderboard = ranks.Node, RecordLeaderboardButton = ranks, RewardGold = gold, RewardSoul = souls,
            EntryHero = hero, EntryCompanion = companion, EntryCompanionCount = count, Notification = notify.Node, NotificationCheck = notify,
            RemainTimeFreeAdm = time.format(), RemainTimePending = pending, WayIn = wayIn,
        });
        return window;

        static Widget spot(string icon) => Style.plate(icon, new(-26, -26, 52, 52), out _);
    }

    public Bhv dungeonObj(DungeonSection? dungeon)
    {
        DungeonObj = dungeon;
        if (dungeon == null) return this;
        Title.Text = dungeon.info.textRow?.name ?? "";
        updateRewardUI();
        updateEntryUI();
        StageLockCaption.fill(WayIn.BattleLockedText, dungeon.unlockCondition);
        DescView.reset();
        Notification.Active = dungeon.hasRecharge;
        NotificationCheck.Check = dungeon.levelComponent.wantsNotification;
        return this;
    }

    public void updateRewardUI()
    {
        var row = DungeonObj!.info.row!;
        IconLine.arrange(55, (RewardGold, row.rewardsGold), (RewardSoul, row.rewardsSoul));
    }

    public void updateEntryUI()
    {
        var slots = DungeonObj!.info.row!.companionSlots;
        IconLine.arrange(65, (EntryHero, true), (EntryCompanion, slots > 0));
        companionCount.set(slots);
    }

    public override void updateUI()
    {
        if (DungeonObj is not { } dungeon) return;
        DescText.Text = dungeon.description;
        enterCount.set(dungeon.levelComponent.getRunCount());
        RecordEnterCount.updateUI();
        bestProgress.set(dungeon.levelComponent.getHighestCleared());
        RecordBestProgress.updateUI();
        RecordLeaderboard.Active = dungeon.hasLeaderboard;
        WayIn.show(dungeon);
        updateRemainingTime(dungeon);
    }

    protected override void onCreate()
    {
        base.onCreate();
        foreach (var button in WayIn.Buttons) button.onClick(() => runFlow.start());
        RecordLeaderboardButton.onClick(onLeaderboardClicked);
        NotificationCheck.onCheck(onNotificationChecked);
        this.updateUIOnUpdate(true);
    }

    protected override void onClosing() => stepBack();

    protected override void onReset()
    {
        dungeonObj(null);
        runFlow.reset();
    }

    protected override void onRelease() => dungeonObj(null);

    /// <summary>One question of the way in is closed before the next opens.</summary>
    void ILateFrame.lateFrame(float dt) => runFlow.lateStep();

    void updateRemainingTime(DungeonSection dungeon)
    {
        var tickets = dungeon.entryComponent;
        var isWaiting = !dungeon.isLocked && tickets.getFreeTickets() < 1 && tickets.getRechargeDuration() > 0;
        RemainTimePending.Active = isWaiting && tickets.isRefillPending;
        RemainTimeFreeAdm.Node.Active = isWaiting && !tickets.isRefillPending;
        if (!RemainTimeFreeAdm.Node.Active) return;
        remainingTime.set(tickets.getRefillRemainingMs(), DurationStyle.ClockCeil);
        RemainTimeFreeAdm.updateUI();
    }

    void onRunResult(DungeonRunResult result)
    {
        if (result == DungeonRunResult.finish) closeAll();
    }

    void onLeaderboardClicked()
    {
        if (DungeonObj?.info.leaderboardRow is { } board) PlayBhv.Inst?.LeaderboardCtrl.showLeaderboard(board.id);
    }

    void onNotificationChecked(bool isOn) => DungeonObj?.levelComponent.wantsNotification = isOn;
}
