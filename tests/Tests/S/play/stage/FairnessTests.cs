using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit;
using Tests.S.play.monkey;

namespace Tests.S.play.stage;

public class FairnessTests
{
    [Fact]
    public void A_fight_goes_the_same_on_a_slow_screen_and_with_other_effects() =>
        Assert.Equal(play(stepsInFrame: 1, effects: 1), play(stepsInFrame: 3, effects: 2));

    /// <summary>Tells how a while on the road and then a town defence go.</summary>
    static List<string> play(int stepsInFrame, ulong effects)
    {
        using var scene = new PlayedScene();
        var (world, stage) = (scene.Test.World, PlayedScene.Stage);
        world.Random.seed(effects);
        PlayedScene.User.enrich(isVeteran: false);
        var story = new List<string>();
        for (var i = 1; i <= 6000; i++)
        {
            if (i == 3000) stage.Director.startTownDefenseMode();
            world.step();
            if (i % stepsInFrame == 0) world.frame(stepsInFrame * GameTime.FixedStep);
            if (i % 60 == 0) story.Add($"{i}: {PlayedScene.User.wallet.getGold()} gold, " + string.Join(", ", stage.RunningActors.items.Select(tell)));
        }
        return story;
    }

    static string tell(ActorObj actor) => $"{actor.Kind} at {actor.position} with {(actor as UnitObj)?.hitPoints.current}";
}
