using Assets.game.archery;
using Assets.game.arrow;
using Assets.game.hero;
using Assets.game.quest;

namespace Assets.game.user;

/// <summary>Ends the hero's life: its gold and levels are gone, its souls are the player's, and the next one begins.</summary>
public sealed class ReincarnateRequest : CheckedQuery
{
    public int check(ReincarnationSection section) =>
        section.isTooEarly ? RefusalCode.StageTooLow
        : BigInt.isZeroOrNegative(section.pendingSouls) ? RefusalCode.NoSouls
        : ResultCode.Success;

    /// <summary>The skill gives gold to begin with; a relic keeps what was learnt about shooting.</summary>
    public bool run(ReincarnationSection section, ReincarnationRecord record, SkillKind1701? startGoldSkill,
        bool keepsArchery, ResultCallback? callback)
    {
        if (!start(callback, check(section))) return false;
        var user = section.root;
        user.stage.stageProgress.restartAt(section.effectiveJumpStage);
        user.wallet.clearGold();
        if (startGoldSkill is { level: > 0 }) user.wallet.addGold(startGoldSkill.startGold.secondary);
        foreach (var arrow in user.hero.arrows.arrows)
        {
            arrow.setLevel(1);
            if (arrow.kindId != ArrowSection.FirstKind) arrow.clearOwnState();
        }
        foreach (var skill in user.hero.archery.skills)
        {
            if (keepsArchery) master(skill, user.quests);
            else forget(skill);
        }
        user.hero.bow.resetImproveForReincarnation();
        user.wallet.addSouls(record.pendingSouls.value);
        record.pendingSouls.value = 0;
        user.hero.spells.refillAll();
        user.buffs.skipWaitingAll();
        record.reincarnationCount.value = RateMath.addCapped(record.reincarnationCount.value, 1);
        section.afterReincarnation();
        return succeed();
    }

    static void master(ArcherySkill skill, QuestBook quests)
    {
        skill.setLearnState(ArcherySkill.Active);
        skill.setLevel(skill.maxLevel, true);
        if (skill.maxLevel >= 2) quests.findByKind<ArcheryLevelQuest>()?.addProgress(skill.maxLevel - 1);
    }

    static void forget(ArcherySkill skill)
    {
        skill.setLevel(1, true);
        skill.clearLearnState();
    }
}
