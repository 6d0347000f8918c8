using Assets.game.core;
using Assets.game.stage;
using Assets.game.user;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.dungeon_view_win;

/// <summary>One dungeon: what waits there, how far the player got, and the way in.</summary>
public sealed class Bhv : PlayWindow, ILateFrame
{
    static readonly Rect page = new(16, 288, 768, 184);

    readonly WindowFrame window;
    readonly Widget stage;
    readonly Widget slate;
    readonly Widget scrollbar;
    readonly Widget records, recordRule, recordValues;
    readonly LongValue enterCount, bestProgress, companionCount;
    readonly DurationValue remainingTime;
    string? described;

    Bhv()
    {
        const float x = 408, width = 360;
        DescView = Style.list(new(32, 302, 352, 154), start: new(0, 0));
        DescText = DescView.addChild(Style.paragraph("", new(18, 0, 318, 0), 15, Ink.Bone));
        window = WindowFrame.large(("ui.dungeon", 1, "Dungeons"), hasTabs: false, [],
            stage = new() { Box = new(16, 88, 768, 196) },
            caption(("ui.dungeon", 20011, "Who fights"), 28),
            new Widget { Box = new(130, 118, 0, 0), Children = [EntryHero = spot("hero"), EntryCompanion = spot("companion")] },
            caption(("ui.dungeon", 20001, "To be won"), 696),
            new Widget { Box = new(752, 146, 0, 0), Children = [RewardGold = spot("gold"), RewardSoul = spot("soul")] },

            Style.sheet(page),
            slate = Style.slate(DescView.Box), DescView, scrollbar = Style.scrollbar(DescView, new(388, 302, 10, 154)),

            records = Style.hollow(new(x, 302, width, 52),
                Style.text(("ui.dungeon", 10001, "Times entered"), 12, 14, 12), Style.text(("ui.dungeon", 10002, "Highest floor won"), 12, 39, 12),
                recordRule = Style.rule(10, 26.5f, 0),
                recordValues = new() { Children = [RecordEnterCount = value(14), RecordBestProgress = value(39)] }),
            RecordLeaderboardButton = Style.button(Card.teal, new(x + width - 54, 302, 54, 49), Style.icon("ranks", 27, 24, 38)),
            RemainTimeFreeAdm = waiting(("ui.dungeon", 20101, "Free again in {v}")).format(),
            RemainTimePending = waiting(("ui.dungeon", 20102, "Asking the theatre clock…")),
            NotificationCheck = Style.check(("ui.dungeon", 20103, "Tell me when it is free again"), x + 2, 377),
            WayIn = new WayIn(new(x, 406, width, 50)));
        EntryCompanion.addChild(Style.piece("spell_count", new(25, 27, 20, 15), EntryCompanionCount = Style.title("", 10, 7.5f, 11, Ink.Bone, TextAlign.Center)));
        (enterCount, bestProgress) = (RecordEnterCount.number("v", "N0"), RecordBestProgress.number("v", "N0"));
        (companionCount, remainingTime) = (EntryCompanionCount.number(), RemainTimeFreeAdm.time("v"));
        window.add(this);

        static Widget caption(Caption words, float x) => Style.slate(new(x, 100, 76, 20), Style.text(words, 38, 10, 11, Ink.Bone, TextAlign.Center, 70));

        static FormatLabel value(float y) => Style.title("{v}", 0, y, 15, align: TextAlign.Right).format();

        static Widget spot(string icon) => Style.plate(icon, new(-20, -20, 40, 40), out _);

        static Label waiting(Caption words)
        {
            var label = Style.title(words, x + 32, 367, 13, width: width - 34);
            label.addChild(Style.icon("clock", -18, 10, 24));
            return label;
        }
    }

    public Label Title => window.Title;

    public ScrollView DescView { get; }
    public Label DescText { get; }

    public FormatLabel RecordEnterCount { get; }
    public FormatLabel RecordBestProgress { get; }
    public Button RecordLeaderboardButton { get; }

    public Node RewardGold { get; }
    public Node RewardSoul { get; }
    public Node EntryHero { get; }
    public Node EntryCompanion { get; }
    public Label EntryCompanionCount { get; }

