namespace Tests.Engine.Animation;

public sealed class AnimatorTests : IDisposable
{
    static readonly Clip rest = new("rest", 1);
    static readonly Clip show = new Clip("show", 0.3f).y(-12, 0).scale(0.5f, 1).at("Icon").alpha(0, 1);
    static readonly Clip spin = new Clip("spin", 0.3f) { Loop = true }.angle(0, 90);

    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_clip_moves_the_object_around_its_own_place()
    {
        var animator = new Animator(rest, show);
        var icon = new Node("Icon");
        var node = world.load(new Node { X = 100, Components = [animator], Children = [icon] });
        Assert.True(animator.play("show"));
        Assert.Equal(0, icon.Pose.Alpha);
        world.step(10);
        Assert.Equal(new Vector2(100, -6), Vector2.Round(node.WorldPosition * 100) / 100);
        Assert.Equal(0.75f, node.WorldMatrix.M11, 3);
        Assert.Equal(0.5f, icon.Pose.Alpha, 3);
        Assert.Equal(0, node.Y);

        world.step(30);
        Assert.Equal(Pose.Rest, node.Pose);
        Assert.Equal(2, animator.NormalizedTime, 3);          // who hides a notice waits for more than 1
        Assert.Equal("show", animator.StateName);
        animator.play("show");
        animator.play("rest");
        Assert.Equal(Pose.Rest, node.Pose);
        Assert.Equal(Pose.Rest, icon.Pose);
    }

    [Fact]
    public void States_restart_or_go_on_as_asked()
    {
        var animator = new Animator(rest, show);
        world.load(new Node { Components = [animator], Children = [new Node("Icon")] });
        animator.play("show");
        world.step(10);
        animator.keepPlaying("show");
        Assert.Equal(0.5f, animator.NormalizedTime, 3);
        animator.Speed = 0;
        world.step();
        Assert.Equal(0.5f, animator.NormalizedTime, 3);
        animator.play("show");
        Assert.Equal(0, animator.NormalizedTime);
    }

    [Fact]
    public void The_default_runs_again_after_each_activation_unless_a_parent_chose()
    {
        var animator = new Animator(rest, spin);
        var node = new Node { Components = [animator] };
        var parent = world.load(new Node { Active = false, Children = [node] });
        parent.add(new PlaysWhenShown(animator));
        parent.Active = true;
        Assert.Equal("spin", animator.StateName);
        node.Active = false;
        node.Active = true;
        Assert.Equal("rest", animator.StateName);
    }

    [Fact]
    public void A_round_that_runs_for_days_still_turns_evenly()
    {
        var animator = new Animator(spin) { Speed = 5 * 86400 / GameTime.FixedStep };
        var node = world.load(new Node { Components = [animator] });
        world.step();
        animator.Speed = 1;
        var before = node.Pose.Angle;
        world.step(5);
        Assert.Equal(22.5f, (node.Pose.Angle - before + 90) % 90, 1);
    }

    [Fact]
    public void Layers_run_side_by_side_and_unknown_states_are_collected()
    {
        var animator = Animator.layered([rest, show], [spin]);
        var node = world.load(new Node("unit") { Components = [animator], Children = [new Node("Icon")] });
        animator.play("spin");
        animator.play("show");
        world.step(10);
        Assert.Equal(45, node.Pose.Angle, 2);
        Assert.Equal(-6, node.Pose.Shift.Y, 2);

        Animator.Missing = [];
        Assert.False(animator.play("shwo"));
        Assert.Equal(["unit: shwo"], Animator.Missing);
        Assert.Equal("show", animator.StateName);
    }

    [Fact]
    public void A_parameter_can_stand_for_the_time_and_fields_follow_curves()
    {
        var shake = new Shaken();
        var breathe = new Clip("breathe", 2) { TimeParameter = "breath" }.field<Shaken>((s, v) => s.Amount = v, [(0, 0), (1, 10), (2, 4)]);
        var animator = new Animator(breathe);
        world.load(new Node { Components = [shake, animator] });
        animator.setFloat("breath", 0.5f);
        world.step();
        Assert.Equal(10, shake.Amount);
        animator.setFloat("breath", 1);
        world.step();
        Assert.Equal(4, shake.Amount);
        Assert.Equal(1, animator.NormalizedTime);
    }

    [Theory]
    [InlineData(Ease.Linear), InlineData(Ease.In), InlineData(Ease.Out), InlineData(Ease.InOut)]
    [InlineData(Ease.InBack), InlineData(Ease.OutBack), InlineData(Ease.OutBounce), InlineData(Ease.Hold)]
    public void Every_ease_begins_at_0_ends_at_1_and_has_no_jumps(Ease ease)
    {
        Assert.Equal(0, ease.at(0), 4);
        Assert.Equal(1, ease.at(1), 4);
        if (ease == Ease.Hold) return;
        for (var i = 0; i < 1000; i++) Assert.InRange(ease.at((i + 1) / 1000f) - ease.at(i / 1000f), -0.01f, 0.01f);
    }

    sealed class PlaysWhenShown(Animator animator) : Component, IEnable
    {
        public void enable() => animator.play("spin");
    }

    sealed class Shaken : Component
    {
        public float Amount;
    }
}
