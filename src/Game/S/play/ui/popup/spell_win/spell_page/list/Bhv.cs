using Assets.game.hero;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.spell_win.spell_page.list;

/// <summary>All spells. A tap chooses the one that the page shows.</summary>
public sealed class Bhv : ElementList<element.Bhv>
{
    protected override Vector2 pitch => new(0, -85);

    internal Bhv() : base(Style.choices(out var sheet)) => sheet.add(this);

    /// <summary>The object of a spell's element, or none.</summary>
    public Node? findElementByID(int id) => find(element => element.SpellObj.id == id)?.Node;

    public void scrollToElement(Spell? spell)
    {
        if (spell != null) scrollToElement(find(element => element.SpellObj == spell));
    }

    public override void updateUI() => updateAllElementUIs();

    protected override IEnumerable<element.Bhv> createElements() => SpellWin.spells.spells.Select(spell => new element.Bhv(spell));
}
