namespace Assets.S.play.stage.text.damaged;

/// <summary>Points that a hit takes.</summary>
public class Bhv : text.Bhv
{
    /// <summary>Of ordinary numbers and of critical ones.</summary>
    internal const float plainSize = 17, criticalSize = 30;

    /// <summary>Jumps out further, over the usual ones.</summary>
    static readonly Clip burst = new Clip("show", 1.1f)
        .during(0, 0.18f, Ease.OutBack).scale(0.3f, 1)
        .y([(0, 10), (0.18f, 48, Ease.Out), (1.1f, 108)])
        .during(0.8f, 1.1f).alpha(1, 0);

    protected Bhv(Color color, float size, Clip show) : base(color, size, show) { }

    internal static Node plain() => new Bhv(Color.hex("FFF6E3"), plainSize, rise);

    internal static Node critical() => new Bhv(saffron, criticalSize, burst);

    /// <summary>Taken from a companion.</summary>
    internal static Node lost() => new Bhv(Color.hex("E8503A"), 18, rise);
}
