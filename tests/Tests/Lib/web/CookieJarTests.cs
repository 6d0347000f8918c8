using Assets.Lib.web;

namespace Tests.Lib.web;

public class CookieJarTests
{
    [Fact]
    public void Cookies_come_back_with_the_next_request()
    {
        using var world = new TestWorld();
        var jar = new WebClient("host").cookies;
        jar.rebuildCookieHeader();
        Assert.Empty(jar.headers);
        Assert.True(jar.handleHeader("SET-COOKIE", "a=1;b=2"));
        Assert.True(jar.handleHeader("SET-COOKIE", "b=2;c=3; path=/"));
        Assert.False(jar.handleHeader("set-cookie", "d=4"));

        var request = new WebRequest("http://host");
        jar.applyHeaders(request);
        Assert.Equal("a=1;b=2;c=3; path=/", request.Headers["Cookie"]);
    }

    [Fact]
    public void The_first_handler_that_knows_a_command_ends_the_search()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        var jar = new WebClient("host").cookies;
        jar.addHandler((_, name, _) => { heard.Add("1" + name); return name == "a"; })
            .addHandler((_, name, _) => { heard.Add("2" + name); return true; });
        jar.readResponseHeaders([new("a", ""), new("b", "")]);
        Assert.Equal(["1a", "1b", "2b"], heard);
    }
}
