namespace Assets.G.ui.style;

/// <summary>Keeps a ribbon as wide as its title, whatever the language.</summary>
sealed class RibbonFit(Label title, float x, float least, bool fromRight) : Component, IEnable, ILateFrame
{
    const float Margin = 60;

    float width;

    public Label Title => title;

    public override Phase Phase => Phase.Widget;

    public void enable() => fit();

    public void lateFrame(float dt) => fit();

    void fit()
    {
        var wanted = MathF.Round(Math.Max(least, title.PrintedWidth + Margin) / 2) * 2;
        if (wanted == width) return;
        width = wanted;
        var ribbon = (Widget)Node;
        ribbon.Box = ribbon.Box with { X = fromRight ? x - width : x - width / 2, Width = width };
        title.Box = title.Box with { X = width / 2 };
    }
}
