using Assets.G.ui.system;
using Assets.game.arrow;
using Assets.game.user;
using Assets.Lib.core;
using Assets.S.play;

namespace Bench;

/// <summary>
/// Plays a new game with a player who looks every other second and buys what strengthens him most for its price, and tells when
/// he reaches which stage. Run it after every change of prices, monsters or arrows.
/// </summary>
static class Pace
{
    const float LooksEvery = 2;

    /// <summary>The forge takes so long for an attempt.</summary>
    const float ForgeTime = 3;

    public static void run(float minutes, ulong seed)
    {
        using var world = new World();
        world.Resources.Content = PackedContent.beside();
        world.Random.seed(seed);
        Rand.seed(seed);
        world.Scenes.load("play");
        world.frame(0);
        var user = UserDataHolder.current!;
        var progress = Bhv.StageBhv.Director.progressMode;
        var (purchases, deaths, forgeFree, nextLook, lastPurchase, longestWait) = (0, 0, 0f, 0f, 0f, 0f);
        var stage = 0L;
        Queue<(float Time, long Gold)> income = [];
        user.wallet.goldGained += gold => income.Enqueue(((float)world.Time.Total, gold.toInt64()));
        var alive = true;
        for (var time = 0f; time < minutes * 60; time += GameTime.FixedStep)
        {
            world.stepAndFrame();
            if (progress.progressIndex > stage)
            {
                stage = progress.progressIndex;
                if (stage <= 5 || stage % 5 == 0) tell(time, $"stage {stage}");
            }
            var hero = Bhv.StageBhv.HeroObj;
            if (alive && !hero.isAlive) tell(time, $"falls in stage {stage}, the {++deaths}. time");
            alive = hero.isAlive;
            if (time < nextLook) continue;
            nextLook = time + LooksEvery;
            SystemUIMgr.Inst.helpConfirm.hide();    // read at once: the stage stands still until then
            while (income.Count > 0 && income.Peek().Time < world.Time.Total - 60) income.Dequeue();
            var minute = income.Sum(gain => gain.Gold);
            while (buy(user, minute, time >= forgeFree) is { } bought)
            {
                if (bought == "work on the bow") forgeFree = time + ForgeTime;
                longestWait = Math.Max(longestWait, time - lastPurchase);
                lastPurchase = time;
                if (++purchases <= 15) tell(time, $"buys {bought}");
            }
        }
        Console.WriteLine($"{purchases} purchases, the longest wait {longestWait:N0} s, {deaths} falls; at the end stage {stage}");

        void tell(float time, string what) =>
            Console.WriteLine($"{(int)time / 60,3}:{(int)time % 60:00}  {what,-34} gold {user.wallet.getGold()}, bow {user.hero.bow.getImproveLevel()}, arrows {string.Join(' ', user.hero.arrows.arrows.Where(arrow => arrow.isOwned).Select(arrow => arrow.level))}");
    }

    /// <summary>Buys what gives the most for its price, and saves for it when that takes no longer than a minute.</summary>
    static string? buy(GameUserData user, long goldOfMinute, bool forgeIsFree)
    {
        var bow = user.hero.bow;
        var arrows = user.hero.arrows.arrows.Where(arrow => !arrow.isLocked).ToList();
        var power = arrows.Where(arrow => arrow.isOwned).Sum(strength);
        List<(double Price, double Gain, string Name, Func<bool> Take)> offers = [];
        if (forgeIsFree) offers.Add((bow.costs.improveCost.toInt64(), 1d / (bow.getImproveLevel() + 1) * bow.view.improveChance.primary / 1e9, "work on the bow", () => bow.tryImprove(null)));
        foreach (var arrow in arrows)
        {
            var gain = strength(arrow) / arrow.level / power;
            if (arrow.isOwned) offers.Add((arrow.levelUpPlan.levelUpCost.toInt64(), gain, $"a level of the {arrow.assetName} arrow", () => arrow.levelUp(null)));
            else offers.Add((arrow.levelUpPlan.buyPrice.toInt64(), gain, $"the {arrow.assetName} arrow", () => arrow.buy(null)));
        }
        foreach (var skill in user.hero.archery.skills.Where(skill => !skill.isLocked && !skill.isMaxLevel))
        {
            // The first skill doubles the steel arrows; the others help a little with each level.
            var gain = skill.skillId == 1 ? strength(arrows[0]) / power : 0.05;
            if (skill.isLearned) offers.Add((skill.prices.levelUpPrice.toInt64(), skill.skillId == 1 ? 0.005 : 0.025, $"more of skill {skill.skillId}", () => skill.levelUp(null)));
            else offers.Add((skill.prices.learnPrice.toInt64(), gain, $"skill {skill.skillId}", () => skill.learn(null)));
        }
        var patience = user.wallet.getGold().toInt64() + goldOfMinute;
        var best = offers.Where(offer => offer.Price <= patience).DefaultIfEmpty().MaxBy(offer => offer.Gain / offer.Price);
        return best.Take != null && best.Take() ? best.Name : null;
    }

    static double strength(ArrowSection arrow) => (double)arrow.stats.baseAttack * arrow.levelUpPlan.currentLevelValue.toInt64();
}
