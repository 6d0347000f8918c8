using Assets.game.user;
using Assets.S.play.stage.actor.unit.monster;

namespace Bench;

/// <summary>A step of a normal stage with everything that moves in it, without drawing. Real time gives it 15 ms.</summary>
sealed class FightBenchmark : Benchmark
{
    /// <summary>Other benchmarks load scenes too.</summary>
    readonly World outside = World.Current;
    readonly World world = new();

    public FightBenchmark()
    {
        world.Resources.Content = PackedContent.beside();
        world.Scenes.load("play");
        world.frame(0);
        var user = UserDataHolder.user;
        user.hero.bow.view.attackPower.addModifier(_ => MonsterGrowthCurves.curveValue(user.stage.stageProgress.clearedStage + 1));
        user.stage.stageProgress.clearedStageChanged += _ => user.hero.bow.refreshView();
        user.hero.bow.refreshView();
        for (var i = 0; i < 20_000; i++) world.stepAndFrame();
        outside.enter();
    }

    public override string Name => "fight: a step of a normal stage";

    public override void run()
    {
        world.enter();
        world.stepAndFrame();
        outside.enter();
    }
}
