using Assets.S.play.ui.common.order;

namespace Assets.S.play.ui.popup.arrow_win.firing_order_page.view.dragging;

/// <summary>The arrow that the player drags to another place.</summary>
public sealed class Bhv() : DraggedTile<element.Bhv>(new());
