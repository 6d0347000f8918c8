namespace Assets.Lib.web;

public enum UrlScheme { none = 0, http = 1, https = 2 }

/// <summary>One server address: its cookies, its pages, and the object of the scene that carries the requests.</summary>
public class WebClient
{
    readonly List<WebProtocol> pages = [];

    /// <param name="address">The host part of every URL, or <see cref="WebTransport.localAddress"/>.</param>
    public WebClient(string address, UrlScheme defaultScheme = UrlScheme.http)
    {
        this.address = address;
        this.defaultScheme = defaultScheme;
        cookies = new(this);
        runner = new Bhv();
        runner.webObj(this);
        World.Current.Scenes.Lasting.addChild(new Node(address) { Components = [runner] });
    }

    public string address { get; }

    /// <summary>What new protocols begin with.</summary>
    public UrlScheme defaultScheme { get; }

    public CookieJar cookies { get; }

    /// <summary>None after the end of the client.</summary>
    public Bhv? runner { get; private set; }

    public IReadOnlyList<WebProtocol> protocols => pages;

    /// <summary>Makes a protocol of a kind that the client doesn't have yet; none when it has one.</summary>
    public T? addProtocol<T>(Func<WebClient, T> make) where T : WebProtocol
    {
        if (getProtocol<T>() != null) return null;
        var made = make(this);
        pages.Add(made);
        return made;
    }

    /// <summary>The protocol of exactly this kind.</summary>
    public T? getProtocol<T>() where T : WebProtocol
    {
        foreach (var page in pages)
            if (page.GetType() == typeof(T)) return (T)page;
        return null;
    }

    public virtual void onRequest(WebRequest request) => cookies.applyHeaders(request);

    /// <summary>Every fixed step.</summary>
    public virtual void update(float dt)
    {
        for (var i = 0; i < pages.Count; i++) pages[i].update(dt);
    }

    public virtual void pause()
    {
        for (var i = 0; i < pages.Count; i++) pages[i].onPause();
    }

    public virtual void dispose()
    {
        foreach (var page in pages) page.dispose();
        pages.Clear();
        runner = null;
    }

    public virtual void resume()
    {
        for (var i = 0; i < pages.Count; i++) pages[i].onResume();
    }

    /// <summary>Every drawn frame.</summary>
    public virtual void onFrame() { }

    public virtual void onResponse(WebRequest request)
    {
        if (request.Result is { IsError: false } result) cookies.readResponseHeaders(result.Headers);
    }
}
