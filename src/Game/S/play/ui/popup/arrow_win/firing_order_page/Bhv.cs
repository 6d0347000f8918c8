using Assets.game.arrow;
using Assets.S.play.ui.common.order;

namespace Assets.S.play.ui.popup.arrow_win.firing_order_page;

/// <summary>The arrows in the order in which the hero fires them.</summary>
public sealed class Bhv : OrderGrid<ArrowSection, element.Bhv>
{
    readonly FiringQueue queue;

    internal Bhv() : this(new() { Box = new(60, 182, 0, 0) }) { }

    Bhv(FiringQueue queue) : base("FiringOrderPage", new view.dragging.Bhv(), new(12, 8), 404, 0.9f,
        scroller(new(636, 288, 57, 32), isUp: true), scroller(new(699, 288, 57, 32), isUp: false),
        Style.button(Card.teal, ("ui.arrow", 1352, "Reset"), new(636, 328, 120, 36)),
        Style.view("dusk", new(636, 12, 120, 208), 0.9f, left: 360, lower: 401, light: new(60, 20), queue),
        Style.paragraph(("ui.arrow", 1351, "Drag the arrows into the order in which they fly."), new(638, 228, 120, 0), 11, Ink.Soft, step: 16)) => this.queue = queue;

    protected override Caption resetQuestion => ("ui.arrow", 10001, "Put all arrows back in the first order?");

    protected override Animator motion => Node.findAbove<ArrowWin>()!.conAni;

    protected override int placeCount => ArrowWin.arrows.arrows.Count;

    protected override IEnumerable<ArrowSection> items => ArrowWin.arrows.arrows;

    public element.Bhv? findElementByArrowObj(ArrowSection arrow) => find(arrow);

    protected override void onCreate()
    {
        base.onCreate();
        ArrowWin.arrows.firingOrderChanged += onFiringOrderChanged;
    }

    protected override void onRelease() => ArrowWin.arrows.firingOrderChanged -= onFiringOrderChanged;

    protected override void move(ArrowSection arrow, int order) =>
        arrow.setFiringOrder(order, order > arrow.firingOrder ? FiringOrderMode.insertAfter : FiringOrderMode.insertBefore);

    protected override void putBack() => ArrowWin.arrows.renumberFiringOrder();

    void onFiringOrderChanged(ArrowSection arrow, FiringOrderMode mode)
    {
        queue.startOver();
        if (mode != FiringOrderMode.assign) onOrderChanged();
    }
}
