namespace Assets.S.play.stage.actor.unit.enemy_barrier;

static class Layout
{
    /// <summary>A hit shakes it.</summary>
    static readonly Clip damaged = new Clip("damaged", 0.2f)
        .x([(0, 0), (0.04f, 5), (0.1f, -3), (0.15f, 2), (0.2f, 0)])
        .scaleY([(0, 1), (0.05f, 0.95f), (0.2f, 1)]);

    public static Node build() => UnitLayouts.body("barrier", new Bhv(), [damaged]);
}
