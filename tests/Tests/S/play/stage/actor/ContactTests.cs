using Assets.S.play.stage.actor;

namespace Tests.S.play.stage.actor;

public class ContactTests : IDisposable
{
    readonly ActorStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(CollisionShape.line, 10, 400, true, 5, 0)]      // at any height
    [InlineData(CollisionShape.line, 11, 0, false, 0, 0)]
    [InlineData(CollisionShape.square, 10, 8, true, 5, 4)]
    [InlineData(CollisionShape.square, 10, 11, false, 0, 0)]
    [InlineData(CollisionShape.collider, 0, 0, false, 0, 0)]
    public void Bodies_touch_along_x_or_along_both(CollisionShape shape, float x, float y, bool touch, float atX, float atY)
    {
        var hero = finder().collisionShape(CollisionShape.line, false).collisionShape(shape, true);
        var monster = stage.unit(x, y);
        monster.collisionShape(shape, true);
        hero.collide();
        Assert.Equal(touch ? new Vector2(atX, atY) : null, monster.Contact?.contactPoint);
    }

    [Fact]
    public void A_pair_hears_of_its_contact_in_each_step_and_once_as_the_first()
    {
        var (hero, monster) = (finder(), target(5));
        hero.Log.Clear();
        hero.update(0.015f);
        hero.update(0.015f);
        monster.x = 50;
        hero.update(0.015f);
        monster.x = 5;
        hero.update(0.015f);
        Assert.Equal(["touch 5", "first 5", "touch 5", "touch 5"], hero.Log);
        Assert.Single(monster.Log, line => line == "first 0");

        monster.toFinish();                                 // the pair is forgotten
        hero.update(0.015f);
        monster.toEmpty();
        monster.toWait();
        monster.toRun();
        monster.collisionShape(CollisionShape.line, true);
        hero.Log.Clear();
        hero.update(0.015f);
        Assert.Equal(["touch 5", "first 5"], hero.Log);
    }

    [Fact]
    public void The_nearest_comes_first_and_who_ends_there_meets_nobody_else()
    {
        var hero = finder();
        target(8);
        target(-3);
        target(3.05f);
        hero.Log.Clear();
        hero.update(0.015f);
        Assert.Equal("touch -3, first -3, touch 3.05, first 3.05, touch 8, first 8", string.Join(", ", hero.Log));

        var arrow = finder();
        arrow.Log.Clear();
        arrow.Touched = () => arrow.toFinish();
        arrow.update(0.015f);
        Assert.Equal("touch -3, ran, finish, first -3", string.Join(", ", arrow.Log));
    }

    [Fact]
    public void Steps_of_a_crowd_allocate_nothing()
    {
        var units = new List<TestUnit>();
        for (var i = 0; i < 20; i++) units.Add(i % 2 == 0 ? finder() : target(i * 3));
        foreach (var unit in units)
        {
            unit.IsQuiet = true;
            unit.moves.setMainMover<LinearMover>().setSpeed(1).moveLeft();
        }
        long spent = 0;
        for (var i = 0; i < 50; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            foreach (var unit in units) unit.update(0.015f);
            if (i >= 10) spent += GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Assert.Equal(0, spent);
    }

    TestUnit finder()
    {
        var unit = stage.unit(kind: ActorKind.companion);
        unit.collidesWith(ActorKind.monster, true).collisionShape(CollisionShape.line, true);
        return unit;
    }

    TestUnit target(float x)
    {
        var unit = stage.unit(x);
        unit.collisionShape(CollisionShape.line, true);
        return unit;
    }
}
