using Assets.Framework.res;
using Assets.S.play.stage.actor.unit;

namespace Tests.S.play.stage.actor;

public class ViewTests : IDisposable
{
    readonly ActorStage stage = new();
    readonly TestUnit unit = new();
    StageSprite sprite = null!;

    public ViewTests()
    {
        unit.build(() => TestUnit.bodyWithSprite(out sprite));
        unit.toEmpty();
        unit.toWait();
        unit.toRun();
    }

    public void Dispose() => stage.Dispose();

    UnitBhv view => unit.UnitBhv!;

    [Fact]
    public void A_hit_flashes_over_the_own_colour_and_a_recycled_actor_keeps_its_colours()
    {
        view.AddColor = new(0.1f, 0, 0, 0);
        Assert.Equal(0.1f, added());
        view.playDamagedColor();
        Assert.Equal(0.3f, added());                        // 0.05 s are four steps
        stage.Test.step(3);
        Assert.Equal(0.1f, added());
        view.playDamagedColor();
        Assert.Equal(0.1f, added());                        // too soon for sensitive eyes

        view.recycle();
        view.Color = new(0.5f, 1, 1);
        stage.Test.step();
        Assert.Equal(0.5f, sprite.Color.R);

        float added()
        {
            stage.Test.step();
            return sprite.Values.AddColor.R;
        }
    }

    [Fact]
    public void An_actor_fades_in_its_own_time_and_stays_unseen()
    {
        view.DisappearTime = 20 * GameTime.FixedStep;
        stage.Test.step(10);
        Assert.Equal(0.5f, sprite.Color.A, 3);
        unit.timeScale.add(0.5f);
        stage.Test.step(10);
        Assert.Equal(0.25f, sprite.Color.A, 3);
        stage.Test.step(50);
        Assert.Equal(0, sprite.Color.A);
        view.DisappearTime = 0;
        stage.Test.step();
        Assert.Equal(1, sprite.Color.A);
    }

    [Fact]
    public void A_look_gives_the_body_its_measures_and_motions_keep_the_speed_of_a_slowed_unit()
    {
        stage.Test.World.Resources.Content = new Moth();
        unit.aniSpeed.spriteAnimFactors.add(0.5f);
        view.tData(NamedResCache<MonsterSprDefine>.get("moth"));
        Assert.Equal((new(40, 30), 32, new(0, 15)), (view.Size, view.CollisionSize, view.CollisionOffset));
        Assert.Equal((LookDirection.left, true), (view.LookDirection, view.isLookLeft));
        Assert.False(view.containFirstAni(UnitAniKind.idle));
        Assert.True(view.changeFirstAniIdle());
        Assert.Equal((0.5f, 2), (view.FirstSprAni!.SprAni.speed, view.FirstSprAni.SprAni.frames!.Count));
        view.lookRight();
        Assert.Equal((-1, true, 1), (view.Node.LocalScale.X, view.isLookRight, view.LookDirectionScale));
    }

    [Fact]
    public void The_model_is_sorted_as_one()
    {
        view.SortingLayerName = SortingLayer.StageFx;
        view.SortingOrder = 7;
        Assert.Equal((SortingLayer.StageFx, 7, 7), (sprite.Layer, sprite.Order, view.SortingOrderMax));
        Assert.False(view.addDynamicSkeletonAni(null, Vector2.One, Vector2.Zero, "x"));
    }

    sealed class Moth : IContent
    {
        public byte[]? bytes(string path) => path switch
        {
            "play/monster/moth/define" => """{"size": {"x": 80, "y": 60}, "scale": {"x": 0.5, "y": 0.5}, "move": {"interval_time": 0.1}}"""u8.ToArray(),
            "play/monster/moth/move" => "a = 0 0 64 32\nb = 64 0 64 32"u8.ToArray(),
            _ => null,
        };

        public Sprite? sprite(string path) => new() { Region = new(0, 0, 128, 32), Size = new(128, 32) };

        public Sound? sound(string path) => null;
    }
}
