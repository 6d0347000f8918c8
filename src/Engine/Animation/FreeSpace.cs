using System.Numerics;

namespace Engine;

/// <summary>
/// The space in which things stay when they have left the object that made them, such as sparks and trails. It is
/// the highest smooth object above: the stage's ground, which the camera moves.
/// </summary>
static class FreeSpace
{
    /// <summary>From the object's own space, at the newest step (mix 1) or between the last two.</summary>
    public static Matrix3x2 from(Node node, float mix = 1)
    {
        Node? space = null;
        for (var n = node.Parent; n != null; n = n.Parent)
            if (n.Smooth) space = n;
        var step = World.Current.Time.Step;
        var place = Matrix3x2.Identity;
        for (var n = node; n != null && n != space; n = n.Parent) place *= n.drawMatrix(mix, step);
        return place;
    }

    /// <summary>To the canvas, given the object's own way there.</summary>
    public static bool toCanvas(Node node, float mix, in Matrix3x2 place, out Matrix3x2 canvas)
    {
        var found = Matrix3x2.Invert(from(node, mix), out var back);
        canvas = back * place;
        return found;
    }
}
