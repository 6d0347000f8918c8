using Assets.game.hero;

namespace Assets.S.play.ui.popup.skill_win.relic_page;

/// <summary>The relics, found and unfound.</summary>
public sealed class Bhv() : SkillList<element.Bhv>("RelicPage", 24)
{
    public void scrollToElement(RelicSection relic) => scrollToElement(find(element => element.RelicObj == relic));

    /// <summary>What the badge calls for may lie far down among relics that are still closed.</summary>
    protected override element.Bhv? sought => find(static element => element.RelicObj.canBuy);

    protected override IEnumerable<element.Bhv> createElements() => SkillWin.user.hero.relics.relics.Select(relic => new element.Bhv(relic));
}
