using Assets.game.advice;
using Assets.game.user;
using Assets.game.user.shop;
using Assets.S.play.tutorial;

namespace Bench.pace;

/// <summary>Does what the last card of a defeat or the notice above the menu said, and nothing else.</summary>
sealed class PacePupil(GameUserData user, PaceDiary diary)
{
    const double forgeSeconds = 3;

    double forgeFree, promised;
    Advice last;

    public Advice Advice { get; private set; }

    double power => Worth.ln(user.hero.statsView.totalArrowDamage);

    public void hear(Advice advice)
    {
        // Words that still stand there while he follows them are no news.
        if (advice.isSame(last)) return;
        last = advice;
        if (advice.Kind == AdviceKind.none) return;
        diary.hear(AdviceWords.of(advice).Text);
        (Advice, promised) = (advice, power + 0.9 * advice.Gain);
        AdvisedStep.choose(user, advice);
    }

    /// <summary>A deed is done once.</summary>
    public void done() => Advice = default;

    public void shop(double now)
    {
        var (hero, id) = (user.hero, (int)Advice.Id);
        switch (Advice.Kind)
        {
            case AdviceKind.arrow when hero.arrows.findArrow(id) is { } arrow:
                note(arrow.assetName, arrow.buy(null));
                repeat(() => arrow.levelUp(null));
                break;
            case AdviceKind.archery or AdviceKind.pierce when hero.archery.findById(id) is { } skill:
                note(skill.info.boundRow.name, skill.learn(null));
                repeat(() => skill.levelUp(null));
                break;
            case AdviceKind.bow when power > promised || !hero.bow.canImprove: done(); break;
            case AdviceKind.bow when forgeFree <= now:
                forgeFree = now + forgeSeconds;
                hero.bow.tryImprove(null);
                break;
            case AdviceKind.relic when hero.relics.find(id) is { } relic:
                note(relic.info.boundRow.name, relic.buy(null));
                repeat(() => relic.levelUp(null));
                break;
            case AdviceKind.buff when user.buffs.findBuff(id) is { } buff: repeat(() => (buff.content.levelRows ?? []).Any(price => buff.purchase(false, price.productId))); break;
            case AdviceKind.evolution: repeat(() => hero.bow.tryEvolve(null)); break;
            case AdviceKind.legend: repeat(() => hero.arrows.findArrow(id)!.legendaryUp(null)); break;
            case AdviceKind.skill or AdviceKind.pierce: repeat(() => hero.skills.find(id)!.levelUp(null)); break;
            case AdviceKind.gift: repeat(() => user.shop.catalogue.products.Any(static product => product is ResourcePack { isGift: true } && product.buy())); break;
            case AdviceKind.quests: repeat(() => user.quests.quests.Any(static quest => !quest.needsAd && quest.claim(null))); break;
            case AdviceKind.taxes: repeat(() => user.town.collectTax(null)); break;
        }
    }

    /// <summary>Until the button is grey.</summary>
    void repeat(Func<bool> press)
    {
        for (var i = 0; i < 200 && press(); i++) { }
        done();
    }

    void note(string what, bool isNew)
    {
        if (isNew) diary.note(what);
    }
}
