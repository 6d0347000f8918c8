using Assets.G.tool;
using Assets.game.core;
using Assets.game.user;
using Assets.Lib.time;
using Tests.S;

namespace Tests.G.tool;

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
        AppExit.quitApplication();
        Assert.Equal(2, scheduled().Count);
    }

    static List<Notification> scheduled() => [.. ((SilentNotifications)NotificationScheduler.Inst.service).scheduled];
}
