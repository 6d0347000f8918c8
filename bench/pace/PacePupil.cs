using Assets.game.advice;
using Assets.game.user;
using Assets.S.play.tutorial;

namespace Bench.pace;

/// <summary>Does what the last card of a defeat or the notice above the menu said, and goes on buying it until another one says something else.</summary>
sealed class PacePupil(GameUserData user, PaceDiary diary)
{
    const double forgeSeconds = 3;

    double forgeFree;

    /// <summary>Steel is what the first steps begin with.</summary>
    public Advice Advice { get; private set; } = new(AdviceKind.arrow, 1);

    public void hear(Advice advice)
    {
        if (!advice.isSame(Advice)) diary.hear(AdviceWords.of(advice).Text);
        Advice = advice;
    }

    /// <summary>A deed is done once.</summary>
    public void done() => Advice = default;

    public void shop(double now)
    {
        var (hero, id) = (user.hero, (int)Advice.Id);
        switch (Advice.Kind)
        {
            case AdviceKind.arrow when hero.arrows.findArrow(id) is { } arrow:
                if (arrow.isOwned) repeat(() => arrow.levelUp(null));
                else note(arrow.assetName, arrow.buy(null));
                break;
            case AdviceKind.archery when hero.archery.findById(id) is { } skill:
                if (skill.isLearned) repeat(() => skill.levelUp(null));
                else note(skill.info.boundRow.name, skill.learn(null));
                break;
            case AdviceKind.bow when forgeFree <= now:
                forgeFree = now + forgeSeconds;
                hero.bow.tryImprove(null);
                break;
            case AdviceKind.relic when hero.relics.find(id) is { } relic:
                note(relic.info.boundRow.name, relic.buy(null));
                repeat(() => relic.levelUp(null));
                done();
                break;
            case AdviceKind.buff when user.buffs.findBuff(id) is { } buff:
                foreach (var price in buff.content.levelRows ?? []) buff.purchase(false, price.productId);
                done();
                break;
            case AdviceKind.evolution: hero.bow.tryEvolve(null); break;
            case AdviceKind.legend: repeat(() => hero.arrows.findArrow(id)!.legendaryUp(null)); break;
            case AdviceKind.skill: repeat(() => hero.skills.find(id)!.levelUp(null)); break;
        }
    }

    static void repeat(Func<bool> buy)
    {
        for (var i = 0; i < 200 && buy(); i++) { }
    }

    void note(string what, bool isNew)
    {
        if (isNew) diary.note(what);
    }
}
