using Assets.Lib.time;

namespace Assets.Lib.web;

public enum WebRequestState { none = 0, requesting = 1, requesting_timeout = 2, responsed = 3 }

/// <summary>One page of a server. It has one request under way at a time and rests a little after each.</summary>
public abstract class WebProtocol : OwnedObj<WebClient>
{
    readonly TimeStamp requestStamp = new();
    UrlScheme scheme;
    string? url;
    WebRequest? running;
    int timeoutSec;
    float cooldown;
    float stateElapsed;

    protected WebProtocol(WebClient client) : base(client) => scheme = client.defaultScheme;

    public string? page { get; private set; }

    public WebRequestState state { get; private set; }

    public bool isRequesting => state == WebRequestState.requesting;

    /// <summary>Seconds until the next request may leave.</summary>
    public float cooldownLeft { get; private set; }

    public bool isCoolingDown => cooldownLeft > 0;

    public bool canRequest => !isRequesting && !isCoolingDown;

    /// <summary>Device ticks that the last request took.</summary>
    public long lastRoundTripTicks { get; private set; }

    /// <summary>How much of the form has left, 0 to 1; 0 when nothing runs.</summary>
    public float uploadProgress => running?.UploadProgress ?? 0;

    protected WebClient client => owner ?? throw new InvalidOperationException("The page belongs to no client.");

    public WebProtocol useHttp() => setScheme(UrlScheme.http);

    public WebProtocol setScheme(UrlScheme value)
    {
        if (value == scheme) return this;
        scheme = value;
        if (url != null) buildUrl();
        return this;
    }

    public WebProtocol setPage(string value)
    {
        if (value == page) return this;
        page = value;
        if (url != null) buildUrl();
        onPageChanged(value);
        return this;
    }

    /// <summary>0 waits for ever.</summary>
    public WebProtocol setTimeoutSec(int seconds)
    {
        timeoutSec = seconds;
        return this;
    }

    /// <summary>The rest after each request that leaves, in seconds.</summary>
    public WebProtocol setCooldown(float seconds)
    {
        cooldown = seconds;
        return this;
    }

    /// <summary>False without a scheme.</summary>
    public bool buildUrl()
    {
        url = null;
        if (scheme == UrlScheme.none) return false;
        url = join($"{scheme}://{client.address}", page);
        return true;
    }

    public string urlFor(string? sub)
    {
        if (url == null) buildUrl();
        return join(url ?? throw new InvalidOperationException("A page without a scheme has no address."), sub);
    }

    public bool get(Action<WebRequest>? onResponse) => get(null, null, onResponse);

    /// <summary>Asks the page or one below it; false while the last request runs or the page rests.</summary>
    public bool get(string? sub, Action<WebRequest>? onRequest, Action<WebRequest>? onResponse) =>
        send(sub, null, onRequest, onResponse);

    public bool post(WebForm form, Action<WebRequest>? onResponse) => post(null, form, null, onResponse);

    /// <inheritdoc cref="get(string, Action{WebRequest}, Action{WebRequest})"/>
    public bool post(string? sub, WebForm form, Action<WebRequest>? onRequest, Action<WebRequest>? onResponse) =>
        send(sub, form, onRequest, onResponse);

    public void setState(WebRequestState value)
    {
        if (value == state) return;
        state = value;
        stateElapsed = 0;
        if (value == WebRequestState.requesting_timeout) onTimeout();
        if (value == WebRequestState.requesting) cooldownLeft = cooldown;
    }

    public void update(float dt)
    {
        stateElapsed += dt;
        if (isCoolingDown) cooldownLeft = Math.Max(0, cooldownLeft - dt);
        if (isRequesting && timeoutSec > 0 && stateElapsed >= timeoutSec) setState(WebRequestState.requesting_timeout);
        onUpdate(dt);
    }

    public virtual void dispose() { }

    protected virtual void onPageChanged(string page) { }

    protected virtual void onTimeout() { }

    protected virtual void onUpdate(float dt) { }

    public virtual void onPause() { }

    public virtual void onResume() { }

    bool send(string? sub, WebForm? form, Action<WebRequest>? onRequest, Action<WebRequest>? onResponse)
    {
        if (!canRequest || client.runner is not { } runner) return false;
        var address = urlFor(sub);
        setState(WebRequestState.requesting);
        // Each request keeps its own callbacks: an answer after the time-out must not reach the next request's caller.
        if (form == null) runner.requestGET(address, created, done);
        else runner.requestPOST(address, form, created, done);
        return true;

        void created(WebRequest request)
        {
            running = request;
            requestStamp.setNow();
            request.TimeoutSec = Math.Max(0, timeoutSec);
            onRequest?.Invoke(request);
        }

        void done(WebRequest request)
        {
            if (request == running)
            {
                running = null;
                lastRoundTripTicks = requestStamp.elapsedTicks;
                setState(WebRequestState.responsed);
            }
            onResponse?.Invoke(request);
        }
    }

    static string join(string start, string? path) =>
        string.IsNullOrEmpty(path) ? start : path[0] == '/' ? start + path : $"{start}/{path}";
}
