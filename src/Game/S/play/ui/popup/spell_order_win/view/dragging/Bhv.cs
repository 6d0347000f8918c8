using Assets.S.play.ui.common.order;

namespace Assets.S.play.ui.popup.spell_order_win.view.dragging;

/// <summary>The spell that the player drags to another place.</summary>
public sealed class Bhv() : DraggedTile<element.Bhv>(new());
