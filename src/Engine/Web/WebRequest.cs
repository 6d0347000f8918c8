namespace Engine;

/// <summary>
/// One request to a web service and, once it is over, its answer. The world's thread fills it in, hands it to a
/// transport and then only looks at <see cref="Result"/>; the transport may work on any other thread.
/// </summary>
public sealed class WebRequest(string url, WebForm? form = null) : IDisposable
{
    readonly CancellationTokenSource cancel = new();
    volatile WebResult? result;
    volatile float uploadProgress;

    public string Url { get; } = url;

    /// <summary>What is posted; without a form the request only gets.</summary>
    public WebForm? Form { get; } = form;

    public Dictionary<string, string> Headers { get; } = [];

    /// <summary>Seconds until the request fails by itself; 0 is never.</summary>
    public int TimeoutSec { get; set; }

    /// <summary>How much of the form has left, 0 to 1.</summary>
    public float UploadProgress
    {
        get => uploadProgress;
        internal set => uploadProgress = value;
    }

    /// <summary>None while the request is under way.</summary>
    public WebResult? Result => result;

    /// <summary>Ends when nobody waits for the answer any more.</summary>
    internal CancellationToken Cancelled => cancel.Token;

    /// <summary>Called once by the transport, from whatever thread it works on.</summary>
    public void complete(WebResult answer) => result = answer;

    /// <summary>Gives the request up if it still runs.</summary>
    public void Dispose() => cancel.Cancel();
}

/// <summary>How a request ended. Headers named "SET-COOKIE" are in capitals, all others in small letters, one entry a value.</summary>
public sealed record WebResult(string Body, IReadOnlyList<KeyValuePair<string, string>> Headers)
{
    /// <summary>No answer arrived.</summary>
    public bool IsNetworkError { get; private init; }

    /// <summary>The service answered that it failed.</summary>
    public bool IsHttpError { get; private init; }

    public string? Error { get; private init; }

    public bool IsError => IsNetworkError || IsHttpError;

    public static WebResult networkError(string error) => new("", []) { IsNetworkError = true, Error = error };

    public static WebResult httpError(string error, string body = "") => new(body, []) { IsHttpError = true, Error = error };
}
