using Assets.game.advice;
using Assets.game.hero;

namespace Assets.S.play.ui.popup.skill_win.relic_page;

/// <summary>The relics, found and unfound.</summary>
public sealed class Bhv() : SkillList<element.Bhv>("RelicPage", 24)
{
    public void scrollToElement(RelicSection relic) => scrollToElement(find(element => element.RelicObj == relic));

    /// <summary>The relic that gives most for the gems at hand; it may lie far down among closed ones.</summary>
    protected override element.Bhv? sought
    {
        get
        {
            var best = Purchases.best(Node.findAbove<SkillWin>()!.purchases.forGems(SkillWin.user.wallet.getGems().toDouble())).Id;
            return find(element => element.RelicObj.id == best);
        }
    }

    protected override IEnumerable<element.Bhv> createElements() => SkillWin.user.hero.relics.relics.Select(relic => new element.Bhv(relic));
}
