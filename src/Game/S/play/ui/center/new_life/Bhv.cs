using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.new_life;

/// <summary>
/// The moment between two lives: the curtain closes, souls rise into their counter, a sign counts the lives, and the
/// curtain opens on the new one. The rules don't wait for it; the new life has begun behind the curtain.
/// </summary>
public sealed class Bhv : UiBhv
{
    // Seconds from the beginning, as they can be heard in the sound of a new life.
    const float closed = 0.2f, opens = 1.5f, open = 2.1f, signGoes = 2.2f, end = 2.6f;

    /// <summary>Seconds that belong to the new life alone, before anything explains it.</summary>
    const float calm = 2;

    /// <summary>How far each half of the curtain is pulled aside while the sign still hangs, beside the archer, and until it is out of sight.</summary>
    const float apart = 395, away = 440;

    const float signWay = 210;

    readonly Image left, right;
    readonly Node depth, sign;
    readonly SoulFlight souls = new(new(80, -170), new(110, 60));
    readonly LongValue life;
    float time;

    internal Bhv()
    {
        Label number;
        new Node("NewLife")
        {
            Children =
            [
                // The old stage is gone before the halves meet.
                depth = Style.fill(Color.hex("7A1F18"), new(0, 14, 800, 440)),
                left = new() { Path = "title/curtain", Box = new(-44, 14, 460, 440) },
                right = new() { Path = "title/curtain", Box = new(384, 14, 460, 440), FlipX = true },
                souls,
                sign = new()
                {
                    Children =
                    [
                        Style.tag(new(300, 84, 200, 112),
                            Style.text(("ui.reincar", 601, "A new life"), 100, 22, 14, Ink.Muted, TextAlign.Center, 180),
                            number = Style.title("", 100, 66, 60, Color.hex("FFD979"), TextAlign.Center, 190),
                            Hanging.thread(30, 84), Hanging.thread(170, 84)),
                    ],
                },
            ],
        }.add(this);
        life = number.number();
    }

    /// <param name="number">Of the life that begins.</param>
    public void play(long number)
    {
        life.set(number);
        time = 0;
        show();
        draw();
    }

    protected override void onFrame(float dt)
    {
        time += dt;
        draw();
        if (time >= end + calm) hide();
    }

    void draw()
    {
        var pulled = away * (1 - Ease.Out.at(part(0, closed))) + apart * Ease.InOut.at(part(opens, open)) + (away - apart) * Ease.In.at(part(open, end));
        depth.Active = time < opens;
        left.Pose = Pose.Rest with { Shift = new(-pulled, 0) };
        right.Pose = Pose.Rest with { Shift = new(pulled, 0) };
        sign.Pose = Pose.Rest with { Shift = new(0, signWay * (1 - Ease.OutBack.at(part(0.05f, closed)) + Ease.In.at(part(signGoes, end)))) };
        souls.draw(time - closed);
    }

    /// <summary>How much of the time between two moments has passed, 0 to 1.</summary>
    float part(float begin, float finish) => Math.Clamp((time - begin) / (finish - begin), 0, 1);
}
