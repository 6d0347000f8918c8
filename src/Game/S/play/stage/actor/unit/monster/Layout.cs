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

    public static Node normal() => UnitLayouts.body("monster", new normal.Bhv(), damaged);

    public static Node defense() => UnitLayouts.body("walker", new defense.Bhv(), damaged);
}
