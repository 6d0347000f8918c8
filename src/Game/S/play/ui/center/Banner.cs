namespace Assets.S.play.ui.center;

/// <summary>The looks of banners that come, stay and go.</summary>
static class Banner
{
    const float ribbonScale = 1.5f;

    static readonly Clip show = new Clip("show", 0.36f)
        .scale([(0, 0.4f), (0.2f, 1.08f, Ease.Out), (0.36f, 1, Ease.InOut)])
        .angle([(0, -4), (0.2f, 1.5f, Ease.Out), (0.36f, 0, Ease.InOut)])
        .alpha([(0, 0), (0.1f, 1)]);

    static readonly Clip hide = new Clip("hide", 0.22f, Ease.In).y(0, 14).alpha(1, 0);

    public static Node con(params Node[] children) => new("Con") { Children = children, Components = [new Animator(show, hide)] };

    /// <summary>A ribbon in the middle of the canvas, large enough to be read in passing.</summary>
    public static Widget ribbon(Caption caption, float y) => new()
    {
        Box = new(320, y, 160, 32), LocalScale = new(ribbonScale),
        Children = [Style.ribbon(caption, 80, 0, isLarge: true)],
    };
}
