using System.Numerics;

namespace Engine;

/// <summary>The values that a sprite hands to the shader beside its colour, read and written as a whole.</summary>
public struct SpriteValues()
{
    /// <summary>"_AddColor": added after the tint; the alpha says how much of it.</summary>
    public Color AddColor = Color.Clear;

    /// <summary>"_GrayScale": 0 as painted, 1 without colour.</summary>
    public float GrayScale = 0;

    /// <summary>"_SwapColor": 1 exchanges red and blue.</summary>
    public float SwapColor = 0;

    /// <summary>"_MainTex_ST": scale x, y and offset x, y of the picture within its own region; it repeats.</summary>
    public Vector4 MainTexSt = new(1, 1, 0, 0);

    /// <summary>"_Fill": the part that is drawn, from the left.</summary>
    public float Fill = 1;
}

/// <summary>A sprite on the stage. Drawn by sorting layer, then order, then far z first.</summary>
public class StageSprite : Node
{
    public Sprite? Sprite { get; set; }

    public Color Color { get; set; } = Color.White;

    public SortingLayer Layer { get; set; }

    public int Order { get; set; }

    public SpriteValues Values = new();

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        if (Sprite is not { } s || Color.A <= 0) return;
        ref var item = ref list.addStage(Layer, Order, LocalPosition.Z);
        var corner = s.Offset - s.Size * s.Pivot;
        var unit = 1 / s.PixelsPerUnit;
        item.Corner = Vector2.Transform(corner * unit, place);
        item.AxisX = Vector2.TransformNormal(new(s.Region.Width / s.Density * unit, 0), place);
        item.AxisY = Vector2.TransformNormal(new(0, s.Region.Height / s.Density * unit), place);
        item.Uv = new(s.Region.X, s.Region.Y, s.Region.Right, s.Region.Top);
        item.Page = s.Page;
        item.Color = Color.withAlpha(Color.A * list.State.Alpha).packed();
        item.Add = Values.AddColor.packed();
        item.TexSt = Values.MainTexSt;
        item.Extra = new(Values.GrayScale, Values.SwapColor, Values.Fill, 0);
    }
}

/// <summary>The stage's layers from back to front.</summary>
public enum SortingLayer
{
    Background,
    /// <summary>"stage/unit": the actors.</summary>
    StageUnit,
    /// <summary>"stage/fx": effects, numbers, coins.</summary>
    StageFx,
    /// <summary>Fades and flashes over the whole stage.</summary>
    Overlay,
}
