namespace Assets.Lib.web;

/// <summary>
/// A client of the game's own servers. They steer it with response headers: "set-systemtime" brings their clock,
/// "set-authcode" and "set-userid" what the client then sends back with every request.
/// </summary>
public sealed class GameServiceClient : WebClient
{
    const string authCode = "authcode";
    const string userId = "userid";

    public GameServiceClient(string address, UrlScheme defaultScheme = UrlScheme.http) : base(address, defaultScheme) =>
        cookies.addHandler(handleCommand);

    public bool handleCommand(CookieJar jar, string name, string? value)
    {
        switch (name)
        {
            case "set-systemtime":
                if (getProtocol<SystemTimeProtocol>() is { } clock) return clock.setTime(value);
                Log.error("set-systemtime error: Protocol SystemTime Not Exist");
                return false;
            case "set-authcode":
                keep(jar, authCode, value);
                return true;
            case "set-userid":
                keep(jar, userId, value);
                return false;               // later handlers want to see it too
            default:
                return false;
        }
    }

    static void keep(CookieJar jar, string name, string? value)
    {
        if (string.IsNullOrEmpty(value)) jar.removeHeader(name);
        else jar.setHeader(name, value);
    }
}
