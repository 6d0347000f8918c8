using Assets.S.play.stage.actor;

namespace Tests.S.play.stage.actor;

public class ActorTests : IDisposable
{
    readonly ActorStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void An_actor_of_a_pool_passes_through_its_life_and_refuses_what_is_out_of_order()
    {
        var actor = new TestUnit();
        Assert.False(actor.toWait());
        Assert.True(actor.toEmpty());
        Assert.False(actor.toWait());                       // nothing to be seen yet
        actor.build(TestUnit.body);
        Assert.True(actor.toWait());
        Assert.Equal((false, false), (actor.toFinish(), actor.liveObject.Active));
        Assert.True(actor.toEnter());
        Assert.Equal((false, true), (actor.toEnter(), actor.liveObject.Active));
        Assert.True(actor.toRun());
        Assert.Equal([actor], PlayBhv.StageBhv.RunningActors.items);
        Assert.True(actor.toFinish());
        Assert.Empty(PlayBhv.StageBhv.RunningActors.items);
        Assert.False(actor.toRun());
        Assert.True(actor.toEmpty());
        Assert.Equal("empty wait enter entered run ran finish empty", string.Join(' ', actor.Log));

        actor.toDestroy();
        Assert.Equal((null, null, false), (actor.@object, actor.Bhv, actor.toEmpty()));
    }

    [Fact]
    public void A_hero_waits_at_once_and_is_never_parked()
    {
        var hero = new TestUnit(ActorKind.hero);
        hero.build(TestUnit.body);
        Assert.Equal((false, true), (hero.toEmpty(), hero.toWait()));
    }

    [Fact]
    public void A_recycled_actor_is_as_new()
    {
        var actor = stage.unit();
        actor.collidesWith(ActorKind.monster, true).collisionShape(CollisionShape.line, true);
        actor.timeScale.add(0.5f);
        actor.setDepthBias(20);
        actor.liveBhv.modelScale(3, 3);
        actor.liveBhv.CollisionSize = 99;
        actor.liveBhv.Color = Color.Black;
        actor.blockFlags.hold();
        actor.toEmpty();
        Assert.Equal((false, false, 1, 0), (actor.hasCollisionShape, actor.collidesWith(ActorKind.monster), actor.timeScale.product, actor.depthBias));
        Assert.Equal((Vector2.One, 10, Color.White, false), (actor.liveBhv.Model.LocalScale, actor.liveBhv.CollisionSize, actor.liveBhv.Color, actor.blockFlags.isSet));
    }

    [Fact]
    public void A_hit_stop_slows_the_actor_for_its_time_in_the_scene()
    {
        var actor = stage.unit();
        var mover = actor.moves.setMainMover<LinearMover>().setSpeed(100);
        mover.moveRight();
        actor.hitStop.triggerHitStop();
        actor.update(0.25f);
        Assert.Equal(1.25f, actor.x, 4);
        actor.hitStop.triggerHitStop();                     // lasts 0.3 s from now and doesn't slow twice
        actor.update(0.25f);
        Assert.Equal(2.5f, actor.x, 4);
        actor.update(0.25f);
        Assert.Equal(27.5f, actor.x, 4);
    }

    [Fact]
    public void The_times_of_scene_and_actor_reach_what_runs_on_real_time_but_not_the_sprites()
    {
        var actor = stage.unit();
        PlayBhv.Current.timeScale.add(2);
        actor.timeScale.add(0.25f);
        var speeds = actor.aniSpeed;
        Assert.Equal((0.5f, 0.5f, 1), (speeds.rootAnimatorFactors.product, speeds.particleFactors.product, speeds.spriteAnimFactors.product));
        actor.toEmpty();
        Assert.Equal(2, speeds.boneFactors.product);
    }
}
