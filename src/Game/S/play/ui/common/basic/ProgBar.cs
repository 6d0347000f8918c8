namespace Assets.S.play.ui.common.basic;

/// <summary>Fills the picture on its object with a part of the player's data.</summary>
public abstract class ProgBar : Component, IEnable, IFrame
{
    public override Phase Phase => Phase.Widget;

    public Image Spr => (Image)Node;

    public float Fill
    {
        get => Spr.Fill;
        set => Spr.Fill = value;
    }

    /// <summary>0 to 1.</summary>
    protected abstract float fillValue { get; }

    public void updateValue() => Fill = fillValue;

    void IEnable.enable() => updateValue();

    void IFrame.frame(float dt) => updateValue();
}
