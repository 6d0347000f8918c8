namespace Engine;

/// <summary>Carries web requests to where they are answered.</summary>
public interface IWebTransport
{
    /// <summary>Begins the request and returns at once; every request ends in <see cref="WebRequest.complete"/>.</summary>
    void send(WebRequest request);
}
