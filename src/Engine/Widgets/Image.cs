using System.Numerics;

namespace Engine;

/// <summary>Which part of a picture shows when <see cref="Image.Fill"/> is below 1.</summary>
public enum FillMode
{
    /// <summary>Grows to the right. A stretched strip gets shorter and keeps both ends; other pictures are cut off.</summary>
    Right,
    /// <summary>Grows from below.</summary>
    Up,
    /// <summary>Ends at 12 o'clock and gets smaller clockwise.</summary>
    Radial,
}

/// <summary>
/// Shows a picture in a widget's rectangle: stretched as a whole, by its borders where it has some, or tiled.
/// Shadow and thickness of interface pieces lie outside the rectangle.
/// </summary>
public class Image : Widget
{
    readonly PictureCutter cutter = new();
    string path = "";
    Sprite? sprite;
    bool isLookedUp = true;

    public SpriteValues Values = new();

    /// <summary>The path of the picture; a missing one shows nothing.</summary>
    public string Path
    {
        get => path;
        set
        {
            if (path == value) return;
            path = value;
            isLookedUp = false;
        }
    }

    public Sprite? Sprite
    {
        get
        {
            if (isLookedUp) return sprite;
            isLookedUp = true;
            return sprite = path == "" ? null : World.Current.Resources.sprite(path);
        }
        set
        {
            sprite = value;
            path = value?.Path ?? "";
            isLookedUp = true;
        }
    }

    /// <summary>Repeats the picture in its own size.</summary>
    public bool Tiled { get; set; }

    /// <summary>Shows only this part of the picture, in its own units from the top left; it begins anew behind its right end.</summary>
    public Rect? Part { get; set; }

    public bool FlipX { get; set; }

    /// <summary>The visible part, 0 to 1.</summary>
    public float Fill
    {
        get => Values.Fill;
        set => Values.Fill = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    public FillMode FillMode { get; set; }

    /// <summary>False leaves only what stands below the image.</summary>
    protected virtual bool IsSeen => true;

    /// <summary>Gives the widget the size that the picture was drawn for.</summary>
    public void fitPicture()
    {
        if (Sprite is not { } s) return;
        Width = s.Size.X - s.Overhang.Left - s.Overhang.Right;
        Height = s.Size.Y - s.Overhang.Top - s.Overhang.Bottom;
    }

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        base.draw(list, place);
        var alpha = Color.A * list.State.Alpha;
        if (!IsSeen || alpha <= 0 || Fill <= 0 || Width <= 0 || Height <= 0 || Sprite is not { } s) return;
        cutter.begin(list, Depth, s, Color.withAlpha(alpha), Values, FlipX ? Matrix3x2.CreateScale(-1, 1, Area.Center) * place : place);
        var face = Area;
        if (Part is { } part) cutter.part(face, part);
        else if (Tiled) cutter.tile(face);
        else if (FillMode == FillMode.Radial) cutter.radial(face, Fill);
        else if (s.Border != default || s.Middle != SpriteMiddle.Stretch)
        {
            if (FillMode == FillMode.Right && Fill < 1)
            {
                var shortest = s.Border.Left + s.Border.Right - s.Overhang.Left - s.Overhang.Right;
                face = face with { Width = Math.Min(face.Width, Math.Max(shortest, face.Width * Fill)) };
            }
            cutter.stretch(face);
        }
        else cutter.whole(face, FillMode == FillMode.Up ? new(1, Fill) : new(Fill, 1));
    }
}
