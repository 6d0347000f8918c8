using System.Text;

namespace Tests.Engine.Web;

public class HttpTransportTests
{
    /// <summary>A server in memory: keeps what was sent and answers as it is told.</summary>
    sealed class Server(Func<HttpResponseMessage> answer) : HttpMessageHandler
    {
        public string Sent { get; private set; } = "";

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            var body = request.Content == null ? "" : Encoding.UTF8.GetString(await request.Content.ReadAsByteArrayAsync(cancel));
            Sent = $"{request.Method} {request.RequestUri}\n{request.Headers}{request.Content?.Headers}\n{body}";
            return answer();
        }
    }

    [Fact]
    public async Task An_answer_arrives_with_its_headers_in_one_spelling()
    {
        var server = new Server(() =>
        {
            var response = new HttpResponseMessage { Content = new StringContent("hello") };
            response.Headers.Add("Set-Cookie", ["a=1; path=/", "b=2"]);
            response.Headers.Add("Set-AuthCode", "x");
            return response;
        });
        var request = new WebRequest("http://host/page") { Headers = { ["Cookie"] = "c=3", ["authcode"] = "y" } };
        await new HttpTransport(server).exchange(request);

        Assert.StartsWith("GET http://host/page\nCookie: c=3", server.Sent);
        Assert.Contains("authcode: y", server.Sent);
        Assert.False(request.Result!.IsError);
        Assert.Equal("hello", request.Result.Body);
        Assert.Equal(["SET-COOKIE=a=1; path=/", "SET-COOKIE=b=2", "set-authcode=x"],
            request.Result.Headers.Take(3).Select(h => $"{h.Key}={h.Value}"));
    }

    [Fact]
    public async Task A_form_is_posted_with_its_files()
    {
        var server = new Server(() => new HttpResponseMessage());
        var transport = new HttpTransport(server);
        var form = new WebForm();
        form.addField("k", "a b&c");
        await transport.exchange(new WebRequest("http://host", form));
        Assert.EndsWith("k=a+b%26c", server.Sent);

        form.addFile("f", "bytes"u8.ToArray(), "save.bin");
        var request = new WebRequest("http://host", form);
        await transport.exchange(request);
        Assert.Contains("multipart/form-data", server.Sent);
        Assert.Contains("filename=save.bin", server.Sent);
        Assert.Contains("bytes", server.Sent);
        Assert.Equal(1, request.UploadProgress);
    }

    [Fact]
    public async Task A_server_can_neither_pass_the_session_on_nor_fill_the_memory()
    {
        using var server = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        server.Start();
        var page = $"http://{server.LocalEndpoint}/";
        var request = new WebRequest(page) { Headers = { ["authcode"] = "y" } };
        var exchange = new HttpTransport().exchange(request);
        using (var client = await server.AcceptTcpClientAsync())
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 302 Found\r\nLocation: {page}other\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"));
        await exchange;
        Assert.True(request.Result is { IsHttpError: true, Error: "302 Found" });

        request = new(page);
        await new HttpTransport(new Server(() => new() { Content = new ByteArrayContent(new byte[9 << 20]) })).exchange(request);
        Assert.True(request.Result is { IsNetworkError: true, Body: "" });
    }

    [Fact]
    public async Task Every_failure_is_an_answer_too()
    {
        var refusing = new HttpTransport(new Server(() => new HttpResponseMessage(System.Net.HttpStatusCode.NotFound)));
        var request = new WebRequest("http://host");
        await refusing.exchange(request);
        Assert.True(request.Result is { IsHttpError: true, IsNetworkError: false, Error: "404 Not Found" });

        var silent = new HttpTransport(new Server(() => throw new HttpRequestException("no route")));
        foreach (var url in new[] { "http://host", "no url", "http://" })
        {
            request = new WebRequest(url);
            await silent.exchange(request);
            Assert.True(request.Result is { IsNetworkError: true, IsHttpError: false });
        }
    }
}
