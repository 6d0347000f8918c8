using Assets.game.archery;

namespace Assets.S.play.ui.popup.skill_win.archery_page;

/// <summary>What the hero can learn about shooting.</summary>
public sealed class Bhv() : SkillList<element.Bhv>("ArcheryPage", 24)
{
    /// <summary>The object of a skill's element, or none.</summary>
    public Node? findElementByID(int id) => find(element => element.ArcheryObj.skillId == id)?.Node;

    public void scrollToElement(ArcherySkill skill) => scrollToElement(find(element => element.ArcheryObj == skill));

    protected override IEnumerable<element.Bhv> createElements() => SkillWin.user.hero.archery.skills.Select(skill => new element.Bhv(skill));
}
