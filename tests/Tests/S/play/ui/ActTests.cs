using Assets.S.play.ui.common.act;

namespace Tests.S.play.ui;

public class ActTests
{
    sealed class Scene : Act
    {
        public readonly List<string> cues = [];

        protected override float length => 1;

        protected override void play(float time, float dt)
        {
            if (isAt(0)) cues.Add("begin");
            if (isAt(0.5f)) cues.Add("middle");
        }
    }

    [Fact]
    public void Each_cue_comes_once_in_a_round_and_hiding_begins_anew()
    {
        using var world = new TestWorld();
        var scene = new Scene();
        world.load(new Canvas { Children = [scene] });
        frames(150);
        Assert.Equal(["begin", "middle", "begin"], scene.cues);

        scene.Active = false;
        frames(60);
        scene.Active = true;
        frames(60);
        Assert.Equal(["begin", "middle"], scene.cues[3..]);

        void frames(int count)
        {
            for (var i = 0; i < count; i++) world.World.frame(0.0099f);
        }
    }

    [Fact]
    public void Words_take_what_they_need_and_leave_a_stage()
    {
        using var world = new TestWorld();
        var shown = new Demonstration(new(0, 0, 400, 184), "dusk");
        world.load(new Canvas { Children = [shown] });
        var (few, many) = ("One line.", string.Join('\n', Enumerable.Repeat("A line.", 9)));
        Assert.True(shown.write(few, "arrow"));
        var high = shown.View.Height;
        Assert.False(shown.write("Another.", "arrow"));
        Assert.True(shown.write(many, "arrow"));
        Assert.InRange(shown.View.Height, high + 1, 110);
        Assert.True(shown.View.MaxScroll > 0);
        Assert.True(shown.write(many, "spell"));
    }
}
