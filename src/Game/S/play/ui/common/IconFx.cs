using Assets.G.gui;

namespace Assets.S.play.ui.common;

/// <summary>Paper scraps that burst from an icon when the thing that it stands for has got better.</summary>
static class IconFx
{
    const string folder = "play/spr_fx/ui/";

    const float interval = 0.045f;

    /// <summary>Quick repeats overlap; more than so many at once are left out.</summary>
    const int count = 3;

    static readonly Emitter scraps = new()
    {
        Sprites = ["props/scrap"], Bursts = [(0.16f, 34)], Seconds = 0.3f, Most = 34, Area = new(30, 12), IsOutward = true, Direction = (-20, 20),
        Speed = (160, 620), Drag = 4, Gravity = new(0, -90), Life = (1.3f, 2.4f), Size = (12, 20), Angle = (0, 360), Spin = (-260, 260), Tumble = (0.3f, 1.4f),
        Colors = [(0, Color.hex("D8452F")), (0.25f, Color.hex("F0A830")), (0.5f, Color.hex("6F9149")), (0.75f, Color.hex("2F9C94")), (1, Color.hex("FFF6E3"))],
        SizeOverLife = [(0, 1), (0.75f, 1), (1, 0)],
    };

    /// <summary>Scraps that fly up and sail down when their place comes into sight.</summary>
    public static ParticleView cheer() => new(scraps) { PlaysByItself = true };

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
