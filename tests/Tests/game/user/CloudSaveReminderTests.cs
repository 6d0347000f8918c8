using Assets.data.bridge;
using Assets.game.user;

namespace Tests.game.user;

public class CloudSaveReminderTests
{
    [Fact]
    public void After_twelve_hours_of_play_it_reminds_every_six_until_the_game_is_in_the_cloud()
    {
        using var world = new TestWorld();
        var platform = new Platform();
        var cloud = platform.signIn();
        platform.Holds = true;
        var user = TestPlayer.create();
        var reminder = user.cloudReminder;
        user.startNew();
        play(11);
        Assert.False(reminder.shouldRemind);
        play(1);
        Assert.True(reminder.shouldRemind);
        reminder.restartCooldown();
        play(5);
        Assert.Equal((true, false), (reminder.isOverdue, reminder.shouldRemind));
        play(1);
        Assert.True(reminder.shouldRemind);

        foreach (var status in (SavedGameStatus[])[SavedGameStatus.timeout_error, SavedGameStatus.success])
        {
            platform.Status = status;
            user.saveCloud(cloud, null);
            Assert.Equal((true, false), (reminder.isOverdue, reminder.shouldRemind));
            platform.release();
            Assert.Equal(status != SavedGameStatus.success, reminder.isOverdue);
        }

        static void play(int hours)
        {
            for (var i = 0; i < hours; i++) UserDataHolder.Inst.fixedStep(3600);
        }
    }
}
