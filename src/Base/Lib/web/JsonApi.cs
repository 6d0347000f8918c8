using System.Text.Json.Nodes;

namespace Assets.Lib.web;

/// <summary>A page that answers in JSON. Whatever happens on the way, its caller gets one <see cref="ApiResponse"/>.</summary>
public abstract class JsonApi(WebClient client) : WebProtocol(client)
{
    JsonObject? networkFailure;
    JsonObject? httpFailure;

    /// <summary>False, and no answer, while the last request runs or the page rests.</summary>
    public bool get(Action<ApiResponse> callback) => get(null, null, request => callback(responseOf(request)));

    /// <inheritdoc cref="get(Action{ApiResponse})"/>
    public bool post(WebForm form, Action<ApiResponse> callback) =>
        post(null, form, null, request => callback(responseOf(request)));

    protected override void onPageChanged(string page)
    {
        base.onPageChanged(page);
        networkFailure = failure(page, ApiResponse.networkError);
        httpFailure = failure(page, ApiResponse.httpError);
    }

    ApiResponse responseOf(WebRequest request) => request.Result switch
    {
        null or { IsNetworkError: true } => new(networkFailure),
        { IsHttpError: true } => new(httpFailure),
        { Body: var body } => new(body),
    };

    static JsonObject failure(string page, string code) => new()
    {
        ["status"] = "fail",
        ["subject"] = page,
        ["err"] = new JsonObject { ["code"] = code },
    };
}
