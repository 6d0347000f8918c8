using Assets.S.play.stage;
using Assets.S.play.stage.actor.unit.monster;
using Tests.S.play.stage;

namespace Tests.S.play.minimap;

public class MinimapTests : IDisposable
{
    readonly PlayedScene scene = new();
    readonly MonsterObj monster;

    public MinimapTests()
    {
        scene.stepUntil(() => PlayedScene.Stage.MonsterCtrl.running.items.Count == 1);
        monster = PlayedScene.Stage.MonsterCtrl.running.items[0];
        monster.invulnerableFlags.hold();
        scene.stepUntil(() => !monster.targetMark.marked);
    }

    static Assets.S.play.minimap.Bhv map => PlayBhv.MinimapBhv!;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Only_long_fields_have_a_map()
    {
        PlayBhv.Current.setActiveMinimap(true);
        Assert.False(map.isActive);

        PlayedScene.Stage.BF.setAroundCamera(0, 1600);
        PlayBhv.Current.setActiveMinimap(true);
        Assert.True(map.isActive);
        Assert.False(map.activate(force: false, showNow: true));
        scene.Test.step();
        Assert.True(map.Node.ActiveInHierarchy);
        Assert.Equal(150, map.CameraRange.Img.LocalScale.X);
        Assert.Equal([100 * 300 / 1600f, monster.battlefieldX * 300 / 1600], markers());

        PlayedScene.Stage.BF.release(-1);
        scene.Test.step();
        Assert.False(map.Node.Active);
    }

    [Fact]
    public void Markers_come_and_go_with_the_monsters()
    {
        PlayedScene.Stage.BF.setAroundCamera(0, 1600);
        PlayBhv.Current.setActiveMinimap(true);
        monster.setLocalX(PlayedScene.Stage.DirCamera.position + 1700);
        scene.Test.step();
        Assert.Single(markers());

        monster.toFinish();
        scene.stepUntil(() => PlayedScene.Stage.MonsterCtrl.running.items.Any(next => next != monster), 1000);
        scene.Test.step();
        Assert.Equal(2, markers().Length);
    }

    /// <summary>Else each monster of the road that follows would leave one behind.</summary>
    [Fact]
    public void Nobody_gets_a_marker_on_a_hidden_map()
    {
        PlayedScene.Stage.BF.setAroundCamera(0, 1600);
        PlayBhv.Current.setActiveMinimap(true);
        PlayBhv.Current.setActiveMinimap(false);
        map.onActorBeginRun(monster);
        Assert.DoesNotContain(map.Con.Children, static marker => marker.Active && marker != map.Bg);
    }

    /// <summary>Places of those that are seen, from the left.</summary>
    static float[] markers()
    {
        var all = new List<Assets.S.play.minimap.element.ground.actor.Bhv>();
        map.Node.findAll(all);
        return [.. all.Where(marker => marker.Img.Active).Select(marker => marker.Node.X).Order()];
    }
}
