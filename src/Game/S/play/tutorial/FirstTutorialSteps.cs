using Assets.game.archery;
using Assets.game.arrow;
using Assets.game.hero;
using Assets.game.user;
using Assets.game.user.buff;

namespace Assets.S.play.tutorial;

/// <summary>Something to buy for one arrow.</summary>
public abstract class ArrowStep(int textId, int kindId) : FirstTutorialStep(textId)
{
    protected static ArrowWin window => popup.ArrowWin;

    protected ArrowSection arrow => UserDataHolder.user.hero.arrows.findArrow(kindId)!;

    protected abstract Button purchase { get; }

    bool isSelected => window.SelectedArrowObj?.kindId == kindId;

    protected override void markWay()
    {
        mark(static () => menu.Arrows.Node);
        mark(static () => window.TabLevelUp.Node, isWanted: static () => !window.isLevelUpPage);
        mark(() => window.List.findElementByID(kindId), Pointing.nowhere, () => !isSelected);
        mark(() => purchase.Node, isWanted: () => isSelected);
    }
}

public sealed class ArrowLevelUpStep() : ArrowStep(21021, kindId: 1)
{
    public override bool isComplete => arrow.level > 1;

    protected override Button purchase => window.LevelUpPage.LevelUpExecute;
}

public abstract class CastSpellStep(int textId, int spellId) : FirstTutorialStep(textId)
{
    public override bool isComplete => spell.castCount > 0;

    protected override bool isOpen => !spell.isLocked;

    Spell spell => field ??= UserDataHolder.user.hero.spells.find(spellId)!;

    protected override void markWay() => mark(() => ui.Center.HeroSpellQuickSlot.findElementByID(spellId), Pointing.up);
}

public sealed class CastFirstSpellStep() : CastSpellStep(21101, 1);

public sealed class CastSecondSpellStep() : CastSpellStep(21001, 2);

public sealed class BuySecondArrowStep() : ArrowStep(21031, kindId: 2)
{
    public override bool isComplete => arrow.isOwned;

    protected override bool isOpen => UserDataHolder.user.stage.stageProgress.clearedStage > 1;

    protected override Button purchase => window.LevelUpPage.BuyExecute;
}

public sealed class ImproveBowStep() : FirstTutorialStep(21041)
{
    public override bool isComplete => bow.getImproveLevel() > 0;

    protected override bool isOpen => UserDataHolder.user.stage.stageProgress.clearedStage > 2;

    static BowSection bow => UserDataHolder.user.hero.bow;

    protected override void markWay()
    {
        mark(static () => menu.Bow.Node);
        mark(static () => popup.BowWin.TabImprove.Node, isWanted: static () => !popup.BowWin.isImprovePage);
        mark(static () => popup.BowWin.View.ImprovePage.Execute.Node);
    }
}

public sealed class LearnArcheryStep() : FirstTutorialStep(21011)
{
    const int criticalHits = 1;

    public override bool isComplete => skill.isLearned;

    protected override bool isOpen => UserDataHolder.user.stage.stageProgress.clearedStage > 3;

    static ArcherySkill skill => UserDataHolder.user.hero.archery.findById(criticalHits)!;

    protected override void markWay()
    {
        mark(static () => menu.Skill.Node);
        mark(static () => popup.SkillWin.TabArchery.Node, isWanted: static () => !popup.SkillWin.isArcheryPage);
        mark(static () => popup.SkillWin.ArcheryPage.findElementByID(criticalHits)?.get<ui.popup.skill_win.archery_page.element.Bhv>()!.Learn.Node, Pointing.nowhere);
    }
}

public sealed class DefendTownStep() : FirstTutorialStep(21061)
{
    public override bool isComplete => UserDataHolder.user.stage.townDefense.getRunCount() > 0;

    protected override void markWay()
    {
        mark(static () => menu.Town.Node);
        mark(static () => popup.TownWin.TabTownDefense.Node, isWanted: static () => !popup.TownWin.isTownDefensePage);
        mark(static () => popup.TownWin.TownDefensePage.BattleExecute.Node, Pointing.up);
    }
}

public sealed class CollectTaxStep() : FirstTutorialStep(21081)
{
    public override bool isComplete => UserDataHolder.user.town.taxCollections > 0;

    protected override void markWay()
    {
        mark(static () => menu.Town.Node);
        mark(static () => popup.TownWin.TabTaxIncome.Node, isWanted: static () => !popup.TownWin.isTaxIncomePage);
        mark(static () => popup.TownWin.TaxIncomePage.Gain.Node, Pointing.up);
    }
}

public sealed class ActivateBuffStep() : FirstTutorialStep(21071)
{
    const int firstBuff = 101;

    public override bool isComplete => buff.getUseCount() > 0;

    protected override bool isOpen => !buff.isLocked;

    Buff buff => field ??= UserDataHolder.user.buffs.findBuff(firstBuff)!;

    protected override void markWay()
    {
        mark(static () => menu.Spell.Node);
        mark(static () => popup.SpellWin.TabBuff.Node, isWanted: static () => !popup.SpellWin.isBuffage);
        mark(static () => popup.SpellWin.BuffPage.findElementByID(firstBuff)?.get<ui.common.buff_item.Bhv>()!.Active.Node);
        mark(static () => popup.BuffPurchaseWin.Elements[0].ExecuteFree, isWanted: () => popup.BuffPurchaseWin.BuffObj == buff);
    }
}

public sealed class ClaimQuestStep() : FirstTutorialStep(21051)
{
    const int killMonsters = 101;

    public override bool isComplete => UserDataHolder.user.quests.monsterKillQuest!.step > 0;

    protected override void markWay()
    {
        mark(static () => menu.Quest.Node);
        mark(static () => popup.QuestWin.findElementByID(killMonsters)?.get<ui.popup.quest_win.element.Bhv>()!.Claim.Node);
    }
}

/// <summary>There and back again.</summary>
public sealed class TryFarmingModeStep() : FirstTutorialStep(21091)
{
    enum FarmingTrialPhase { start, farming_mode, return_progress_mode }

    FarmingTrialPhase phase;

    public override bool isComplete => phase == FarmingTrialPhase.return_progress_mode;

    protected override void onBegin()
    {
        phase = FarmingTrialPhase.start;
        base.onBegin();
    }

    protected override void onUpdate()
    {
        if (phase == FarmingTrialPhase.start && PlayBhv.Director!.isFarmingMode) phase = FarmingTrialPhase.farming_mode;
        else if (phase == FarmingTrialPhase.farming_mode && PlayBhv.Director!.isProgressMode) phase = FarmingTrialPhase.return_progress_mode;
    }

    protected override void markWay()
    {
        mark(static () => ui.Top.NormalStage.ProgressMode.FarmingMode.Node, Pointing.up);
        mark(static () => ui.Top.NormalStage.FarmingMode.ProgressMode.Node, Pointing.up);
    }
}

public sealed class ViewStatusStep() : FirstTutorialStep(21111)
{
    enum StatusViewPhase { start, open, closed }

    StatusViewPhase phase;

    public override bool isComplete => phase == StatusViewPhase.closed;

    protected override void onUpdate()
    {
        var isShown = popup.StatusWin.isShown;
        if (phase == StatusViewPhase.start && isShown) phase = StatusViewPhase.open;
        else if (phase == StatusViewPhase.open && !isShown) phase = StatusViewPhase.closed;
    }

    protected override void markWay() => mark(static () => ui.Top.StatusBar.Bow, Pointing.up);
}
