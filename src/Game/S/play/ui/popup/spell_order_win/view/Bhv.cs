using Assets.game.hero;
using Assets.S.play.ui.common.order;

namespace Assets.S.play.ui.popup.spell_order_win.view;

/// <summary>The quick slots of the battle, a page of them in each row.</summary>
public sealed class Bhv : OrderGrid<Spell, element.Bhv>
{
    internal Bhv() : this(Style.check(("ui.hero_spell", 22003, "Turn pages automatically"), 47, 331)) { }

    Bhv(CheckBox autoPage) : base("View", new dragging.Bhv(), new(48, 8), 204, 1,
        scroller(new(724, 8, 36, 40), isUp: true), scroller(new(724, 60, 36, 40), isUp: false),
        Style.button(Card.teal, ("ui.hero_spell", 22002, "Reset"), new(621, 322, 96, 38)),
        new FirstPage(new(50, 210, 667, 106)), autoPage,
        Style.text(("ui.hero_spell", 22004, "Drag the spells to their places beside the stage."), 607, 341, 11, Ink.Soft, TextAlign.Right, 330)) => AutoPageCB = autoPage;

    /// <summary>The quick slots bring the readiest spell forward by themselves.</summary>
    public CheckBox AutoPageCB { get; }

    protected override Caption resetQuestion => ("ui.hero_spell", 22001, "Put all spells back in the first order?");

    protected override Animator motion => Node.findAbove<SpellOrderWin>()!.conAni;

    protected override int placeCount => SpellWin.spells.slotCount;

    protected override IEnumerable<Spell> items => SpellWin.spells.spells;

    protected override void onCreate()
    {
        base.onCreate();
        AutoPageCB.Check = SpellWin.spells.isAutoPage;
        AutoPageCB.onCheck(SpellWin.spells.setAutoPage);
        SpellWin.spells.eventSlotChanged += onSlotChanged;
    }

    protected override void onRelease() => SpellWin.spells.eventSlotChanged -= onSlotChanged;

    protected override void move(Spell spell, int order) => spell.setQuickSlot(order, QuickSlotMode.swap);

    protected override void putBack() => SpellWin.spells.assignSlots();

    void onSlotChanged(Spell spell, QuickSlotMode mode)
    {
        if (mode != QuickSlotMode.place) onOrderChanged();
    }
}
