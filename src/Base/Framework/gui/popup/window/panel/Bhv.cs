namespace Assets.Framework.gui.popup.window.panel;

/// <summary>A panel that keeps its distance to the window around it, whatever depth that gets.</summary>
public class Bhv : UiBhv
{
    /// <summary>Relative to the window's depth.</summary>
    public int Depth { get; init; }

    public void updateDepth() => ((Panel)Node).Depth = (findParent()?.Depth ?? 0) + Depth;

    /// <summary>The nearest window above, or none.</summary>
    public window.Bhv? findParent() => Node.Parent?.findAbove<window.Bhv>();
}
