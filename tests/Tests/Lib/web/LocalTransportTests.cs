using Assets.Lib.file;
using Assets.Lib.time;
using Assets.Lib.web;

namespace Tests.Lib.web;

public class LocalTransportTests
{
    sealed class Page(WebClient client) : JsonApi(client);

    [Fact]
    public void It_tells_a_time_that_the_device_clock_cant_move()
    {
        using var world = new TestWorld();
        var steady = 0L;
        var start = DateTime.UnixEpoch.AddDays(20_000).Ticks;
        var clock = world.World.Clock;
        clock.Utc = () => start;
        clock.Steady = () => steady;
        new GameServiceClient(WebTransport.localAddress).addProtocol(c => new SystemTimeProtocol(c));
        world.step(2);
        Assert.Equal(TimeUnits.dayToTicks(20_000), ServerTimeHub.Inst.serverTime);

        clock.Utc = () => DateTime.MaxValue.Ticks;
        steady = TimeUnits.msToTicks(5);
        world.step(10);
        ServerTimeHub.Inst.requestSync();
        world.step(2);
        Assert.Equal(TimeUnits.dayToTicks(20_000) + steady, ServerTimeHub.Inst.serverTime);
    }

    [Fact]
    public void It_keeps_reports_beside_the_saves()
    {
        using var world = new TestWorld();
        var form = new WebForm();
        form.addField("text", "help");
        form.addFile("file0", [1, 2], "/some/where/ud.ccd");
        ApiResponse? answer = null;
        new WebClient(WebTransport.localAddress).addProtocol(c => new Page(c))!.post(form, r => answer = r);
        world.step();
        Assert.True(answer!.success);
        var report = Assert.Single(Directory.GetDirectories(StorageFiles.storagePath("reports")));
        Assert.Equal("help", File.ReadAllText(Path.Combine(report, "text.txt")));
        Assert.Equal([1, 2], File.ReadAllBytes(Path.Combine(report, "ud.ccd")));
    }

    [Fact]
    public void It_has_no_other_pages()
    {
        using var world = new TestWorld();
        ApiResponse? answer = null;
        var page = new WebClient(WebTransport.localAddress).addProtocol(c => new Page(c))!;
        page.setPage("other");
        page.get(r => answer = r);
        world.step();
        Assert.True(answer!.isHttpError);
    }
}
