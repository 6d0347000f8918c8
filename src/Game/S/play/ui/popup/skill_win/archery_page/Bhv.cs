namespace Assets.S.play.ui.popup.skill_win.archery_page;

/// <summary>What the hero can learn about shooting.</summary>
public sealed class Bhv() : SkillList<element.Bhv>("ArcheryPage", 24)
{
    /// <summary>The object of a skill's element, or none.</summary>
    public Node? findElementByID(int id) => find(element => element.ArcheryObj.skillId == id)?.Node;

    /// <summary>What a new life has taken comes back more quickly than most players find out.</summary>
    protected override void onShown()
    {
        const int relearnHelp = 60006;
        base.onShown();
        if (SkillWin.user.reincarnation is { reincarnationCount: > 0, keepsArchery: false }
            && Elements.Any(static element => element.ArcheryObj is { canLearn: true, levelUpAmount.isMaxStep: false }))
            PlayBhv.Inst?.HelpTriggerCtrl.trigger(relearnHelp);
    }

    protected override IEnumerable<element.Bhv> createElements() => SkillWin.user.hero.archery.skills.Select(skill => new element.Bhv(skill));
}
