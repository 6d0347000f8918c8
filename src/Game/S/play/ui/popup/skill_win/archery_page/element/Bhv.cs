using Assets.game.archery;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.skill_win.archery_page.element;

/// <summary>An archery skill, which is learned and then raised for gold.</summary>
public sealed class Bhv : ElementBhv
{
    readonly BigIntShortValue gold;

    public Bhv(ArcherySkill skill) : base(wide, skill.info.textRow?.name, skill.info.icon, skill.unlockCondition, skill.levelUpAmount)
    {
        ArcheryObj = skill;
        Learn = ticket(Cost.gold, ("ui.skill", 10201, "Learn"), out var learnPrice);
        LevelUp = ticket(Cost.gold, ("ui.skill", 10101, "Level up"), out var levelPrice);
        (LearnGoldValue, LevelUpGoldValue) = (learnPrice, levelPrice);
        learnPrice.amount().set(skill.prices.learnPrice);
        gold = levelPrice.amount();
    }

    public ArcherySkill ArcheryObj { get; }
    public Button Learn { get; }
    public Label LearnGoldValue { get; }
    public Button LevelUp { get; }
    public Label LevelUpGoldValue { get; }

    protected override int successSound => SoundId.LevelUp;

    public override void updateUI()
    {
        var (isLocked, isLearned, isMax) = (ArcheryObj.isLocked, ArcheryObj.isLearned, ArcheryObj.isMaxLevel);
        var canRise = !isLocked && isLearned && !isMax;
        showState(isLocked, isMax, canRise);
        showLevel(!isLocked && (isLearned || isMax), ArcheryObj.level, ArcheryObj.maxLevel);
        Desc.Text = isLocked || canRise ? ArcheryObj.nextLevelDescription : ArcheryObj.description;
        Learn.Node.Active = !isLocked && !isLearned && !isMax;
        LevelUp.Node.Active = canRise;
        if (!canRise) return;
        gold.set(ArcheryObj.prices.levelUpPrice);
    }

    protected override void onCreate()
    {
        base.onCreate();
        Learn.onClick(() => ArcheryObj.learn(onResult));
        LevelUp.onClick(() => ArcheryObj.levelUp(onResult));
    }
}
