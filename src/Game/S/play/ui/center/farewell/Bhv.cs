using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.farewell;

/// <summary>The people of the town have moved on, and their souls come to the player.</summary>
public sealed class Bhv : UiBhv
{
    // From the button of the town.
    readonly SoulFlight souls = new(new(6, -190), new(60, 60));
    float time;

    internal Bhv() => new Node("Farewell") { Children = [souls] }.add(this);

    public void play()
    {
        time = 0;
        souls.draw(0);
        show();
    }

    protected override void onFrame(float dt)
    {
        time += dt;
        souls.draw(time);
        if (time >= SoulFlight.Duration) hide();
    }
}