    /// <summary>Asks whether to tell the player of free entries while the game is closed.</summary>
    public CheckBox NotificationCheck { get; }

    // When entries are free again: known, or not yet.
    public FormatLabel RemainTimeFreeAdm { get; }
    public Node RemainTimePending { get; }

    public WayIn WayIn { get; }

    public DungeonSection? DungeonObj { get; private set; }

    DungeonRunFlow runFlow => field ??= new(this, onRunResult);

    [Template("play/window/dungeon_view_win")]
    static Node layout() => new Bhv().Node;

    public Bhv dungeonObj(DungeonSection? dungeon)
    {
        if (DungeonObj != dungeon) buildStage(dungeon);
        DungeonObj = dungeon;
        if (dungeon == null) return this;
        Title.Text = dungeon.info.textRow?.name ?? "";
        updateRewardUI();
        updateEntryUI();
        fitRecords(dungeon.hasLeaderboard);
        StageLockCaption.fill(WayIn.BattleLockedText, dungeon.unlockCondition);
        DescView.reset();
        NotificationCheck.Node.Active = dungeon.hasRecharge && NotificationScheduler.Inst.service.isAvailable;
        NotificationCheck.Check = dungeon.levelComponent.wantsNotification;
        return this;
    }

    public void updateRewardUI()
    {
        var row = DungeonObj!.info.boundRow;
        IconLine.arrange(-55, (RewardGold, row.rewardsGold), (RewardSoul, row.rewardsSoul));
    }

    public void updateEntryUI()
    {
        var slots = DungeonObj!.info.boundRow.companionSlots;
        IconLine.arrange(65, (EntryHero, true), (EntryCompanion, slots > 0));
        companionCount.set(slots);
    }

    public override void updateUI()
    {
        if (DungeonObj is not { } dungeon) return;
        describe(dungeon.description);
        enterCount.set(dungeon.levelComponent.getRunCount());
        RecordEnterCount.updateUI();
        bestProgress.set(dungeon.levelComponent.getHighestCleared());
        RecordBestProgress.updateUI();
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

    /// <summary>The party on the left, those who wait on the right.</summary>
    void buildStage(DungeonSection? dungeon)
    {
        foreach (var old in stage.Children) old.destroy();
        if (dungeon == null) return;
        const float floor = 176;
        var companions = UserDataHolder.user.companions.getCompanions().OrderByDescending(companion => companion.isHired).Take(dungeon.info.boundRow.companionSlots).ToArray();
        stage.addChild(Style.view(DungeonScene.placeOf(dungeon), new(0, 0, stage.Width, stage.Height), 1, left: 40, lower: 400, light: new(480, 40),
        [
            .. companions.Select((companion, i) => Puppet.companion(companion.info.boundRow.name, 126 - 74 * i, floor)),
            Puppet.hero(204, floor),
            .. DungeonScene.guardsOf(dungeon, 330, floor, 1),
        ]));
    }

    /// <summary>The dark box is as high as its words; many are written smaller.</summary>
    void describe(string words)
    {
        const float margin = 11, many = 130;
        if (words == described) return;
        described = words;
        // Parts that have nothing to tell yet leave their lines empty.
        DescText.Text = words.TrimEnd().Replace("\n\n\n", "\n\n");
        if (DescText.lines(15, 24).PrintedHeight > many) DescText.lines(13, 19);
        slate.Box = slate.Box with { Height = MathF.Min(DescText.PrintedHeight + 2 * margin, 154) };
        DescView.Box = slate.Box with { Y = slate.Box.Y + 3, Height = slate.Height - 6 };
        DescText.Box = DescText.Box with { Y = margin - 3 };
        DescView.reset();
        scrollbar.Active = DescView.MaxScroll > 0;
    }

    /// <summary>What is known of earlier runs fills the row that it shares with the ranks.</summary>
    void fitRecords(bool hasLeaderboard)
    {
        RecordLeaderboardButton.Node.Active = hasLeaderboard;
        var width = hasLeaderboard ? 298 : 360;
        records.Box = records.Box with { Width = width };
        recordRule.Box = recordRule.Box with { Width = width - 20 };
        recordValues.Box = new(width - 12, 0, 0, 0);
    }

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
