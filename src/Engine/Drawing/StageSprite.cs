using System.Numerics;

namespace Engine;

/// <summary>The values that a sprite hands to the shader beside its colour, read and written as a whole.</summary>
public struct SpriteValues()
{
    /// <summary>Added after the tint; the alpha says how much of it.</summary>
    public Color AddColor = Color.Clear;

    /// <summary>0 as painted, 1 without colour.</summary>
    public float GrayScale = 0;

    /// <summary>At 1 the paper is a step darker and its lights are gold.</summary>
    public float SwapColor = 0;

    /// <summary>Scale x, y and offset x, y of the picture within its own region; it repeats.</summary>
    public Vector4 MainTexSt = new(1, 1, 0, 0);

    /// <summary>The part that is drawn, from the left.</summary>
    public float Fill = 1;

    /// <summary>Hands them to a rectangle that shows <paramref name="sprite"/>.</summary>
    public readonly void put(ref SpriteInstance item, Sprite sprite)
    {
        item.Add = AddColor.packed();
        item.TexSt = MainTexSt;
        // The part is meant of the whole picture, whose empty margins the page doesn't hold.
        var fill = (Fill * sprite.Size.X - sprite.Offset.X) * sprite.Density / sprite.Region.Width;
        item.Extra = new(GrayScale, SwapColor, Math.Clamp(fill, 0, 1), (float)FillFrom.Left);
    }
}

/// <summary>A sprite on the stage. Drawn by sorting layer, then order, then far z first.</summary>
public class StageSprite : Node, ISorted
{
    public Sprite? Sprite { get; set; }

    public Color Color { get; set; } = Color.White;

    public SortingLayer Layer { get; set; }

    public int Order { get; set; }

    public SpriteValues Values = new();

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        if (Sprite is not { } s || Color.A <= 0) return;
        ref var item = ref list.addStage(Layer, Order);
        s.put(ref item, place);
        item.Color = Color.withAlpha(Color.A * list.State.Alpha).packed();
        Values.put(ref item, s);
    }
}

/// <summary>The stage's layers from back to front.</summary>
public enum SortingLayer
{
    Background,
    /// <summary>"stage/unit": the actors, and the coins that they drop.</summary>
    StageUnit,
    /// <summary>"stage/fx": effects, numbers, bars.</summary>
    StageFx,
    /// <summary>Fades and flashes over the whole stage.</summary>
    Overlay,
}
