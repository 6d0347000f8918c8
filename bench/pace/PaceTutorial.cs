using Assets.game.user;
using Assets.Lib.statemch;
using Assets.S.play.stage.modes;
using Assets.S.play.tutorial;
using Play = Assets.S.play.Bhv;

namespace Bench.pace;

/// <summary>Does what the arrows of the first steps point at.</summary>
sealed class PaceTutorial(GameUserData user)
{
    const int steel = 1, bomb = 2, criticalHits = 1, fastShots = 101, freeShots = 2001;

    /// <summary>The next step costs gold, so nothing else is bought.</summary>
    public bool savesGold => step is BuySecondArrowStep or ImproveBowStep or LearnArcheryStep;

    static State? step => Play.Current.TutorialCtrl.currentRunner?.stepMch.getCurrent();

    static Director director => Play.StageBhv.Director;

    public void follow()
    {
        var (hero, canLeave) = (user.hero, director is { isOnNormalStage: true, isInBattleState: true });
        switch (step)
        {
            case CastSpellStep: Play.StageBhv.HeroObj.spells.spells.FirstOrDefault(static spell => spell.castable)?.tryCast(); break;
            case ArrowLevelUpStep: hero.arrows.findArrow(steel)!.levelUp(null); break;
            case BuySecondArrowStep: hero.arrows.findArrow(bomb)!.buy(null); break;
            case ImproveBowStep: hero.bow.tryImprove(null); break;
            case LearnArcheryStep: hero.archery.findById(criticalHits)!.learn(null); break;
            case CollectTaxStep: user.town.collectTax(null); break;
            case ActivateBuffStep: user.buffs.findBuff(fastShots)!.purchase(false, freeShots); break;
            case ClaimQuestStep: user.quests.monsterKillQuest!.claim(null); break;
            case DefendTownStep when canLeave: director.startTownDefenseMode(); break;
            case TryFarmingModeStep when canLeave && director.isFarmingMode: director.startProgressMode(); break;
            case TryFarmingModeStep when canLeave: director.startFarmingMode(user.stage.stageProgress.clearedStage); break;
            case ViewStatusStep: Play.LiveUI.Popup.popupStatusWin(); break;
        }
    }
}
