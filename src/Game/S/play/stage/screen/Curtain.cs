namespace Assets.S.play.stage.screen;

/// <summary>
/// Hides a change of place behind paper: the house curtain closes from both sides and opens again, or a painted flat
/// slides through.
/// </summary>
public sealed class Curtain : Node
{
    /// <summary>Reaches a little over the edges of the view, for shakes.</summary>
    const float margin = 12, heightScale = 1.04f;

    /// <summary>How narrow the folds of the open curtain are gathered.</summary>
    const float gathered = 0.4f;

    /// <summary>Where a flat waits beside the view.</summary>
    const float flatWay = 920;

    /// <summary>The halves meet, press each other a little, and hang still.</summary>
    static readonly Curve meeting = [(0, 0), (0.75f, 1, Ease.InOut), (0.87f, 1.04f, Ease.Out), (1, 1, Ease.InOut)];

    readonly StageSprite left = half(), right = half();
    readonly StageSprite flat = new() { Layer = SortingLayer.Overlay, Order = 1 };

    public Curtain()
    {
        Name = "Curtain";
        foreach (var part in (ReadOnlySpan<Node>)[left, right, flat]) addChild(part);
        hide();
    }

    /// <summary>A flat hides the next change instead.</summary>
    public bool hasFlat => flat.Sprite != null;

    /// <summary>Follows the picture, whose width is given in widths of the view.</summary>
    public void cover(Vector3 middle, float width) => (LocalPosition, LocalScale) = (middle, new(width));

    /// <summary>The flat of this place will be needed in a moment.</summary>
    public static Sprite? expectFlat(string place) => World.Current.Resources.sprite("backgrounds/flat_" + place);

    /// <summary>The next change shows the flat of this place, if it has one.</summary>
    public void prepareFlat(string place) => flat.Sprite = expectFlat(place);

    /// <summary>Covers the stage completely at 1.</summary>
    public void close(float part)
    {
        if (hasFlat) slide(flatWay * (1 - Ease.Out.at(part)));
        else draw(meeting.at(part));
    }

    /// <summary>Shows the whole stage at 1.</summary>
    public void open(float part)
    {
        if (hasFlat) slide(-flatWay * Ease.InOut.at(part));
        else draw(1 - Ease.InOut.at(part));
    }

    public void hide()
    {
        left.Active = right.Active = flat.Active = false;
        flat.Sprite = null;
    }

    void slide(float x)
    {
        flat.Active = true;
        flat.LocalPosition = new(x, 0, 0);
        flat.snap();
    }

    /// <summary>Each half hangs at its side of the view and is pulled out of its folds to the middle.</summary>
    void draw(float closed)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            var half = side < 0 ? left : right;
            var scale = float.Lerp(gathered, 1, closed);
            var width = half.Sprite!.Size.X / half.Sprite.PixelsPerUnit;
            var edge = StageBhv.Width / 2 + margin + (1 - MathF.Min(1, closed)) * gathered * width;
            half.Active = true;
            half.LocalScale = new(-side * scale, heightScale);
            half.LocalPosition = new(side * (edge - scale * width / 2), 0, 0);
            half.snap();
        }
    }

    static StageSprite half() => new()
    {
        Sprite = World.Current.Resources.sprite("title/curtain"), Layer = SortingLayer.Overlay, Order = 1,
    };
}
