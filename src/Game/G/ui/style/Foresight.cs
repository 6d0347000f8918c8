namespace Assets.G.ui.style;

/// <summary>Asks for its pictures when it is first seen, which is late for a place with many people.</summary>
public interface IForeseen
{
    /// <summary>Asks for them before.</summary>
    void foresee();
}

public static class Foresight
{
    /// <summary>Whoever points at the button may press it: what its window shows is on its way already.</summary>
    public static void foresees(this Button button, Component window) => button.Node.touches().Hovered += over =>
    {
        if (over) window.Node.foresee();
    };

    /// <summary>Of all that it holds.</summary>
    public static void foresee(this Node node)
    {
        var all = new List<IForeseen>();
        node.findAll(all, includeInactive: true);
        foreach (var part in all) part.foresee();
    }
}
