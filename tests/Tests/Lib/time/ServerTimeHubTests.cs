using Assets.Lib.time;

namespace Tests.Lib.time;

public class ServerTimeHubTests
{
    [Fact]
    public void The_greatest_time_holds_until_no_source_has_one()
    {
        using var world = new TestWorld();
        var (first, second) = (new TimeServer(), new TimeServer());
        var hub = ServerTimeHub.Inst;
        var heard = new List<long>();
        hub.time += heard.Add;
        hub.lost += () => heard.Add(-1);

        Assert.False(hub.addSource(first));
        first.answer(500);
        second.answer(900);
        second.fail();
        Assert.Equal(900, hub.serverTime);
        first.answer(700);
        first.fail();
        Assert.Equal(0, hub.serverTime);
        Assert.Equal([500, 900, 900, -1], heard);

        Assert.True(hub.removeSource(first));
        Assert.False(hub.removeSource(first));
        first.answer(1000);
        Assert.Equal(0, hub.serverTime);
    }
}
