using System.Text.Json;
using System.Text.Json.Nodes;

namespace Assets.Lib.web;

/// <summary>
/// An answer of the service: {"status": "success", "data": …} or {"status": "fail", "err": {"code": …, "sub": …}}.
/// Failures on the way take the same form.
/// </summary>
public sealed class ApiResponse
{
    public const string networkError = "network_error";
    public const string httpError = "http_error";

    static readonly JsonDocumentOptions strict = new() { AllowDuplicateProperties = false };

    /// <summary>Text that is no JSON gives a response without content.</summary>
    public ApiResponse(string? text)
    {
        if (string.IsNullOrEmpty(text)) return;
        try
        {
            assign(JsonNode.Parse(text, documentOptions: strict));
        }
        catch (JsonException) { }
    }

    public ApiResponse(JsonNode? node) => assign(node);

    public JsonNode? root { get; private set; }

    public bool success { get; private set; }

    public string? status => textOf(root, "status");

    public JsonNode? data => member(root, "data");

    public JsonNode? err => member(root, "err");

    public string? errCode => textOf(err, "code");

    public string? errSub => textOf(err, "sub");

    public bool isHttpError => isErrCode(httpError);

    public bool isErrCode(string code) => errCode == code;

    public void assign(JsonNode? node)
    {
        root = node;
        success = status == "success";
    }

    public void clear() => assign(null);

    static JsonNode? member(JsonNode? node, string key) => (node as JsonObject)?[key];

    static string? textOf(JsonNode? node, string key) => member(node, key)?.ToString();
}
