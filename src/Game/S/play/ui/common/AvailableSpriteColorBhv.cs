namespace Assets.S.play.ui.common;

/// <summary>Greys a picture out while what it stands for can't be had.</summary>
public class AvailableSpriteColorBhv : Component, IAwake, IEnable, IFrame
{
    Func<bool>? check;
    Color? ownColor;

    public Color NotAvailableColor { get; init; } = new(0.3137f, 0.3137f, 0.3137f);

    public AvailableSpriteColorBhv checkAvailable(Func<bool> isAvailable)
    {
        check = isAvailable;
        return this;
    }

    public void updateAvailable()
    {
        var color = capture();
        ((Widget)Node).Color = check?.Invoke() == true ? color : NotAvailableColor;
    }

    void IAwake.awake() => capture();

    void IEnable.enable() => updateAvailable();

    void IFrame.frame(float dt) => updateAvailable();

    protected virtual void installDefaultCheck() { }

    /// <summary>The picture's colour in the layout. Windows may ask for a refresh before the picture was ever active.</summary>
    Color capture()
    {
        if (ownColor is { } known) return known;
        var color = ((Widget)Node).Color;
        ownColor = color;
        installDefaultCheck();
        return color;
    }
}
