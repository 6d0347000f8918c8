using Assets.game.arrow;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.arrow_win.enchant_page;

/// <summary>The enchantments of the chosen arrow. The one that is being made comes into view by itself.</summary>
public sealed class Bhv : ElementList<element.Bhv>
{
    internal Bhv() : base(Style.list(new(344, 191, 418, 260), start: new(209, 43))) => new Node("EnchantPage")
    {
        Children = [Style.hollow(new(344, 190, 418, 262)), View, Style.scrollbar(View, new(766, 190, 10, 262))],
    }.add(this);

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    protected override Vector2 pitch => new(0, -85);

    public void scrollToElement(ArrowEnchant enchant) => scrollToElement(find(element => element.EnchantObj == enchant));

    public void scrollToEnchantingElement() => scrollToElement(find(static element => element.EnchantObj.isEnchanting));

    /// <summary>Shows the enchantments of another arrow.</summary>
    public void rebuildElements()
    {
        destroyElements();
        buildElements();
        showFirst();
    }

    protected override void onShown()
    {
        buildElements();
        showFirst();
        // What was asked for while the page was hidden counts more.
        base.onShown();
    }

    protected override IEnumerable<element.Bhv> createElements() =>
        ArrowWin.SelectedArrowObj is { } arrow ? arrow.enchants.enchants.Select(enchant => new element.Bhv(enchant)) : [];

    void showFirst()
    {
        resetScrollPos();
        if (isShown) scrollToEnchantingElement();
    }
}
