namespace Assets.Framework.gui.popup.window;

/// <summary>A window of the popup stack. It sits on its own panel.</summary>
public abstract class Bhv : UiBhv
{
    /// <summary>Depth of the window's panel; the panels inside follow it.</summary>
    public int Depth
    {
        get => panel.Depth;
        set
        {
            if (panel.Depth == value) return;
            panel.Depth = value;
            var panels = new List<window.panel.Bhv>();
            Node.findAll(panels, includeInactive: true);
            foreach (var inner in panels) inner.updateDepth();
        }
    }

    Panel panel => (Panel)Node;
}
