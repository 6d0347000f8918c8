using Assets.game.tables;

namespace Tests.game.tables;

public class FormulaTests
{
    [Fact]
    public void Stage_prices_follow_the_income_of_the_stage()
    {
        using var world = new TestWorld();
        new TestTables().add("d030", "id | name | maxLevel\n401 | a | 100\n1301 | b | 50").load();
        Assert.Equal((1, 1, 101, 101, 202, 50), (price(99), price(500, -1), price(100), price(100, 0, -5), price(100, 1), price(100, 0, 500)));
        Assert.Equal((2000, 32_200, 950), (StagePriceFormula.stageGrowth(159), StagePriceFormula.stageGrowth(300), StagePriceFormula.stageShare(10_000)));
        Assert.Equal((1000, 1100, 55_000), (StagePriceFormula.stageBoost(164), StagePriceFormula.stageBoost(165), StagePriceFormula.stageBoost(long.MaxValue)));

        BigInt last = 0;
        for (var stage = 100L; stage < 3000; stage++)
        {
            Assert.True(price(stage) > last, $"{stage}");
            last = price(stage);
        }

        static BigInt price(long x, int extra = 0, int scale = 1000) => StagePriceFormula.stagePrice(x, extra, scale);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(100, 100)]
    [InlineData(101, 102)]
    [InlineData(150, 200)]
    [InlineData(201, 304)]
    [InlineData(250, 500)]
    public void Levels_weigh_twice_as_much_after_each_stair(long level, long weight)
    {
        using var world = new TestWorld();
        var stair = new StairLevel(100);
        Assert.Null(stair.weightedTotal);
        Assert.Equal(weight, stair.setLevel(level).weightedTotal);
        Assert.Null(stair.reset().weightedTotal);
        Assert.Equal(weight, stair.setLevel(level).weightedTotal);
        Assert.True(stair.setLevel(long.MaxValue).weightedTotal > weight);      // and it comes to an end
    }

    [Theory]
    [InlineData(20, true, "5 max 1")]
    [InlineData(20000, true, "5 25 100 1")]
    [InlineData(0, true, "5 25 100 1")]
    [InlineData(1, true, "")]
    [InlineData(100, false, "5 25 1")]
    public void The_step_button_offers_what_makes_sense(long limit, bool allowMax, string steps)
    {
        using var world = new TestWorld();
        var selector = new LevelStepSelector().setLimit(limit).setAllowMax(allowMax);
        List<string> seen = [];
        while (selector.cycleStep())
        {
            seen.Add(selector.isMaxStep ? "max" : selector.step.ToString());
            if (selector.step == 1) break;
        }
        Assert.Equal(steps, string.Join(' ', seen));
    }

    [Fact]
    public void A_plan_tells_what_the_chosen_step_reaches_and_costs()
    {
        using var world = new TestWorld();
        var skill = new Skill { level = 3, maxLevel = 30 };
        var plan = new SkillLevelUpPlan(skill);
        plan.useFlatCost(7);
        skill.levelStep.selectStep(5);
        Assert.Equal((8, 35, 1), (plan.targetLevel, plan.totalCost, skill.refreshed));

        skill.levelStep.selectStep(25);
        Assert.Equal((28, 175), (plan.targetLevel, plan.totalCost));
        skill.level = 10;
        plan.useArithmeticCost(10, 2).recompute();
        Assert.Equal((30, 200 + 2 * (10 + 29) * 20 / 2), (plan.targetLevel, plan.totalCost));

        skill.levelStep.selectStep(1);
        plan.useCostFunction(level => level * level).recompute();
        Assert.Equal(100, plan.totalCost);
        skill.level = 30;
        plan.recompute();
        Assert.Equal((30, 0), (plan.targetLevel, plan.totalCost));
    }

    [Fact]
    public void Rewards_fit_the_best_stage()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        Assert.Equal((0, 21600, 0, 2001), (user.rewardScaler.goldFor(0), user.rewardScaler.goldFor(1), user.rewardScaler.soulsFor(0), user.rewardScaler.soulsFor(1)));
        user.clearStages(23);
        Assert.Equal(2003, user.rewardScaler.soulsFor(1));
        user.clearStages(199);
        Assert.Equal(15212, user.rewardScaler.soulsFor(2));
        user.clearStages(1000);
        Assert.Equal(3_888_000_000, user.rewardScaler.goldFor(1));
        Assert.Equal(3_888_000_000 * (BigInt)int.MaxValue, user.rewardScaler.goldFor(int.MaxValue));
    }

    sealed class Skill : ILevelled
    {
        public long level { get; set; }

        public long maxLevel { get; init; }

        public LevelStepSelector levelStep { get; } = new();

        public int refreshed { get; private set; }

        public void refreshTexts() => refreshed++;
    }
}
