using Assets.game.hero;
using Assets.game.stage;
using Assets.game.user;
using Assets.game.user.shop;

namespace Assets.game.advice;

/// <summary>
/// Finds what helps the player most now, among all that he can reach. What counts is how much harder the hero hits for
/// each minute that it takes. It only reckons: nothing is bought or tried on.
/// </summary>
public sealed class Advisor(GameUserData user, MonsterRules monsters)
{
    // Minutes.
    const double purchase = 0.5, run = 3, wayBack = 30;

    const int energyWave = 2;

    readonly Purchases purchases = new(user);
    readonly Farming farming = new(user.hero.statsView, monsters);

    StageProgressSection progress => user.stage.stageProgress;

    public Advice find()
    {
        var gold = user.wallet.getGold().toDouble();
        var forGold = purchases.forGold(gold);
        var souls = user.wallet.getSouls().toDouble();
        var forSouls = purchases.forSouls(souls, user.reincarnation.reincarnationCount > 0);
        var (best, worth) = (default(Advice), 0.0);
        consider(forGold, purchase);
        consider(purchases.forGems(user.wallet.getGems().toDouble()), purchase);
        consider(forSouls, purchase);
        consider(purchases.forNothing(), purchase);
        consider(new(AdviceKind.wave, energyWave, gainOfWave()), purchase);
        consider(new(AdviceKind.mine, RouletteDungeonSection.Id, gainOf(goldOfMine())), run);
        var stage = farming.bestStage(progress.clearedStage);
        consider(new(AdviceKind.farm, stage, gainOf(run * (farming.goldPerMinute(stage) - farming.goldOfTrying(progress.clearedStage + 1)))), run);
        if (user.reincarnation.canReincarnate)
            consider(new(AdviceKind.newLife, 0, purchases.forSouls(souls + soulsOfNewLife(), hasLived: true).Gain - forSouls.Gain), wayBack);
        return best;

        double gainOf(double more) => more <= 0 ? 0 : purchases.forGold(gold + more).Gain - forGold.Gain;

        void consider(Advice advice, double minutes)
        {
            if (advice.Gain / minutes > worth) (best, worth) = (advice, advice.Gain / minutes);
        }
    }

    /// <summary>The stage that pays best while the player looks away.</summary>
    public long bestStage() => farming.bestStage(progress.clearedStage);

    /// <summary>It wins one fight, which is worth as much as the strength that the next stage asks for.</summary>
    double gainOfWave() => user.hero.spells.find(energyWave) is { isLocked: false, canCast: true }
        ? Math.Log(farming.health(progress.clearedStage + 2) / farming.health(progress.clearedStage + 1)) : 0;

    double goldOfMine() =>
        user.stage.dungeonList.dungeonById(RouletteDungeonSection.Id) is { isLocked: false } mine && mine.entryComponent.getFreeTickets() > 0
            ? farming.goldOfMine(mine.levelComponent.getFloorLevel(mine.levelComponent.getSelectedFloor())) : 0;

    /// <summary>With the gifts that wait for it in the shop.</summary>
    double soulsOfNewLife()
    {
        var souls = user.reincarnation.pendingSouls.toDouble();
        foreach (var product in user.shop.catalogue.products)
            if (product is ResourcePack { price.isFree: true, remaining: > 0 } gift) souls += gift.soulsTotal.toDouble();
        return souls;
    }
}
