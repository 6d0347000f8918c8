using Assets.game.arrow;
using Assets.S.play.ui.common.order;

namespace Assets.S.play.ui.popup.arrow_win.firing_order_page;

/// <summary>The arrows in the order in which the hero fires them.</summary>
public sealed class Bhv : OrderGrid<ArrowSection, element.Bhv>
{
    Bhv() : base("FiringOrderPage", ("ui.arrow", 1352, "Reset"), new(), 360,
        Style.paragraph(("ui.arrow", 1351, "Drag the arrows into the order in which they fly."), new(699, 116, 64, 0), 10.5f, Ink.Soft, step: 15)) { }

    protected override Caption resetQuestion => ("ui.arrow", 10001, "Put all arrows back into their first order?");

    protected override Animator motion => Node.findAbove<ArrowWin>()!.conAni;

    protected override int placeCount => ArrowWin.arrows.arrows.Count;

    internal static Bhv layout() => new();

    public element.Bhv? findElementByArrowObj(ArrowSection arrow) => find(arrow);

    protected override void onCreate()
    {
        base.onCreate();
        ArrowWin.arrows.firingOrderChanged += onFiringOrderChanged;
    }

    protected override void onRelease() => ArrowWin.arrows.firingOrderChanged -= onFiringOrderChanged;

    protected override IEnumerable<element.Bhv> createTiles() => ArrowWin.arrows.arrows.Select(element.Bhv.of);

    protected override void move(ArrowSection arrow, int order) =>
        arrow.setFiringOrder(order, order > arrow.firingOrder ? FiringOrderMode.insertAfter : FiringOrderMode.insertBefore);

    protected override void putBack() => ArrowWin.arrows.renumberFiringOrder();

    void onFiringOrderChanged(ArrowSection arrow, FiringOrderMode mode)
    {
        if (mode != FiringOrderMode.assign) onOrderChanged();
    }
}
