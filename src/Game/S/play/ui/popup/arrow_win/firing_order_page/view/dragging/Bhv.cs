namespace Assets.S.play.ui.popup.arrow_win.firing_order_page.view.dragging;

/// <summary>The copy of a tile that follows the pointer, over all others.</summary>
public sealed class Bhv : UiBhv
{
    public required Node Con { get; init; }

    public required element.Bhv Element { get; init; }

    /// <summary>Keeps it in front of the window.</summary>
    public required PopupPanelBhv Layer { get; init; }

    internal static Bhv layout()
    {
        var tile = element.Bhv.layout();
        var con = new Panel { Children = [tile] };
        return new Node("Dragging") { Children = [con] }.add(new Bhv { Con = con, Element = tile, Layer = con.add(new PopupPanelBhv { Depth = 1 }) });
    }
}
