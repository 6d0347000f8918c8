using Assets.S.play.stage.actor.unit;

namespace Tests.S.play.stage.actor.unit;

public class StatusEffectTests : IDisposable
{
    readonly ActorStage stage = new();
    readonly TestUnit unit;

    public StatusEffectTests() => unit = stage.unit();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Effects_stack_up_to_their_limit_and_end_with_their_time()
    {
        var poison = unit.statusEffects.apply<Poison>(e => e.duration = 1, 3)!;
        for (var i = 0; i < 4; i++) Assert.Same(poison, unit.statusEffects.apply<Poison>(null, 3));
        Assert.Equal((3, 2), (poison.stacks, poison.Changes));
        unit.statusEffects.apply<Poison>();
        Assert.Equal(3, unit.statusEffects.stacksOf<Poison>());
        unit.update(0.6f);
        Assert.Same(poison, unit.statusEffects.applyOnce<Poison>());
        unit.update(0.6f);
        Assert.Equal((1, 0), (poison.Ends, unit.statusEffects.effects.Count));
    }

    [Fact]
    public void An_ended_effect_is_gone_at_once()
    {
        var old = unit.statusEffects.apply<Poison>()!;
        old.finish();
        Assert.Null(unit.statusEffects.find<Poison>());
        Assert.NotSame(old, unit.statusEffects.apply<Poison>());
        Assert.Equal(1, old.stacks);
    }

    [Fact]
    public void All_effects_end_when_the_unit_stops_running_even_by_a_tick_of_their_own()
    {
        var poison = unit.statusEffects.create<Poison>()!;
        var second = unit.statusEffects.create<Poison>()!;
        Poison? last = null;
        unit.damageTakenMods.add(100);
        poison.Tick = () =>
        {
            last = unit.statusEffects.create<Poison>();
            unit.die(force: true);
        };
        unit.update(0.015f);
        Assert.Equal((1, 1, 1), (poison.Ends, second.Ends, last!.Ends));
        Assert.Equal((0, 0), (unit.statusEffects.effects.Count, unit.damageTakenMods.count));
        Assert.Null(unit.statusEffects.create<Poison>());
    }

    [Fact]
    public void Two_silences_last_until_both_have_ended()
    {
        unit.statusEffects.create<SilenceEffect>(e => e.duration = 1);
        unit.statusEffects.create<SilenceEffect>(e => e.duration = 2);
        Assert.Equal(2, unit.Silences.count);
        unit.update(1);
        Assert.True(unit.Silences.isSet);
        unit.toFinish();
        Assert.False(unit.Silences.isSet);
    }

    [Fact]
    public void The_panel_gets_the_shortest_first_and_the_older_of_two_alike()
    {
        float[] seconds = [2.5f, 0.7f, 0.7f, 0];
        foreach (var s in seconds) unit.statusEffects.create<Poison>(e => e.duration = s);
        List<StatusEffect> effects = [];
        unit.statusEffects.sortByRemainTime(effects);
        Assert.Equal([0, 0.7f, 0.7f, 2.5f], effects.Select(e => e.duration));
        Assert.Equal(seconds, unit.statusEffects.effects.Select(e => e.duration));
        Assert.True(effects[1].serial < effects[2].serial);
    }

    sealed class Poison : StatusEffect
    {
        public int Changes, Ends;
        public Action? Tick;

        protected override void onStacksChanged() => Changes++;

        protected override void onUpdate(float dt) => Tick?.Invoke();

        protected override void onEnd() => Ends++;
    }
}
