namespace Assets.Lib.web;

/// <summary>Chooses who answers a request: a server, or the program itself for the address "local".</summary>
public sealed class WebTransport : IWebTransport
{
    public const string localAddress = "local";

    static readonly WorldValue<IWebTransport> instance = new(() => new WebTransport());

    readonly HttpTransport network = new();
    readonly LocalTransport local = new();

    /// <summary>What all clients of this world send through.</summary>
    public static IWebTransport current
    {
        get => instance.Value;
        set => instance.Value = value;
    }

    public void send(WebRequest request)
    {
        var isLocal = Uri.TryCreate(request.Url, UriKind.Absolute, out var url) && url.Host == localAddress;
        if (isLocal) local.send(request);
        else network.send(request);
    }
}
