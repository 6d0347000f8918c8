using Assets.data.table;
using Assets.G;
using Assets.game.core;
using Assets.game.user;
using Assets.Lib.time;
using Tests.Lib.time;
using Tests.S;

namespace Tests.game.core;

public class NotificationTests
{
    [Fact]
    public void The_gold_of_an_absence_is_announced_and_withdrawn()
    {
        using var game = new FlowWorld();
        var user = UserDataHolder.Inst.createUserData();
        user.startNew();
        game.until(() => ServerTimeHub.Inst.serverTime > 0 && user.stage.stageProgress.lastSeenValue > 0);
        user.stage.stageProgress.clearStage(1);

        game.World.pause(true);
        var messages = scheduled();
        Assert.Equal([101, 199], messages.Select(m => m.Id));
        Assert.Equal(6, TimeUnits.ticksToHour(messages[1].Time - TimeUnits.nowTicks + TimeUnits.secToTicks(9)));
        Assert.Matches(@"^\d[\d,a-z]* gold waits\.$", messages[1].Text);

        game.World.pause(false);
        Assert.Empty(scheduled());
        game.until(() => user.stage.stageProgress.lastSeenValue > 0);
        NotificationScheduler.Inst.lookAway();
        Assert.Empty(scheduled());      // the game plays on, so no gold gathers meanwhile
        AppExit.quitApplication();
        Assert.Equal(2, scheduled().Count);
    }

    [Fact]
    public void Free_entries_and_companions_who_practise_are_announced()
    {
        using var world = new TestWorld();
        var server = new TimeServer();
        var user = TestPlayer.createWithGameTables();
        var mine = user.stage.dungeonList.dungeonById(900001)!;
        while (mine.isLocked) user.stage.stageProgress.clearStage(user.stage.stageProgress.bestStage + 1);
        user.wallet.addGems(10_000);
        var companion = user.companions.findCompanion(101)!;
        companion.hire(null);
        companion.setLevel(29, false);
        companion.equipment.hourglass!.buy(null);
        mine.levelComponent.wantsNotification = true;
        mine.entryComponent.enter(null);
        server.pass(TimeSpan.Zero);
        NotificationScheduler.Inst.pause();
        var texts = GameTableRegistry.Inst.textRegistry.t230;
        var practised = filled(texts.findById(601)!.desc, ("c", companion.info.textRow!.name), ("l", 30));
        var free = filled(texts.findById(501)!.desc, ("d", mine.info.textRow!.name));
        Assert.Equal([(4, practised), (18, free)],
            scheduled().Where(m => m.Id is 511 or 611).Select(m => ((int)TimeUnits.ticksToHour(m.Time - TimeUnits.nowTicks), m.Text)).Order());
        mine.levelComponent.wantsNotification = false;
        NotificationScheduler.Inst.pause();
        Assert.DoesNotContain(scheduled(), m => m.Id == mine.info.boundRow.notificationId);
    }

    static List<Notification> scheduled() => [.. ((SilentNotifications)NotificationScheduler.Inst.service).scheduled];
}
