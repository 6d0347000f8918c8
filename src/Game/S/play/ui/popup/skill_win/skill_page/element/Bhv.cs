using Assets.game.hero;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.skill_win.skill_page.element;

/// <summary>A skill, and its next levels for souls.</summary>
public sealed class Bhv : ElementBhv
{
    readonly BigIntShortValue souls;

    public Bhv(Skill skill) : base(besideGroups, skill.row.textRow?.name, skill.row.icon, skill.unlockCondition, skill.stepSelector)
    {
        SkillObj = skill;
        LevelUp = ticket(Cost.soul, ("ui.skill", 10101, "Level up"), out var price);
        LevelUpSoulValue = price;
        souls = price.amount();
    }

    public Skill SkillObj { get; }
    public Button LevelUp { get; }
    public Label LevelUpSoulValue { get; }

    protected override int successSound => SoundId.LevelUp;

    public override void updateUI()
    {
        var (isLocked, isMax) = (SkillObj.isLocked, SkillObj.isMaxLevel);
        var canRise = !isLocked && !isMax;
        showState(isLocked, isMax, canRise);
        showLevel(!isLocked, SkillObj.level, SkillObj.maxLevel);
        Desc.Text = isMax && !isLocked ? SkillObj.currentText : SkillObj.nextText;
        LevelUp.Node.Active = canRise;
        if (!canRise) return;
        souls.set(SkillObj.costCalculator.totalCost);
    }

    protected override void onCreate()
    {
        base.onCreate();
        LevelUp.onClick(() => SkillObj.levelUp(onResult));
    }
}
