namespace Assets.G.ui.style;

/// <summary>
/// Keeps an object invisible until all of its pictures are there, then fades it in, so that nobody appears piece by piece.
/// Where the pictures are there already, it is seen at once.
/// </summary>
sealed class Unveiling : Component, IEnable, IFrame
{
    /// <summary>Seconds. Something else may be on its way for ever.</summary>
    const float fading = 0.15f, longest = 1.5f;

    const float undrawn = -1;

    float waited, shown = 1;

    public override Phase Phase => Phase.Widget;

    public void enable() => (waited, shown) = (undrawn, 0);

    public void frame(float dt)
    {
        if (shown >= 1) return;
        // Some pictures are asked for only when they are drawn.
        if (waited == undrawn) waited = 0;
        else if (shown == 0 && waited < longest && !World.Current.Resources.PicturesAreReady()) waited += dt;
        else shown = waited == 0 ? 1 : MathF.Min(1, shown + dt / fading);
        Node.Pose = Node.Pose with { Alpha = shown };
    }
}
