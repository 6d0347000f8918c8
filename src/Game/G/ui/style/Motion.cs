namespace Assets.G.ui.style;

/// <summary>How paper moves. Every window, notice and badge uses these clips.</summary>
public static class Motion
{
    /// <summary>A window snaps into place.</summary>
    public static readonly Clip show = new Clip("show", 0.18f, Ease.OutBack).scale(0.94f, 1).y(-12, 0).during(0, 0.12f, Ease.Linear).alpha(0, 1);

    /// <summary>Seconds in which a closed window and the dark behind it are gone.</summary>
    public const float CloseTime = 0.11f;

    /// <summary>What lies behind a window gets dark.</summary>
    public static readonly Clip fadeIn = new Clip("show", 0.15f).alpha(0, 1);

    /// <summary>A price says no.</summary>
    public static readonly Clip shake = new Clip("shake", 0.32f).x([(0, 0), (0.04f, -6), (0.1f, 5), (0.16f, -4), (0.22f, 3), (0.28f, -1), (0.32f, 0)]);

    /// <summary>What a window shows has risen: its title swells and a light passes over it. The header holds "Title" and "Flash".</summary>
    public static Clip levelUp(string header) => new Clip("levelUp", 0.35f)
        .at(header + "/Title").scale([(0, 1), (0.08f, 1.12f, Ease.Out), (0.22f, 1, Ease.InOut)])
        .at(header + "/Flash").color(Color.hex("FFE9A8D0"), Color.hex("FFE9A800"));

    /// <summary>A whole window answers what the player has done in it.</summary>
    public static Clip nudge(string name) => new Clip(name, 0.16f).scale([(0, 1), (0.05f, 1.008f, Ease.Out), (0.16f, 1, Ease.InOut)]);

    /// <summary>A badge or a number that has just changed.</summary>
    public static Clip pop(string name, float from = 0) => new Clip(name, 0.22f).scale([(0, from), (0.13f, 1.2f, Ease.Out), (0.22f, 1, Ease.InOut)]);
}
