using System.Text.Json;

namespace Tests.Engine.Animation;

public sealed class SkeletonTests : IDisposable
{
    // The bow arm of an archer: the hand pulls string and arrow, then lets go.
    const string poses = """
        {"fire": {"frames": 8, "frameTime": 0.1, "events": {"shot": 4, "step": [0, 6]}, "keys": [
          {"at": 0, "body": [0], "arm_front": [0], "reach": {"fore_back": [198,150]}},
          {"at": 3, "body": [-6], "arm_front": [3], "reach": {"fore_back": [173,149]}},
          {"at": 4, "hide": "arrow", "loose": "string_up cloak", "body": [2,3,0], "arm_front": [-3], "weapon": [0], "reach": {"fore_back": [166,144]}},
          {"at": 7, "hide": "", "loose": "", "body": [0], "arm_front": [0], "reach": {"fore_back": [214,150]}}]},
         "idle": {"frames": 4, "frameTime": 0.1, "loop": true, "events": {"breath": 2}, "keys": [
          {"at": 0, "body": [0]}, {"at": 2, "body": [10, 0, 4]}]}}
        """;

    internal static readonly SkeletonData Archer = SkeletonData.read(new SkeletonData
    {
        Foot = new(164, 252),
        Poses = JsonDocument.Parse(poses).RootElement,
        Points = [new() { Slot = "weapon", Name = "grip", Part = "weapon", Place = new(248, 152) }],
        Parts =
        [
            new() { Name = "weapon", Parent = "arm_front", Pivot = new(248, 152) },
            new() { Name = "string_up", Parent = "weapon", Pivot = new(228, 92), Tip = new(228, 150), Stretch = "fore_back" },
            new() { Name = "arrow", Parent = "weapon", Pivot = new(198, 150), Carry = "fore_back" },
            new() { Name = "arm_front", Parent = "body", Pivot = new(176, 150) },
            new() { Name = "body", Pivot = new(164, 200) },
            new() { Name = "arm_back", Parent = "body", Pivot = new(154, 150) },
            new() { Name = "fore_back", Parent = "arm_back", Pivot = new(161, 173), Tip = new(198, 150) },
        ],
    }.write());

    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(3, "fore_back", 0.93, 0.366, -0.366, 0.93, 38.842, -63.851)]
    [InlineData(3, "string_up", 0.758, 0.652, -0.888, 1.032, 128.366, -155.241)]
    [InlineData(3, "arrow", 0.999, -0.052, 0.052, 0.999, -37.457, 8.827)]
    [InlineData(4, "fore_back", 0.995, 0.103, -0.103, 0.995, -4.899, -28.122)]
    [InlineData(4, "string_up", 1.0, -0.017, 0.017, 1.0, 2.147, 3.544)]
    public void Hands_reach_strings_stretch_and_arrows_lie_in_them(int frame, string part, params double[] place)
    {
        var pose = new SkeletonPose(Archer);
        pose.set(Archer.clip("fire")!, frame);
        var m = pose[Archer.indexOf(part)];
        double[] found = [m.M11, m.M12, m.M21, m.M22, m.M31, m.M32];
        for (var i = 0; i < 6; i++) Assert.Equal(place[i], found[i], 0.0011);
        Assert.Equal(frame == 4, pose.isHidden(Archer.indexOf("arrow")));
    }

    /// <summary>In a loop it would never end.</summary>
    [Fact]
    public void A_motion_without_time_is_refused() => Assert.Throws<FormatException>(() =>
        new SkeletonData { Poses = JsonDocument.Parse("""{"idle": {"frames": 0, "loop": true, "keys": []}}""").RootElement }.Clips);

    [Fact]
    public void Events_come_in_their_step_and_once_a_round()
    {
        var view = world.load(new SkeletonView(Archer));
        var heard = new List<string>();
        view.Happened += (clip, name) => heard.Add($"{clip}.{name}@{world.World.Time.Step}");
        view.AnimationName = "fire";
        world.step(100);
        Assert.Equal(["fire.step@1", "fire.shot@27", "fire.step@41"], heard);
        Assert.True(view.IsFinished);

        heard.Clear();
        view.Loop = true;
        view.TimeScale = 2;
        view.AnimationName = "idle";
        world.step(40);                                        // 1.2 seconds: three rounds
        Assert.Equal(3, heard.Count);
        Assert.False(view.IsFinished);
    }

    [Fact]
    public void A_listener_may_start_the_next_clip()
    {
        var view = world.load(new SkeletonView(Archer) { Loop = true });
        var count = 0;
        view.Happened += (_, _) => view.AnimationName = ++count % 2 == 1 ? "fire" : "idle";
        view.AnimationName = "idle";
        world.step(14);
        Assert.Equal("fire", view.AnimationName);
        world.step(1);
        Assert.Equal("idle", view.AnimationName);
        Assert.Equal(2, count);
    }

    [Fact]
    public void Points_follow_their_part_into_the_scene()
    {
        var view = new SkeletonView(Archer);
        world.load(new Node { X = 1000, LocalScale = new(-1, 1), Children = [view] });
        var grip = Archer.point("weapon", "grip")!;
        Assert.Null(Archer.point("weapon", "tip"));
        Assert.Equal(new Vector2(1000 - 42, 50), view.worldPlaceOf(grip));        // half a unit for one of the drawing, mirrored
        view.AnimationName = "fire";
        world.step(20);                                                            // frame 3: leant back by 6 degrees, arm down by 3
        Assert.Equal(3, view.angleOf(grip), 1);
    }

    [Fact]
    public void One_clip_glides_into_the_next_but_a_reused_figure_starts_afresh()
    {
        var view = world.load(new SkeletonView(Archer) { AnimationName = "fire" });
        var grip = Archer.point("weapon", "grip")!;
        var start = view.placeOf(grip);
        world.step(20);
        var drawn = view.placeOf(grip);
        view.AnimationName = "fire";
        Assert.Equal(drawn, view.placeOf(grip));
        world.step(6);
        Assert.NotEqual(drawn, view.placeOf(grip));

        view.Active = false;
        view.Active = true;
        view.AnimationName = "fire";
        Assert.Equal(start, view.placeOf(grip));
    }
}
