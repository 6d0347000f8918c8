using Assets.game.hero;
using Assets.S.play.ui.common.order;

namespace Assets.S.play.ui.popup.spell_order_win.view;

/// <summary>The quick slots of the battle, a page of them in each row.</summary>
public sealed class Bhv : OrderGrid<Spell, element.Bhv>
{
    Bhv(CheckBox autoPage) : base("View", ("ui.hero_spell", 22002, "Reset"), new(), 280, autoPage,
        Style.text(("ui.hero_spell", 22004, "Drag the spells to their places beside the stage."), 26, 306, 13, Ink.Soft)) => AutoPageCB = autoPage;

    /// <summary>The quick slots bring the readiest spell forward by themselves.</summary>
    public CheckBox AutoPageCB { get; }

    protected override Caption resetQuestion => ("ui.hero_spell", 22001, "Put all spells back in the first order?");

    protected override Animator motion => Node.findAbove<SpellOrderWin>()!.conAni;

    protected override int placeCount => SpellWin.spells.slotCount;

    internal static Bhv layout() => new(Style.check(("ui.hero_spell", 22003, "Turn pages by itself"), 26, 330));

    protected override void onCreate()
    {
        base.onCreate();
        AutoPageCB.Check = SpellWin.spells.isAutoPage;
        AutoPageCB.onCheck(SpellWin.spells.setAutoPage);
        SpellWin.spells.eventSlotChanged += onSlotChanged;
    }

    protected override void onRelease() => SpellWin.spells.eventSlotChanged -= onSlotChanged;

    protected override IEnumerable<element.Bhv> createTiles() => SpellWin.spells.spells.Select(element.Bhv.of);

    protected override void move(Spell spell, int order) => spell.setQuickSlot(order, QuickSlotMode.swap);

    protected override void putBack() => SpellWin.spells.assignSlots();

    void onSlotChanged(Spell spell, QuickSlotMode mode)
    {
        if (mode != QuickSlotMode.place) onOrderChanged();
    }
}
