namespace Assets.G.ui.style;

/// <summary>Hides the stage behind a large window, which leaves next to nothing of it: once it is dark, it needn't be drawn.</summary>
sealed class Night : Panel
{
    /// <summary>Behind all that windows show, whichever of them is opened over the other, and before the stage's interface.</summary>
    const int behindWindows = 1990;

    public Night()
    {
        var dark = Style.fill(Color.hex("1A1320"), new(0, 0, 800, 480));
        dark.Depth = -10;
        Children = [dark];
        add(new Animator(Motion.fadeIn));
    }

    protected override void draw(DrawList list, in Matrix3x2 place)
    {
        base.draw(list, place);
        list.State.Panel = Math.Min(list.State.Panel, behindWindows);
    }
}
