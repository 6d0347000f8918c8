using Assets.Lib.web;

namespace Tests.Lib.web;

public class WebProtocolTests
{
    sealed class Page(WebClient client) : JsonApi(client)
    {
        public int Timeouts { get; private set; }

        protected override void onTimeout() => Timeouts++;
    }

    [Fact]
    public void A_page_has_one_address()
    {
        using var world = new TestWorld();
        var page = new WebClient("host").addProtocol(c => new Page(c))!;
        Assert.Equal("http://host", page.urlFor(null));
        page.setPage("api/x");
        Assert.Equal("http://host/api/x", page.urlFor(""));
        page.setPage("/api/x");
        Assert.Equal("http://host/api/x/y", page.urlFor("y"));
        Assert.Equal("http://host/api/x/y", page.urlFor("/y"));
        page.setScheme(UrlScheme.https);
        Assert.Equal("https://host/api/x", page.urlFor(null));
    }

    [Fact]
    public void A_client_has_each_kind_of_page_once()
    {
        using var world = new TestWorld();
        var client = new WebClient("host");
        var page = client.addProtocol(c => new Page(c));
        Assert.Null(client.addProtocol(c => new Page(c)));
        Assert.Same(page, client.getProtocol<Page>());
        Assert.Null(client.getProtocol<JsonApi>());
    }

    [Fact]
    public void One_request_runs_at_a_time_and_the_page_rests_after_it()
    {
        using var world = new TestWorld();
        var net = new FakeTransport();
        var page = new WebClient("host").addProtocol(c => new Page(c))!;
        page.setPage("p").setCooldown(0.1f);
        var heard = new List<string?>();

        Assert.True(page.get(r => heard.Add("first " + r.data)));
        Assert.False(page.get(r => heard.Add("refused")));
        net.answer("""{"status":"success","data":5}""");
        Assert.Empty(heard);
        world.step();
        Assert.Equal(["first 5"], heard);

        Assert.False(page.canRequest);
        world.step(7);
        Assert.True(page.post(new WebForm(), r => heard.Add(r.errCode)));
        net.Sent[^1].complete(WebResult.networkError("gone"));
        world.step(10);
        Assert.True(page.get(r => heard.Add($"{r.errCode} {r.root!["subject"]}")));
        net.Sent[^1].complete(WebResult.httpError("500"));
        world.step();
        Assert.Equal(["network_error", "http_error p"], heard[1..]);
    }

    [Fact]
    public void An_answer_after_the_time_out_reaches_its_own_caller()
    {
        using var world = new TestWorld();
        var net = new FakeTransport();
        var page = new WebClient("host").addProtocol(c => new Page(c))!;
        page.setTimeoutSec(5);
        var heard = new List<string?>();

        page.get(r => heard.Add("first " + r.data));
        Assert.Equal(5, net.Sent[0].TimeoutSec);
        world.step(332);
        Assert.True(page.isRequesting);
        world.step(3);
        Assert.Equal(WebRequestState.requesting_timeout, page.state);
        Assert.Equal(1, page.Timeouts);

        page.get(r => heard.Add("second " + r.data));
        net.Sent[0].complete(new("""{"status":"success","data":1}""", []));
        world.step();
        Assert.Equal(["first 1"], heard);
        Assert.True(page.isRequesting);
        net.answer("""{"status":"success","data":2}""");
        world.step();
        Assert.Equal("second 2", heard[1]);
        Assert.Equal(WebRequestState.responsed, page.state);
    }

    [Fact]
    public void A_request_that_cant_leave_is_answered_too()
    {
        using var world = new TestWorld();
        var net = new FakeTransport();
        var page = new WebClient("host").addProtocol(c => new Page(c))!;
        var failed = false;
        world.expectErrors();
        page.get(null, _ => throw new InvalidOperationException("no"), r => failed = r.Result!.IsNetworkError);
        Assert.Empty(net.Sent);
        world.step();
        Assert.Single(world.Errors);
        Assert.True(failed);
        Assert.True(page.canRequest);
    }

    [Fact]
    public void A_client_ends_with_its_object()
    {
        using var world = new TestWorld();
        var client = new WebClient("host");
        client.addProtocol(c => new Page(c));
        var runner = client.runner!;
        world.step();
        runner.Node.destroy();
        world.step();
        Assert.Empty(client.protocols);
        Assert.Null(client.runner);
    }
}
