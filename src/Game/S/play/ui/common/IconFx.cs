using Assets.G.gui;

namespace Assets.S.play.ui.common;

/// <summary>Paper scraps that burst from an icon when the thing that it stands for has got better.</summary>
static class IconFx
{
    const string folder = "play/spr_fx/ui/";

    const float interval = 0.045f;

    /// <summary>Quick repeats overlap; more than so many at once are left out.</summary>
    const int count = 3;

    /// <summary>Effects on their own layer over what stands in the box. <paramref name="name"/>: the drawing in "fx/ui".</summary>
    public static Node layer(string name, Rect box, out FxSpriteAnimationPool pool, int depth = 0)
    {
        var effects = new FxSpriteAnimation[count];
        var images = new Node[count];
        for (var i = 0; i < count; i++)
        {
            var image = new Image { Box = box, Depth = depth, Active = false };
            effects[i] = image.add(new FxSpriteAnimation { Frames = $"{folder}{name}/0", Interval = interval });
            images[i] = image;
        }
        pool = new(effects);
        return new() { Children = images };
    }
}
