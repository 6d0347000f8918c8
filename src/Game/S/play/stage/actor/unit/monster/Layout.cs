namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>The body that monsters without a model of their own share.</summary>
static class Layout
{
    /// <summary>A hit throws it back and squeezes it for a moment; then it swings forward a little. Monsters face left.</summary>
    static readonly Clip damaged = new Clip("damaged", 0.26f)
        .x([(0, 6), (0.03f, 13), (0.06f, 12), (0.15f, -3, Ease.InOut), (0.26f, 0, Ease.InOut)])
        .angle([(0, -2), (0.03f, -4), (0.06f, -4), (0.15f, 1.5f, Ease.InOut), (0.26f, 0, Ease.InOut)])
        .scaleX([(0, 0.95f), (0.03f, 0.9f), (0.06f, 0.91f), (0.15f, 1.05f, Ease.InOut), (0.26f, 1, Ease.InOut)])
        .scaleY([(0, 1.03f), (0.03f, 1.07f), (0.06f, 1.06f), (0.15f, 0.97f, Ease.InOut), (0.26f, 1, Ease.InOut)]);

    /// <summary>A blow that takes a good part of its life knocks it off its feet.</summary>
    static readonly Clip struck = new Clip("struck", 0.42f)
        .x([(0, 10), (0.04f, 26), (0.12f, 27), (0.26f, -4, Ease.InOut), (0.42f, 0, Ease.InOut)])
        .y([(0, 0), (0.08f, 9, Ease.Out), (0.17f, 0, Ease.In)])
        .angle([(0, -4), (0.04f, -11), (0.12f, -12), (0.26f, 4, Ease.InOut), (0.42f, 0, Ease.InOut)])
        .scaleX([(0, 0.9f), (0.04f, 0.82f), (0.1f, 0.88f), (0.22f, 1.08f, Ease.InOut), (0.42f, 1, Ease.InOut)])
        .scaleY([(0, 1.05f), (0.04f, 1.12f), (0.1f, 1.08f), (0.22f, 0.94f, Ease.InOut), (0.42f, 1, Ease.InOut)]);

    static readonly Clip[] reels = [damaged, struck, .. UnitLayouts.Cheers];

    // A normal monster slides onto the stage in 0.2 s. These make a leap of it.

    static readonly Clip lands = new Clip("lands", 0.55f).at("model")
        .x([(0.2f, 0), (0.27f, -9, Ease.Out), (0.45f, 0, Ease.InOut)])
        .y([(0, 0), (0.1f, 24, Ease.Out), (0.2f, 0, Ease.In)])
        .angle([(0, -13), (0.2f, -6), (0.28f, 6, Ease.Out), (0.42f, -2, Ease.InOut), (0.55f, 0, Ease.InOut)])
        .scaleX([(0, 0.93f), (0.2f, 0.94f), (0.25f, 1.13f, Ease.Out), (0.38f, 0.97f, Ease.InOut), (0.52f, 1, Ease.InOut)])
        .scaleY([(0, 1.08f), (0.2f, 1.07f), (0.25f, 0.83f, Ease.Out), (0.38f, 1.05f, Ease.InOut), (0.52f, 1, Ease.InOut)]);

    /// <summary>Small ones need a second, lower leap.</summary>
    static readonly Clip bounces = new Clip("bounces", 0.62f).at("model")
        .x([(0, 14), (0.2f, 14), (0.4f, 0)])
        .y([(0, 0), (0.1f, 20, Ease.Out), (0.2f, 0, Ease.In), (0.3f, 19, Ease.Out), (0.4f, 0, Ease.In)])
        .angle([(0, -14), (0.2f, 4), (0.3f, -8, Ease.InOut), (0.42f, 5, Ease.InOut), (0.6f, 0, Ease.InOut)])
        .scaleX([(0, 0.95f), (0.2f, 1.1f), (0.28f, 0.95f, Ease.InOut), (0.4f, 0.97f), (0.45f, 1.1f, Ease.Out), (0.6f, 1, Ease.InOut)])
        .scaleY([(0, 1.06f), (0.2f, 0.88f), (0.28f, 1.07f, Ease.InOut), (0.4f, 1.04f), (0.45f, 0.88f, Ease.Out), (0.6f, 1, Ease.InOut)]);

