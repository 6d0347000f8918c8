using Assets.Lib.time;
using Assets.Lib.web;

namespace Tests.Lib.web;

public class ServerTimeTests
{
    const long someMs = 1_700_000_000_000;

    [Fact]
    public void The_servers_time_is_fetched_and_kept()
    {
        using var world = new TestWorld();
        var net = new FakeTransport();
        var clock = new GameServiceClient("host").addProtocol(c => new SystemTimeProtocol(c))!;
        world.step();
        Assert.Equal("http://host/systemtime", net.Sent.Single().Url);
        net.answer($$"""{"status":"success","data":"{{someMs}}"}""");
        world.step(2);
        Assert.Equal(someMs * 10_000, ServerTimeHub.Inst.serverTime);
        Assert.Equal(30, clock.ageMs);
        world.step(400);
        Assert.Single(net.Sent);

        ServerTimeHub.Inst.requestSync();
        world.step();
        net.answer("""{"status":"success","data":"soon"}""");
        world.step(10);
        Assert.Equal(someMs * 10_000, clock.time);

        ServerTimeHub.Inst.requestSync();
        world.step();
        net.answer("""{"status":"fail"}""");
        world.step();
        Assert.Equal(0, ServerTimeHub.Inst.serverTime);
    }

    [Fact]
    public void Without_a_time_it_asks_again_every_five_seconds()
    {
        using var world = new TestWorld();
        var net = new FakeTransport();
        new GameServiceClient("host").addProtocol(c => new SystemTimeProtocol(c));
        var sentAt = new List<int>();
        for (var step = 0; step < 1000; step++)
        {
            var before = net.Sent.Count;
            world.step();
            if (net.Sent.Count == before) continue;
            sentAt.Add(step);
            net.Sent[^1].complete(WebResult.networkError("gone"));
        }
        Assert.Equal([0, 7, 341, 675], sentAt);
    }

    [Fact]
    public void Commands_come_as_headers()
    {
        using var world = new TestWorld();
        var net = new FakeTransport();
        var client = new GameServiceClient("host");
        var clock = client.addProtocol(c => new SystemTimeProtocol(c))!;
        var jar = client.cookies;
        var heard = 0L;
        clock.timeReceived += (_, ticks) => heard = ticks;
        world.step();
        net.answer("", ("set-authcode", "a"), ("set-userid", "7"), ("set-systemtime", "1000"));
        world.step();
        Assert.Equal(10_000_000, heard);
        Assert.Equal("7", jar.headers["userid"]);
        jar.handleHeader("set-authcode", "b");
        Assert.Equal("b", jar.headers["authcode"]);
        jar.handleHeader("set-authcode", null);
        Assert.False(jar.headers.ContainsKey("authcode"));
        Assert.False(jar.handleHeader("set-systemtime", "99999999999999999"));
    }
}
