namespace Assets.G.ui.style;

/// <summary>A widget that moves by itself while it is seen.</summary>
public abstract class LivingWidget : Widget
{
    protected LivingWidget() => add(new Life(this));

    /// <summary>It begins to be seen.</summary>
    protected virtual void appear() { }

    /// <summary>Each frame.</summary>
    protected abstract void advance(float dt);

    /// <summary>It isn't seen any more.</summary>
    protected virtual void vanish() { }

    sealed class Life(LivingWidget widget) : Component, IEnable, IDisable, IFrame
    {
        public override Phase Phase => Phase.Widget;

        public void enable() => widget.appear();

        public void disable() => widget.vanish();

        public void frame(float dt) => widget.advance(dt);
    }
}
