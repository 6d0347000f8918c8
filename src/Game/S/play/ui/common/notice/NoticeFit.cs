namespace Assets.S.play.ui.common.notice;

/// <summary>Keeps a notice as wide as its words need, with the cross and the button at its right end.</summary>
sealed class NoticeFit(Label[] words, float behind, Widget[] atEnd) : Component, IEnable, ILateFrame
{
    /// <summary>The card's stitches repeat, so it grows by whole stitches.</summary>
    const float stitch = 8, least = 240;

    float reach;

    public override Phase Phase => Phase.Widget;

    void IEnable.enable() => fit();

    void ILateFrame.lateFrame(float dt) => fit();

    void fit()
    {
        var end = 0f;
        foreach (var label in words)
            if (label.Text != "") end = Math.Max(end, label.Box.X + label.PrintedWidth);
        if (end == reach) return;
        reach = end;
        var face = (Widget)Node;
        var width = Math.Max(least, stitch * MathF.Ceiling((end + behind) / stitch));
        var grown = width - face.Width;
        face.Width = width;
        foreach (var widget in atEnd) widget.Box = widget.Box with { X = widget.Box.X + grown };
    }
}
