using Assets.S.play.stage.actor.projectile.arrow.bhv;

namespace Assets.S.play.stage.actor;

/// <summary>Effects and spells have pure colours, which would paint flat what is made of paper. This is how they look on it.</summary>
static class PaperTints
{
    /// <summary>By the priority of their colours, what effects multiply the picture with and what they add to it.</summary>
    static readonly (int Priority, Color Multiplied, Color Added)[] bodies =
    [
        (ChillEffect.Priority, new(0.72f, 0.82f, 1), new(0, 0.04f, 0.14f, 0)),
        (PoisonEffect.Priority, new(0.8f, 1, 0.55f), new(0.04f, 0.1f, 0, 0)),
    ];

    static readonly (Color Pure, Color Paper)[] effects =
    [
        (new(1, 0, 0), Color.hex("D8452F")),
        (new(0, 1, 0), Color.hex("6F9149")),
        (new(0, 1, 1), Color.hex("2F9C94")),
        (new(0, 0.5f, 1), Color.hex("545A96")),
        (new(1, 1, 0), Color.hex("F0A830")),
        (new(1, 0.92f, 0.016f), Color.hex("F0A830")),
        (new(0.5f, 0, 1), Color.hex("B98AF0")),
    ];

    /// <summary>None while no effect colours the body.</summary>
    public static (Color Multiplied, Color Added)? body(ColorEffectStack colors)
    {
        foreach (var (priority, multiplied, added) in bodies)
            if (colors.getLayer(priority) != null) return (multiplied, added);
        return null;
    }

    public static Color effect(Color color)
    {
        foreach (var (pure, paper) in effects)
            if (pure == color) return paper;
        return color;
    }
}
