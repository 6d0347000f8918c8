using Assets.Lib.web;

namespace Tests.Lib.web;

/// <summary>Keeps the requests of the running world until the test answers them.</summary>
sealed class FakeTransport : IWebTransport
{
    public FakeTransport() => WebTransport.current = this;

    public List<WebRequest> Sent { get; } = [];

    public void send(WebRequest request) => Sent.Add(request);

    /// <summary>Answers the newest request.</summary>
    public void answer(string body, params (string Name, string Value)[] headers) =>
        Sent[^1].complete(new(body, [.. headers.Select(h => KeyValuePair.Create(h.Name, h.Value))]));
}
