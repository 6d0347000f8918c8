namespace Assets.G.ui.style;

public static partial class Style
{
    /// <summary>A tap on the dark beside a dialog is one on its seal. Dialogs that want an answer have none.</summary>
    public static void sealedBy(this Panel blackout, Func<Node?> seal) => blackout.find<HitShape>(includeInactive: true)!.Node.add(new WayOut(seal));

    sealed class WayOut(Func<Node?> seal) : Component, ITap, IEnable, IFrame
    {
        /// <summary>Seconds in which a tap was still meant for what the dialog covers.</summary>
        const float safeTime = 0.4f;

        float shown;

        public void enable() => shown = 0;

        public void frame(float dt) => shown += dt;

        public void tap()
        {
            if (shown >= safeTime && seal() is { ActiveInHierarchy: true } close) World.Current.Touch.tap(close);
        }
    }
}
