using Assets.G.dynamic_asset;

namespace Assets.S.play.ui.common;

/// <summary>A figure that stands on the lower edge of a box, as large as the box allows.</summary>
static class Portrait
{
    public static UI2DSpriteBhv standing(Rect box) => new Image { Box = box }.add(new UI2DSpriteBhv()).onSpriteChanged(shown => fit(shown.Comp, box));

    static void fit(Image image, Rect box)
    {
        if (image.Sprite is not { } sprite) return;
        var scale = Math.Min(box.Width / sprite.Size.X, box.Height / sprite.Size.Y);
        var (width, height) = (sprite.Size.X * scale, sprite.Size.Y * scale);
        image.Box = new(box.X + (box.Width - width) / 2, box.Y + box.Height - height, width, height);
    }
}
