namespace Assets.Resources.shader.gui_model;

/// <summary>Adds a colour to the picture widget that carries it.</summary>
public sealed class bhv : Component, IEnable, ILateFrame
{
    Image? image;

    /// <summary>The alpha says how much of it.</summary>
    public Color AddColor { get; set; } = Color.Clear;

    public void enable()
    {
        image = get<Image>();
        apply();
    }

    public void lateFrame(float dt) => apply();

    void apply()
    {
        if (image != null) image.Values.AddColor = AddColor;
    }
}
