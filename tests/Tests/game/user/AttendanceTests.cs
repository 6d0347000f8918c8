using Assets.data.table;
using Assets.game.user;
using Assets.game.user.attendance;
using Tests.Lib.time;

namespace Tests.game.user;

public class AttendanceTests : IDisposable
{
    readonly TestWorld world = new();
    readonly TimeServer server = new();
    GameUserData user = create();

    public void Dispose() => world.Dispose();

    static GameUserData create() => TestPlayer.create(tables => tables
        .add("d140", "id | name | unlockStage | requiredLineId\n301 | souls | | 1\n1 | gold | |")
        .add("d020", "id | name | tier\n1 | a | 0\n101 | b | 1"));

    /// <summary>So much time and a frame.</summary>
    void pass(TimeSpan span)
    {
        server.pass(span);
        UserDataHolder.Inst.frame();
    }

    [Fact]
    public void The_first_gift_comes_after_half_an_hour_and_each_next_one_a_day_after_the_last()
    {
        user.startNew();
        UserDataHolder.Inst.frame();
        pass(TimeSpan.Zero);
        var gold = user.attendance.active!;
        Assert.Equal((1, 1002), (gold.getKey(), gold.checkClaim()));
        pass(TimeSpan.FromMinutes(29));
        Assert.False(gold.canClaim);
        pass(TimeSpan.FromMinutes(1));
        AttendanceReward? given = null;
        Assert.True(gold.claim(result => given = result.Context.get<AttendanceReward>(ResNames.attendanceReward, null)));
        Assert.Equal(100_000, user.wallet.getGold());
        pass(TimeSpan.Zero);
        pass(TimeSpan.FromHours(23));
        Assert.False(gold.canClaim);

        pass(TimeSpan.Zero);
        user.requestSave(101);
        server.pass(TimeSpan.FromDays(3));
        user = create();
        user.loadLocal(null);
        gold = user.attendance.active!;
        UserDataHolder.Inst.frame();
        Assert.True(gold.claim(null));
        Assert.False(gold.claim(null));
        Assert.Equal((2, 300_000), (gold.getProgress(), user.wallet.getGold()));
    }

    [Fact]
    public void A_full_calendar_ends_with_a_costume_and_the_next_one_begins()
    {
        var souls = user.attendance.find(301)!;
        Assert.Equal((true, 1011), (souls.isLocked, souls.checkClaim()));
        claimAll(user.attendance.find(1)!);
        Assert.Equal((225, 17_100_000), (user.wallet.getGems(), user.wallet.getGold()));
        Assert.True(user.hero.skins.findSkin(101)!.isOwned);
        Assert.Equal((souls, false), (user.attendance.active, souls.isLocked));

        claimAll(souls);
        Assert.Equal(500, user.wallet.getGems());
        Assert.True(user.wallet.getSouls() > 171 * 200);
        Assert.Equal((null, souls), (user.attendance.active, user.attendance.activeOrLastComplete()));
    }

    void claimAll(Attendance calendar)
    {
        for (var day = 0; day < 28; day++)
        {
            UserDataHolder.Inst.frame();
            pass(TimeSpan.Zero);
            pass(TimeSpan.FromDays(1));
            Assert.True(calendar.claim(null));
        }
    }
}
