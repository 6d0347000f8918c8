namespace Assets.S.play.stage.bg;

/// <summary>One layer of the background: its picture scrolls inside it, the nearer the faster.</summary>
public sealed class Bhv : Component, IAwake
{
    float drifted;

    /// <summary>Thousandths of the camera's way that the layer scrolls.</summary>
    public int Depth { get; init; } = 1000;

    /// <summary>Stage units a second that it drifts by itself, such as clouds.</summary>
    public float Drift { get; init; }

    /// <summary>Shows only the rows of the picture from <see cref="TexSliceTop"/> to <see cref="TexSliceBottom"/>, counted from its top.</summary>
    public bool UseTexSliceY { get; init; }

    public int TexSliceTop { get; init; }

    public int TexSliceBottom { get; init; }

    public float Pos { set => strip.Offset = (value * Depth * 0.001f + drifted) / strip.Width; }

    Strip strip => (Strip)Node;

    public void awake() => updateTexSliceY();

    public void updateTexSliceY()
    {
        var height = strip.Sprite!.Size.Y;
        ref var texture = ref strip.Values.MainTexSt;
        (texture.Y, texture.W) = UseTexSliceY ? ((TexSliceBottom - TexSliceTop) / height, 1 - TexSliceBottom / height) : (1, 0);
    }

    internal void drift(float dt) => drifted += Drift * dt;

    internal void snap() => strip.settle();
}
