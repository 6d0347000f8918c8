namespace Assets.S.play.ui.common.order;

/// <summary>Hangs at the pointer in place of the tile that is dragged.</summary>
public abstract class DraggedTile<TTile> : UiBhv where TTile : UiBhv
{
    readonly PopupPanelBhv layer;

    protected DraggedTile(TTile element)
    {
        Con = new Panel { Children = [Element = element] };
        layer = Con.add(new PopupPanelBhv { Depth = 1 });
        Con.add(this);
    }

    /// <summary>Follows the pointer.</summary>
    public Node Con { get; }

    public TTile Element { get; }

    protected override void onShown() => layer.updateDepth();
}
