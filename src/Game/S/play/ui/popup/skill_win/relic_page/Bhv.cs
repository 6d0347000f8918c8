using Assets.game.hero;

namespace Assets.S.play.ui.popup.skill_win.relic_page;

/// <summary>The relics, found and unfound.</summary>
public sealed class Bhv() : SkillList<element.Bhv>("RelicPage", 24)
{
    public void scrollToElement(RelicSection relic) => scrollToElement(find(element => element.RelicObj == relic));

    protected override IEnumerable<element.Bhv> createElements() => SkillWin.user.hero.relics.relics.Select(relic => new element.Bhv(relic));
}
