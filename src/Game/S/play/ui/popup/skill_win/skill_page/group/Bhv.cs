using Assets.game.hero;

namespace Assets.S.play.ui.popup.skill_win.skill_page.group;

/// <summary>The skills whose rows name this group.</summary>
public sealed class Bhv(int index) : SkillList<element.Bhv>($"Group{index}", 76)
{
    public int groupIndex => index;

    public bool containElement(Skill skill) => elementOf(skill) != null;

    public void scrollToElement(Skill skill) => scrollToElement(elementOf(skill));

    protected override IEnumerable<element.Bhv> createElements() =>
        SkillWin.user.hero.skills.skills.Where(skill => skill.row.boundRow.groupId == groupIndex).Select(skill => new element.Bhv(skill));

    element.Bhv? elementOf(Skill skill) => find(element => element.SkillObj == skill);
}
