using System.Numerics;

namespace Engine;

/// <summary>The part of a window of any size that shows the whole canvas, in whole pixels from the window's top left.</summary>
public readonly record struct Letterbox(int X, int Y, int Width, int Height)
{
    public static Letterbox fit(int windowWidth, int windowHeight)
    {
        var canvas = Camera.CanvasSize;
        var scale = Math.Min(windowWidth / canvas.X, windowHeight / canvas.Y);
        var width = Math.Max(1, (int)MathF.Round(canvas.X * scale));
        var height = Math.Max(1, (int)MathF.Round(canvas.Y * scale));
        return new((windowWidth - width) / 2, (windowHeight - height) / 2, width, height);
    }

    /// <summary>A point of the window (y down) on the canvas (origin in its middle, y up), also outside of both.</summary>
    public Vector2 toCanvas(Vector2 window) =>
        new Vector2((window.X - X) / Width - 0.5f, 0.5f - (window.Y - Y) / Height) * Camera.CanvasSize;
}
