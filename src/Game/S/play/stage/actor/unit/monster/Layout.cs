namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>The body that monsters without a model of their own share.</summary>
static class Layout
{
    /// <summary>A hit knocks it back for a moment and squeezes it. Monsters face left.</summary>
    static readonly Clip damaged = new Clip("damaged", 0.22f)
        .x([(0, 0), (0.04f, 9), (0.12f, 5), (0.22f, 0)])
        .scaleX([(0, 1), (0.04f, 0.9f), (0.12f, 1.04f), (0.22f, 1)])
        .scaleY([(0, 1), (0.04f, 1.06f), (0.12f, 0.98f), (0.22f, 1)]);

    public static Node normal() => UnitLayouts.body("monster", new normal.Bhv(), damaged);

    public static Node defense() => UnitLayouts.body("walker", new defense.Bhv(), damaged);
}
