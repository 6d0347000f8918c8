using Assets.Lib.ui;

namespace Assets.S.play.stage.fx;

/// <summary>What the bars over units are made of.</summary>
static class BarParts
{
    /// <summary>No bar is wider than this, however wide its unit.</summary>
    public const float widest = 150;

    const float height = 6;

    static readonly Color ink = Color.hex("2B2230"), bone = Color.hex("FFF6E3");

    /// <summary>A strip of ink that the gauges lie on.</summary>
    public static StageSprite back() => strip("Back", ink, height + 4, 0);

    public static StageSprite gauge(string name, Color color, int order)
    {
        var strip = BarParts.strip(name, color, height, order);
        strip.add(new SimpleScaleProgressBar());
        return strip;
    }

    /// <summary>An icon with a number on it.</summary>
    public static Node counter(string name, string icon, out NumberText value)
    {
        var picture = World.Current.Resources.sprite(icon);
        var text = new StageText { Size = 12, Style = FontStyle.Heavy, Color = bone, Outline = new(ink), Order = 4 };
        value = new(text);
        return new(name)
        {
            Children = [new StageSprite { Name = "Icon", Sprite = picture, LocalScale = new(fit(picture, 20)), Layer = SortingLayer.StageFx, Order = 3 }, text],
        };
    }

    /// <summary>The scale at which a picture's longer side has this length.</summary>
    public static float fit(Sprite? picture, float length) =>
        picture == null ? 1 : length * picture.PixelsPerUnit / MathF.Max(picture.Size.X, picture.Size.Y);

    static StageSprite strip(string name, Color color, float height, int order) => new()
    {
        Name = name,
        Sprite = Sprite.Plain,
        Color = color,
        LocalScale = new(1, height),
        Layer = SortingLayer.StageFx,
        Order = order,
    };
}

/// <summary>A number on the stage that is written anew only when it changes.</summary>
public sealed class NumberText(StageText text)
{
    BigInt shown = -1;

    public void set(BigInt value)
    {
        if (value == shown) return;
        shown = value;
        text.Text = value.ToString();
    }
}
