using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.archery;

/// <summary>The prices of an archery skill, in gold.</summary>
public sealed class ArcherySkillPrices : LevelUpPlan
{
    readonly ArcherySkill skill;

    public ArcherySkillPrices(ArcherySkill skill) : base(skill.levelUpAmount)
    {
        this.skill = skill;
        var row = skill.info.boundRow;
        useCostFunction(level => row.costStep * ((BigInt)level - 1) + row.costBase);
    }

    public BigInt learnPrice => skill.info.boundRow.learnCost;

    public BigInt levelUpPrice => totalCost;

    protected override long level => skill.level;

    protected override long maxLevel => skill.maxLevel;

    protected override void onRecomputed() => skill.refreshDescription();
}

public sealed class LearnArcherySkillCommand : CheckedQuery
{
    public int check(ArcherySkill skill) =>
        skill.unlockCondition.isLocked ? RefusalCode.Locked
        : skill.isLearned ? RefusalCode.WrongState
        : skill.root.wallet.getGold() < skill.prices.learnPrice ? RefusalCode.GoldShort
        : ResultCode.Success;

    public bool run(ArcherySkill skill, ResultCallback? callback)
    {
        if (!start(callback, check(skill))) return false;
        if (!skill.root.wallet.spendGold(skill.prices.learnPrice)) return fault(11070003);
        skill.setLearnState(ArcherySkill.Active);
        return succeed();
    }
}

/// <summary>Raises the level by the chosen step.</summary>
public sealed class LevelUpArcherySkillCommand : CheckedQuery
{
    public int check(ArcherySkill skill) =>
        skill.isNotLearned ? RefusalCode.WrongState
        : skill.isMaxLevel ? RefusalCode.Complete
        : skill.isLocked ? RefusalCode.Locked
        : skill.root.wallet.getGold() < skill.prices.levelUpPrice ? RefusalCode.GoldShort
        : ResultCode.Success;

    public bool run(ArcherySkill skill, ResultCallback? callback)
    {
        if (!start(callback, check(skill))) return false;
        var (old, target) = (skill.level, skill.prices.targetLevel);
        if (target <= old) return fault(11070002);
        if (!skill.root.wallet.spendGold(skill.prices.levelUpPrice)) return fault(11070001);
        skill.setLevel(target, true);
        skill.notifyLevelGained(target - old);
        return succeed();
    }
}
