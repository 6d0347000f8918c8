using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.advice;

/// <summary>Lets one press buy as many levels of what is advised as the purse allows, so that it brings what was promised.</summary>
public static class AdvisedStep
{
    static readonly int[] steps = [LevelStepSelector.MaxStep, 100, 25, 5, 1];

    public static void choose(GameUserData user, Advice advice)
    {
        var (hero, wallet, id) = (user.hero, user.wallet, (int)advice.Id);
        if (advice.Kind is AdviceKind.arrow or AdviceKind.legend && hero.arrows.findArrow(id) is { } arrow)
        {
            if (advice.Kind == AdviceKind.legend) choose(arrow.legendaryUpAmount, arrow.legendaryPlan, wallet.getSouls());
            else choose(arrow.levelUpAmount, arrow.levelUpPlan, wallet.getGold() - (arrow.isOwned ? 0 : arrow.levelUpPlan.buyPrice));
        }
        else if (advice.Kind is AdviceKind.skill or AdviceKind.pierce && hero.skills.find(id) is { } skill) choose(skill.stepSelector, skill.costCalculator, wallet.getSouls());
        else if (advice.Kind is AdviceKind.archery or AdviceKind.pierce && hero.archery.findById(id) is { } shooting)
            choose(shooting.levelUpAmount, shooting.prices, wallet.getGold() - (shooting.isLearned ? 0 : shooting.prices.learnPrice));
    }

    static void choose(LevelStepSelector selector, LevelUpPlan plan, BigInt purse)
    {
        foreach (var step in steps)
        {
            selector.selectStep(step);
            if (selector.step == step && plan.totalCost <= purse) return;
        }
    }
}
