/*
 * Every request goes through start, which lists it in running, lets the client and then the caller
 * prepare it, and gives it to the transport. The transport only leaves a result on the request;
 * handOver polls for it in fixedStep and appPaused and calls back from there. webObj has to come
 * first, since without a client no headers are added or read.
 */
namespace Assets.Lib.web;

/// <summary>
/// Carries the requests of one client and drives it. Answers are handed over at the start of a step, whichever
/// thread they came from.
/// </summary>
public sealed class Bhv : Component, IFixedStep, IFrame, IAppPause, IDestroy
{
    readonly List<Exchange> running = [];

    public override Phase Phase => Phase.Web;

    public WebClient? WebObj { get; private set; }

    public void webObj(WebClient client) => WebObj = client;

    public void requestGET(string url, Action<WebRequest>? onRequest, Action<WebRequest>? onResponse) =>
        start(new(url), onRequest, onResponse);

    public void requestPOST(string url, WebForm form, Action<WebRequest>? onRequest, Action<WebRequest>? onResponse) =>
        start(new(url, form), onRequest, onResponse);

    public void fixedStep(float dt)
    {
        // Answers go first, so one that has already arrived ends its request before update checks
        // the time-out.
        handOver();
        WebObj?.update(dt);
    }

    public void frame(float dt) => WebObj?.onFrame();

    public void appPaused(bool paused)
    {
        handOver();         // what has arrived belongs to the time before
        if (paused) WebObj?.pause();
        else WebObj?.resume();
    }

    /// <summary>
    /// Requests still under way are disposed without their onResponse being called.
    /// </summary>
    public void destroyed()
    {
        foreach (var exchange in running) exchange.Request.Dispose();
        running.Clear();
        WebObj?.dispose();
        WebObj = null;
    }

    void start(WebRequest request, Action<WebRequest>? onRequest, Action<WebRequest>? onResponse)
    {
        // Listed before anything can throw, so that handOver also finds a request that failed
        // here.
        running.Add(new(request, onResponse));
        try
        {
            WebObj?.onRequest(request);
            onRequest?.Invoke(request);
            WebTransport.current.send(request);
        }
        catch (Exception e)
        {
            // The caller still gets its answer, else its page would wait for ever.
            World.Current.Log.exception(e);
            request.complete(WebResult.networkError(e.Message));
        }
    }

    void handOver()
    {
        // Callbacks may start requests, which append to running; a foreach would throw then.
        for (var i = 0; i < running.Count; i++)
        {
            var (request, onResponse) = running[i];
            if (request.Result is not { } result) continue;
            // Stepping back keeps the next entry from being skipped: after removing 0, i goes to
            // -1 and then 0 again.
            running.RemoveAt(i--);
            try
            {
                if (result.IsError) warn(request, result);
                // The client reads cookies first, so a request sent from the callback already
                // carries them.
                WebObj?.onResponse(request);
                onResponse?.Invoke(request);
            }
            catch (Exception e)
            {
                World.Current.Log.exception(e);
            }
            request.Dispose();
        }
    }

    static void warn(WebRequest request, WebResult result)
    {
        var kind = request.Form == null ? "requestGET" : "requestPOST";
        var page = request.Url[(request.Url.LastIndexOf('/') + 1)..];
        Log.warning($"{kind} error: page: {page}, error: {result.Error}");
    }

    readonly record struct Exchange(WebRequest Request, Action<WebRequest>? OnResponse);
}