    /// <summary>Who hangs on threads swings until they are still.</summary>
    static readonly Clip swings = new Clip("swings", 1.2f).at("model")
        .x([(0, 0), (0.2f, -4), (0.38f, -22, Ease.Out), (0.68f, 9, Ease.InOut), (0.95f, -3, Ease.InOut), (1.2f, 0, Ease.InOut)])
        .y([(0, 22), (0.3f, -7, Ease.InOut), (0.55f, 4, Ease.InOut), (0.8f, 0, Ease.InOut)])
        .angle([(0, -16), (0.2f, -9), (0.38f, 10, Ease.InOut), (0.68f, -6, Ease.InOut), (0.95f, 2, Ease.InOut), (1.2f, 0, Ease.InOut)]);

    /// <summary>A boss comes down from above, then rises to his full height.</summary>
    static readonly Clip thuds = new Clip("thuds", 1.25f).at("model")
        .x([(0.2f, 0), (0.28f, -7, Ease.Out), (0.5f, 6, Ease.InOut), (0.82f, 6), (0.95f, -7, Ease.In), (1.2f, 0, Ease.InOut)])
        .y([(0, 90), (0.08f, 84), (0.2f, 0, Ease.In)])
        .angle([(0, -8), (0.2f, -3), (0.3f, 5, Ease.Out), (0.55f, -6, Ease.InOut), (0.82f, -7), (0.95f, 5, Ease.In), (1.2f, 0, Ease.InOut)])
        .scaleX([(0, 0.92f), (0.2f, 0.92f), (0.26f, 1.2f, Ease.Out), (0.55f, 0.95f, Ease.InOut), (0.82f, 0.94f), (0.95f, 1.07f, Ease.In), (1.2f, 1, Ease.InOut)])
        .scaleY([(0, 1.1f), (0.2f, 1.1f), (0.26f, 0.74f, Ease.Out), (0.55f, 1.1f, Ease.InOut), (0.82f, 1.12f), (0.95f, 0.93f, Ease.In), (1.2f, 1, Ease.InOut)]);

    /// <summary>One on threads is let down from the flies and swings far out over the stage.</summary>
    static readonly Clip swoops = new Clip("swoops", 2.1f).at("model")
        .x([(0, 30), (0.22f, 0), (0.5f, -46, Ease.Out), (1, 20, Ease.InOut), (1.5f, -8, Ease.InOut), (2, 0, Ease.InOut)])
        .y([(0, 150), (0.3f, -14, Ease.InOut), (0.5f, 12, Ease.InOut), (0.75f, -8, Ease.InOut), (1, 8, Ease.InOut), (1.25f, -3, Ease.InOut), (1.6f, 0, Ease.InOut)])
        .angle([(0, -20), (0.22f, -14), (0.5f, 17, Ease.InOut), (1, -9, Ease.InOut), (1.5f, 4, Ease.InOut), (2, 0, Ease.InOut)])
        .scale([(0, 1), (0.35f, 1.08f, Ease.InOut), (0.7f, 1.08f), (1.4f, 1, Ease.InOut)]);

    /// <summary>Leans back while its ball grows, and trembles with it.</summary>
    static readonly Clip gathers = new Clip("gathers", 2).at("model")
        .x([(0, 0), (1, 3, Ease.InOut), .. Enumerable.Range(0, 14).Select(i => new CurveKey(1.2f + i * 0.06f, i % 2 == 0 ? 2 : 4 + i * 0.1f))])
        .angle([(0, 0), (1.2f, -6, Ease.InOut), (2, -11, Ease.In)])
        .scaleX([(0, 1), (2, 1.05f, Ease.In)])
        .scaleY([(0, 1), (2, 0.94f, Ease.In)]);

    static readonly Clip throws = new Clip("throws", 0.6f).at("model")
        .x([(0, 4), (0.07f, -16, Ease.Out), (0.2f, -14), (0.5f, 0, Ease.InOut)])
        .angle([(0, -11), (0.07f, 12, Ease.Out), (0.2f, 10), (0.45f, -2, Ease.InOut), (0.6f, 0, Ease.InOut)])
        .scaleX([(0, 1.05f), (0.07f, 1.1f, Ease.Out), (0.3f, 0.98f, Ease.InOut), (0.5f, 1, Ease.InOut)])
        .scaleY([(0, 0.94f), (0.07f, 0.95f), (0.3f, 1.04f, Ease.InOut), (0.5f, 1, Ease.InOut)]);

    public static Node normal() => UnitLayouts.body("monster", new normal.Bhv { Habits = UnitLayouts.LeftHabits }, reels, [lands, bounces, swings, thuds, swoops, gathers, throws]);

    public static Node defense() => UnitLayouts.body("walker", new defense.Bhv(), reels, [gathers, throws]);
}
