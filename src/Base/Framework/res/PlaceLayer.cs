using System.Text.Json;

namespace Assets.Framework.res;

/// <summary>One strip of a place's scenery.</summary>
/// <param name="Scroll">The part of the camera's way that it follows; the ground follows all of it, the sky none.</param>
/// <param name="Speed">Stage units a second that it drifts by itself.</param>
/// <param name="IsFront">It hangs before the actors.</param>
/// <param name="Light">The middle of a sky's light, from the top left of its picture.</param>
/// <param name="Weather">0 for what is always there; else the number of the weather to which it belongs.</param>
/// <param name="Moving">What moves in it.</param>
public sealed record PlaceLayer(string Sprite, float Scroll, float Speed, bool IsFront, Vector2 Light, int Weather, IReadOnlyList<SceneryMotion> Moving)
{
    /// <summary>Stands in for places that nobody has drawn.</summary>
    const string usualPlace = "dusk";

    /// <summary>From back to front.</summary>
    /// <param name="visit">How often one has been there. The first time the place is as painted, then each time the weather is another.</param>
    public static IReadOnlyList<PlaceLayer> of(string place, int visit = 0)
    {
        var all = DefineReader.parse(textOf(place) ?? textOf(usualPlace) ?? "[]").EnumerateArray().Select(read).ToList();
        var weather = visit % (1 + all.Select(layer => layer.Weather).DefaultIfEmpty().Max());
        return all.FindAll(layer => layer.Weather == 0 || layer.Weather == weather);
    }

    static string? textOf(string place) => World.Current.Resources.text($"play/bg/{place}/layers");

    static PlaceLayer read(JsonElement layer)
    {
        var light = layer.has("light", out var middle) ? new Vector2(middle[0].GetSingle(), middle[1].GetSingle()) : default;
        return new(layer.GetProperty("sprite").GetString()!, layer.number("scroll"), layer.number("speed"), layer.flag("front"), light, layer.whole("weather"),
            layer.has("moving", out var parts) ? [.. parts.EnumerateArray().Select(motion)] : []);
    }

    static SceneryMotion motion(JsonElement part) =>
        new(part.GetProperty("sprite").GetString()!, new(part.number("x"), part.number("y")), part.number("turn"), part.number("sway"), part.number("fly"), part.number("seconds"));
}
