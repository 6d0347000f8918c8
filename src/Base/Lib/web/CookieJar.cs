namespace Assets.Lib.web;

/// <summary>Reacts to a response header; true when it was the handler's own and nobody else needs to see it.</summary>
public delegate bool HeaderCommandHandler(CookieJar jar, string name, string? value);

/// <summary>What a client sends with every request, and what it does with the headers of the answers.</summary>
public sealed class CookieJar(WebClient client) : OwnedObj<WebClient>(client)
{
    const string cookieHeader = "Cookie";

    readonly List<string> cookies = [];
    readonly Dictionary<string, string> sent = [];
    readonly List<HeaderCommandHandler> handlers = [];

    /// <summary>The headers of every request.</summary>
    public IReadOnlyDictionary<string, string> headers => sent;

    /// <summary>The cookies as they are sent; none when there are none.</summary>
    public string? cookieText { get; private set; }

    public void applyHeaders(WebRequest request)
    {
        foreach (var (name, value) in sent) request.Headers[name] = value;
    }

    /// <summary>Adds the pieces of a "set-cookie" header as they stand, attributes included.</summary>
    public void addCookies(string? value)
    {
        if (value == null) return;
        foreach (var piece in value.Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (!cookies.Contains(piece)) cookies.Add(piece);
    }

    public void rebuildCookieHeader()
    {
        cookieText = cookies.Count == 0 ? null : string.Join(';', cookies);
        if (cookieText == null) removeHeader(cookieHeader);
        else setHeader(cookieHeader, cookieText);
    }

    public void readResponseHeaders(IEnumerable<KeyValuePair<string, string>> headers)
    {
        foreach (var (name, value) in headers) handleHeader(name, value);
    }

    /// <summary>Cookies arrive under the name in capitals, commands in small letters: the transport sees to it.</summary>
    public bool handleHeader(string name, string? value)
    {
        if (name == "SET-COOKIE")
        {
            addCookies(value);
            rebuildCookieHeader();
            return true;
        }
        foreach (var handler in handlers)
            if (handler(this, name, value)) return true;
        return false;
    }

    public CookieJar addHandler(HeaderCommandHandler handler)
    {
        handlers.Add(handler);
        return this;
    }

    public void setHeader(string name, string value) => sent[name] = value;

    public bool removeHeader(string name) => sent.Remove(name);
}
