namespace Assets.G.ui.style;

/// <summary>
/// Keeps an object invisible until all of its pictures are there, then fades it in, so that nobody appears piece by piece.
/// Where the pictures are there already, it is seen at once.
/// </summary>
sealed class Unveiling : Component, IEnable, IFrame
{
    /// <summary>Seconds. Something else may be on its way for ever.</summary>
    const float fading = 0.15f, longest = 1.5f;

    float waited, shown = 1;
    int enabledIn;

    public override Phase Phase => Phase.Widget;

    public void enable() => (waited, shown, enabledIn) = (0, 0, World.Current.Time.Frame);

    public void frame(float dt)
    {
        if (shown >= 1) return;
        // Some pictures are asked for only when they are drawn, for the first time in this frame or in the last one.
        if (World.Current.Time.Frame != enabledIn)
        {
            if (shown == 0 && waited < longest && !World.Current.Resources.PicturesAreReady()) waited += dt;
            else shown = waited == 0 ? 1 : MathF.Min(1, shown + dt / fading);
        }
        Node.Pose = Node.Pose with { Alpha = shown };
    }
}
