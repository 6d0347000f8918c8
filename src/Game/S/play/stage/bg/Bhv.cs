namespace Assets.S.play.stage.bg;

/// <summary>One layer of the background: its picture scrolls inside it, the nearer the faster.</summary>
public sealed class Bhv : Component
{
    float drifted;

    /// <summary>Thousandths of the camera's way that the layer scrolls.</summary>
    public int Depth { get; init; } = 1000;

    /// <summary>Stage units a second that it drifts by itself, such as clouds.</summary>
    public float Drift { get; init; }

    public float Pos { set => strip.Offset = (value * Depth * 0.001f + drifted) / strip.Width; }

    Strip strip => (Strip)Node;

    internal void drift(float dt) => drifted += Drift * dt;

    internal void snap() => strip.settle();
}
