namespace Assets.Lib.ui;

public enum Direction { left_right = 1, right_left = 2, bottom_top = 3, top_bottom = 4 }

/// <summary>Shows a ratio by scaling and moving its own object, so that any sprite becomes a bar.</summary>
public sealed class SimpleScaleProgressBar : Component, IAwake
{
    float fill;

    /// <summary>Length of the full bar, in units of the parent. Shown from the next <see cref="updateUI"/> on.</summary>
    public float Size { get; set; } = 1;

    /// <summary>The side that stays, and where the bar grows.</summary>
    public Direction Direction { get; init; } = Direction.left_right;

    /// <summary>0 to 1.</summary>
    public float Fill
    {
        get => fill;
        set
        {
            if (fill == value) return;
            fill = Math.Clamp(value, 0, 1);
            updateUI();
        }
    }

    public void awake() => updateUI();

    public void updateUI()
    {
        var shift = 0.5f * Size * (1 - fill);
        switch (Direction)
        {
            case Direction.left_right: scaleX(-shift); break;
            case Direction.right_left: scaleX(shift); break;
            case Direction.bottom_top: scaleY(-shift); break;
            case Direction.top_bottom: scaleY(shift); break;
        }
    }

    void scaleX(float x)
    {
        Node.LocalScale = Node.LocalScale with { X = Size * fill };
        Node.X = x;
    }

    void scaleY(float y)
    {
        Node.LocalScale = Node.LocalScale with { Y = Size * fill };
        Node.Y = y;
    }
}
