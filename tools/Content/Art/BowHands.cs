using System.Text.Json.Nodes;

namespace Content.Art;

/// <summary>Where a hero's hands hold the bow, its string and the next arrow. The game draws all three itself.</summary>
sealed class BowHands
{
    readonly Puppet puppet;
    readonly int bow, hand, arrow, halfString;

    public BowHands(Puppet puppet)
    {
        this.puppet = puppet;
        (bow, hand, arrow, halfString) = (part("weapon"), part("fore_back"), part("arrow"), part("string_up"));
    }

    /// <summary>
    /// The grip's place in pixels from the foot, y up, and its turn; the other hand in units of the bow's own drawing from
    /// the grip, y up.
    /// </summary>
    /// <param name="lift">Pixels by which the frame was lifted.</param>
    public JsonObject describe(SkeletonPose pose, float density, int lift)
    {
        var parts = puppet.Skeleton.Parts;
        var grip = parts[bow].Pivot;
        var place = pose[bow];
        var at = (Vector2.Transform(grip, place) - new Vector2(puppet.Foot.X, puppet.Foot.Y)) * density;
        Matrix3x2.Invert(place, out var back);
        var drawing = Vector2.Transform(Vector2.Transform(parts[hand].Tip, pose[hand]), back) - grip;
        var result = new JsonObject
        {
            ["position"] = new JsonArray(round(at.X), round(lift - at.Y), 0),
            ["rotation"] = new JsonArray(0, 0, round(-MathF.Atan2(place.M12, place.M11) * 180 / MathF.PI)),
            ["hand"] = new JsonObject { ["x"] = round(drawing.X), ["y"] = round(-drawing.Y) },
        };
        if (pose.isHidden(bow)) result["scale"] = new JsonArray(0, 0, 1);
        if (pose.isLoose(halfString)) result["loose"] = true;
        if (pose.isHidden(arrow)) result["empty"] = true;
        return result;
    }

    int part(string name) =>
        puppet.Skeleton.indexOf(name) is >= 0 and var i ? i : throw puppet.Svg.error(puppet.Svg.Root, $"a hero needs a part \"{name}\"");

    static float round(float number) => MathF.Round(number, 2);
}
