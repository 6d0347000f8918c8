namespace Assets.Lib.gui.button;

public enum ScaleType { CUSTOM, NORMAL, SMALL, TINY }

/// <summary>Gives buttons one of three ways to shrink under a press; larger ones shrink less.</summary>
public sealed class FormalScale : ButtonScale
{
    public ScaleType Type { get; init; } = ScaleType.NORMAL;

    public override void awake()
    {
        base.awake();
        if (Type == ScaleType.CUSTOM) return;
        Hover = Vector2.One;
        Pressed = new(Type switch { ScaleType.NORMAL => 0.85f, ScaleType.SMALL => 0.9f, _ => 0.95f });
        Duration = 0.05f;
    }
}
