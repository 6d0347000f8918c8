using System.Text.Json;

namespace Assets.Framework.res;

/// <summary>Reads the values of "define" files. What isn't there is 0 or false.</summary>
static class DefineReader
{
    static readonly JsonElement empty = JsonDocument.Parse("{}").RootElement;

    public static JsonElement parse(string text)
    {
        using var document = JsonDocument.Parse(text);
        return document.RootElement.Clone();
    }

    public static bool has(this JsonElement node, string key, out JsonElement value) => node.TryGetProperty(key, out value);

    /// <summary>The object under the key, or an empty one.</summary>
    public static JsonElement part(this JsonElement node, string key) => node.TryGetProperty(key, out var v) ? v : empty;

    public static float number(this JsonElement node, string key) => node.TryGetProperty(key, out var v) ? v.GetSingle() : 0;

    public static int whole(this JsonElement node, string key) => (int)node.number(key);

    public static bool flag(this JsonElement node, string key) => node.TryGetProperty(key, out var v) && v.GetBoolean();

    /// <summary>An object with two numbers, or the fallback when the key is absent.</summary>
    public static Vector2 vector2(this JsonElement node, string key, Vector2 fallback, string x = "x", string y = "y") =>
        node.TryGetProperty(key, out var v) ? new(v.number(x), v.number(y)) : fallback;

    /// <summary>A list of three numbers, or the fallback when the key is absent.</summary>
    public static Vector3 vector3(this JsonElement node, string key, Vector3 fallback) =>
        node.TryGetProperty(key, out var v) ? new(v[0].GetSingle(), v[1].GetSingle(), v[2].GetSingle()) : fallback;
}
