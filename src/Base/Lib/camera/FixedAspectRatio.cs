namespace Assets.Lib.camera;

/// <summary>
/// Keeps the picture of the camera that carries it at a fixed ratio of width to height, with bars above and below or
/// at the sides. A target of 0 leaves the camera as it is.
/// </summary>
public sealed class FixedAspectRatio : Component, IBegin, IFrame
{
    (int Width, int Height) applied, screen;

    public int FixWidth { get; set; }

    public int FixHeight { get; set; }

    /// <summary>Size of what the viewport is a part of: the canvas, which the window already fits.</summary>
    public Func<(int Width, int Height)> ScreenSize { get; init; } = () => ((int)Camera.CanvasSize.X, (int)Camera.CanvasSize.Y);

    public void begin() => apply();

    public void frame(float dt)
    {
        if (screen != ScreenSize() || applied != (FixWidth, FixHeight)) apply();
    }

    void apply()
    {
        applied = (FixWidth, FixHeight);
        if (FixWidth == 0 || FixHeight == 0 || get<Camera>() is not { } camera) return;
        screen = ScreenSize();
        var wider = (float)screen.Width / screen.Height / ((float)FixWidth / FixHeight);
        camera.Viewport = wider < 1
            ? new(0, (1 - wider) * 0.5f, 1, wider)
            : new((1 - 1 / wider) * 0.5f, 0, 1 / wider, 1);
    }
}
