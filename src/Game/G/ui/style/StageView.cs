using Assets.Framework.res;

namespace Assets.G.ui.style;

public static partial class Style
{
    /// <summary>
    /// A hole in the paper through which one sees a place of the stage, with living figures in it. Figures and whatever
    /// else stands in it count from the corner of the box; they are drawn in the scale of the place, between its back and
    /// what hangs in front.
    /// </summary>
    /// <param name="place">As in "backgrounds/PLACE_0_sky".</param>
    /// <param name="scale">Canvas units for one of the stage.</param>
    /// <param name="left">The stage's x at the left edge of the box, from the left end of the place.</param>
    /// <param name="lower">The stage's y at its lower edge, from the top of the stage; actors stand at 326 to 396.</param>
    /// <param name="light">The middle of the sky's light, in the box.</param>
    public static Widget view(string place, Rect box, float scale, float left, float lower, Vector2 light, params Node[] figures)
    {
        const float edge = 3;
        var all = new Rect(-edge, -edge, box.Width, box.Height);
        foreach (var figure in figures) figure.LocalScale *= scale;
        Widget back, front;
        var hole = new Panel
        {
            Box = new(edge, edge, box.Width - 2 * edge, box.Height - 2 * edge),
            Clips = true,
            Children = [back = new() { Box = all }, new Widget { Box = all, Children = figures }, front = new() { Box = all }],
        };
        hole.add(new Scenery(place, scale, left, lower, light, back, front));
        hole.add(new Unveiling());
        return new() { Box = box, Children = [hole, piece("frame", new(0, 0, box.Width, box.Height))] };
    }

    /// <summary>Lays the place into its hole when it is first seen or foreseen: only windows that somebody wants load pictures of places.</summary>
    sealed class Scenery(string place, float scale, float left, float lower, Vector2 light, Widget back, Widget front) : Component, IEnable, IFrame, IForeseen
    {
        readonly List<(Image Strip, SceneryPart[] Parts, float Speed)> drifting = [];

        public override Phase Phase => Phase.Widget;

        public void enable()
        {
            if (back.Children.Count > 0) return;
            foreach (var layer in PlaceLayer.of(place))
            {
                if (World.Current.Resources.sprite(layer.Sprite) is not { } picture) continue;
                var strip = new Image { Sprite = picture, Box = new(0, 0, back.Width, back.Height), Part = layer.Scroll == 0 ? sky(picture, layer.Light) : strips(layer) };
                var parts = SceneryPart.of(layer, picture);
                foreach (var part in parts) (part.LocalPosition, part.LocalScale, part.Shift, part.Seen) = (Vector3.Zero, new(scale), strip.Part.Value.X, strip.Part.Value.Width);
                (layer.IsFront ? front : back).addChild(strip);
                strip.addChild(new Widget { Box = new(0, -scale * strip.Part.Value.Y, 0, 0), Children = parts });
                if (layer.Speed != 0) drifting.Add((strip, parts, layer.Speed));
            }
        }

        public void foresee() => enable();

        public void frame(float dt)
        {
            foreach (var (strip, parts, speed) in drifting)
            {
                var left = strip.Part!.Value.X + speed * dt;
                strip.Part = strip.Part.Value with { X = left };
                foreach (var part in parts) part.Shift = left;
            }
        }

        Rect strips(PlaceLayer layer) => new(left * layer.Scroll, lower - back.Height / scale, back.Width / scale, back.Height / scale);

        /// <summary>The sky has its light where it is wanted, and is as large as it must be to fill the hole around it.</summary>
        Rect sky(Sprite picture, Vector2 middle)
        {
            var (width, height) = (back.Width, back.Height);
            var size = MathF.Max(scale, MathF.Max(light.Y / middle.Y, (height - light.Y) / (picture.Size.Y - middle.Y)));
            // Wide ones go on at their ends.
            if (picture.Size.X <= Camera.CanvasSize.X) size = MathF.Max(size, MathF.Max(light.X / middle.X, (width - light.X) / (picture.Size.X - middle.X)));
            return new(middle.X - light.X / size, middle.Y - light.Y / size, width / size, height / size);
        }
    }
}
