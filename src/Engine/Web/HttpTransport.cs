using System.Net;
using System.Net.Http.Headers;

namespace Engine;

/// <summary>Sends web requests over the network. Its work runs on the runtime's threads and never meets a world.</summary>
public sealed class HttpTransport(HttpMessageHandler handler) : IWebTransport
{
    /// <summary>Services answer with a few kilobytes; whoever sends more wants to fill the memory.</summary>
    const int mostBytes = 8 << 20;

    readonly HttpClient client = new(handler) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = mostBytes };

    /// <summary>
    /// Cookies are the caller's business, and so are time-outs: they differ for each request. Requests carry the
    /// player's session, so no answer may send them on to another server.
    /// </summary>
    public HttpTransport() : this(new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = false }) { }

    public void send(WebRequest request) => Task.Run(() => exchange(request));

    /// <summary>The whole way there and back; it fails only through the request.</summary>
    public async Task exchange(WebRequest request)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(request.Cancelled);
        if (request.TimeoutSec > 0) limit.CancelAfter(TimeSpan.FromSeconds(request.TimeoutSec));
        try
        {
            using var message = messageOf(request);
            using var response = await client.SendAsync(message, limit.Token);
            var body = await response.Content.ReadAsStringAsync(limit.Token);
            request.complete(response.IsSuccessStatusCode
                ? new(body, headersOf(response))
                : WebResult.httpError($"{(int)response.StatusCode} {response.ReasonPhrase}", body));
        }
        catch (OperationCanceledException)
        {
            request.complete(WebResult.networkError("Request timeout"));
        }
        catch (Exception e)
        {
            request.complete(WebResult.networkError(e.Message));
        }
    }

    static HttpRequestMessage messageOf(WebRequest request)
    {
        var message = new HttpRequestMessage(request.Form == null ? HttpMethod.Get : HttpMethod.Post, request.Url);
        foreach (var (name, value) in request.Headers) message.Headers.TryAddWithoutValidation(name, value);
        if (request.Form is { } form) message.Content = new UploadContent(contentOf(form), request);
        return message;
    }

    static HttpContent contentOf(WebForm form)
    {
        if (form.Files.Count == 0) return new FormUrlEncodedContent(form.Fields);
        var content = new MultipartFormDataContent();
        foreach (var (name, value) in form.Fields) content.Add(new StringContent(value), name);
        foreach (var file in form.Files)
        {
            var bytes = new ByteArrayContent(file.Bytes);
            bytes.Headers.ContentType = new MediaTypeHeaderValue("application/octet-stream");
            content.Add(bytes, file.Name, file.FileName);
        }
        return content;
    }

    static List<KeyValuePair<string, string>> headersOf(HttpResponseMessage response)
    {
        var headers = new List<KeyValuePair<string, string>>();
        add(response.Headers.NonValidated);
        add(response.Content.Headers.NonValidated);
        return headers;

        void add(HttpHeadersNonValidated from)
        {
            foreach (var (name, values) in from)
            {
                var isCookie = name.Equals("set-cookie", StringComparison.OrdinalIgnoreCase);
                foreach (var value in values) headers.Add(new(isCookie ? "SET-COOKIE" : name.ToLowerInvariant(), value));
            }
        }
    }

    /// <summary>Tells the request how much of its form has left.</summary>
    sealed class UploadContent : HttpContent
    {
        const int portion = 1 << 16;

        readonly HttpContent form;
        readonly WebRequest request;

        public UploadContent(HttpContent form, WebRequest request)
        {
            (this.form, this.request) = (form, request);
            foreach (var (name, values) in form.Headers) Headers.TryAddWithoutValidation(name, values);
        }

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            var bytes = await form.ReadAsByteArrayAsync();
            for (var sent = 0; sent < bytes.Length; sent += portion)
            {
                await stream.WriteAsync(bytes.AsMemory(sent, Math.Min(portion, bytes.Length - sent)));
                request.UploadProgress = Math.Min(1f, (sent + portion) / (float)bytes.Length);
            }
        }

        protected override bool TryComputeLength(out long length)
        {
            length = form.Headers.ContentLength ?? 0;
            return form.Headers.ContentLength != null;
        }

        protected override void Dispose(bool disposing)
        {
            if (disposing) form.Dispose();
            base.Dispose(disposing);
        }
    }
}
