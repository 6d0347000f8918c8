using System.Numerics;

namespace Engine;

/// <summary>Moves a scroll view: by hand with a swing afterwards, by the wheel, by a spring; and back into its limits.</summary>
sealed class ScrollMotion(ScrollView view) : Component, IFrame, IDisable, IDrag, IWheel
{
    /// <summary>Units a second that one step of the wheel gives.</summary>
    const float WheelPush = 430;

    /// <summary>The part of its speed that a swing loses, a second.</summary>
    const float Friction = 9;

    /// <summary>How fast a spring pulls, back into the limits or to where it was sent.</summary>
    const float ReturnStrength = 13, GlideStrength = 8;

    float speed;
    float moved;
    float? target;
    bool isHeld;

    public override Phase Phase => Phase.Widget;

    public void frame(float dt)
    {
        if (dt <= 0) return;
        if (isHeld)
        {
            speed = float.Lerp(speed, moved / dt, 0.6f);
            moved = 0;
            return;
        }
        if (target is { } goal)
        {
            if (Math.Abs(goal - view.Scroll) < 0.1f) (view.Scroll, target) = (goal, null);
            else approach(goal, GlideStrength, dt);
            return;
        }
        if (speed == 0 && view.Scroll == 0) return;
        view.Scroll += speed * dt;
        speed = Math.Abs(speed) < 4 ? 0 : speed * MathF.Exp(-Friction * dt);
        var inside = Math.Clamp(view.Scroll, 0, view.MaxScroll);
        if (inside == view.Scroll) return;
        speed = 0;
        if (Math.Abs(inside - view.Scroll) < 0.1f) view.Scroll = inside;
        else approach(inside, ReturnStrength, dt);
    }

    public void disable() => stop();

    public void dragStart()
    {
        stop();
        isHeld = true;
    }

    public void drag(Vector2 delta)
    {
        var most = view.MaxScroll;
        if (most <= 0) return;
        var way = view.Horizontal ? -delta.X : delta.Y;
        if (view.Scroll < 0 || view.Scroll > most) way /= 2;
        view.Scroll += way;
        moved += way;
    }

    public void dragEnd() => isHeld = false;

    public void wheel(float steps)
    {
        target = null;
        if (view.MaxScroll > 0) speed -= steps * WheelPush;
    }

    internal void springTo(float scroll) => (target, speed) = (scroll, 0);

    internal void stop() => (target, speed, moved, isHeld) = (null, 0, 0, false);

    void approach(float to, float with, float dt) => view.Scroll += (to - view.Scroll) * (1 - MathF.Exp(-with * dt));
}
