namespace Assets.game.core;

/// <summary>A screen whose resolution the game chooses. There is none on the desktop.</summary>
public abstract class PhoneDisplay
{
    static readonly WorldValue<PhoneDisplay?> display = new();

    public static PhoneDisplay? current
    {
        get => display.Value;
        set => display.Value = value;
    }

    public abstract int width { get; }

    public abstract int height { get; }

    /// <summary>Takes effect some frames later.</summary>
    public abstract void setResolution(int width, int height);

    /// <summary>Pixels to draw with: 480 high on screens up to 5:3, 800 wide on wider ones.</summary>
    public static (int Width, int Height) designSize(int width, int height) =>
        (float)width / height <= 1.6666666f ? (width * 480 / height, 480) : (800, height * 800 / width);
}
