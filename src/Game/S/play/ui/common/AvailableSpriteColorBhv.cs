namespace Assets.S.play.ui.common;

/// <summary>Greys a picture out while what it stands for can't be had.</summary>
public class AvailableSpriteColorBhv : Component, IAwake, IEnable, IFrame
{
    Func<bool>? check;
    Color availableColor;

    public Color NotAvailableColor { get; init; } = new(0.3137f, 0.3137f, 0.3137f);

    public AvailableSpriteColorBhv checkAvailable(Func<bool> isAvailable)
    {
        check = isAvailable;
        return this;
    }

    public void updateAvailable() => ((Widget)Node).Color = check?.Invoke() == true ? availableColor : NotAvailableColor;

    void IAwake.awake()
    {
        availableColor = ((Widget)Node).Color;
        installDefaultCheck();
    }

    void IEnable.enable() => updateAvailable();

    void IFrame.frame(float dt) => updateAvailable();

    protected virtual void installDefaultCheck() { }
}
