using Assets.game.advice;
using Assets.game.stage;
using Assets.game.user;

namespace Assets.S.play.ui.popup;

/// <summary>The page on which an advice is followed.</summary>
static class AdvisedPage
{
    /// <summary>Opens it. None where the advice is followed on the stage.</summary>
    public static Action? of(Advice advice) => advice.Kind is AdviceKind.none or AdviceKind.spell or AdviceKind.farm ? null : () => open(advice);

    static void open(Advice advice)
    {
        var (user, popup, id) = (UserDataHolder.user, PlayBhv.LiveUI.Popup.reset(true), (int)advice.Id);
        var hero = user.hero;
        AdvisedStep.choose(user, advice);
        switch (advice.Kind)
        {
            case AdviceKind.arrow: choose(popup.popupArrowWin().pageLevelUp()); break;
            case AdviceKind.legend: choose(popup.popupArrowWin().pageLegendary()); break;
            case AdviceKind.bow: popup.popupBowWin(true).pageImprove().View.ImprovePage.explainMethods(); break;
            case AdviceKind.evolution: popup.popupBowWin(true).pageEvolve(); break;
            case AdviceKind.skill or AdviceKind.pierce when hero.skills.find(id) is { } skill: popup.popupSkillWin().pageSkill().SkillPage.scrollToElement(skill); break;
            case AdviceKind.archery or AdviceKind.pierce: popup.popupSkillWin().pageArchery().ArcheryPage.scrollToElement(hero.archery.findById(id)!); break;
            case AdviceKind.relic: popup.popupSkillWin().pageRelic().RelicPage.scrollToElement(hero.relics.find(id)!); break;
            case AdviceKind.buff: popup.popupSpellWin().pageBuff(); break;
            case AdviceKind.mine: popup.popupDungeonViewWin().dungeonObj(user.stage.dungeonList.dungeonById(RouletteDungeonSection.Id)).updateUI(); break;
            case AdviceKind.gift: popup.popupShopWin(); break;
            case AdviceKind.quests: popup.popupQuestWin(); break;
            case AdviceKind.taxes: popup.popupTownWin().pageTaxIncome(); break;
            case AdviceKind.newLife: popup.popupReincarWin(); break;
        }

        void choose(ArrowWin window)
        {
            var arrow = hero.arrows.findArrow(id);
            window.selectArrowObj(arrow).List.scrollToElement(arrow);
        }
    }
}
