using Assets.Lib.statemch;

namespace Tests.Lib.statemch;

public class StateMachineTests
{
    readonly List<string> log = [];
    readonly StateMachine machine = new();

    public StateMachineTests()
    {
        machine.stateBegun += (id, _) => log.Add($"begun {id}");
        machine.stateEnded += (id, _) => log.Add($"ended {id}");
    }

    [Fact]
    public void Changes_asked_for_during_a_change_run_after_it_in_order()
    {
        var first = add(1);
        var second = add(2);
        add(3);
        first.setBeginCallback(_ =>
        {
            machine.change(2);
            machine.stop();
            Assert.True(machine.hasQueuedChanges());
        });
        second.setBeginCallback(_ => machine.change(3));

        machine.change(1);

        Assert.Equal(["begin 1", "begun 1", "end 1", "ended 1", "begin 2", "begun 2", "end 2", "ended 2", "begin 3", "begun 3"], log);
        Assert.True(machine.isCurrent(3));
    }

    [Fact]
    public void A_change_to_the_current_state_begins_it_again()
    {
        var fired = 0;
        var state = add(1);
        state.beginBuild().addTrigger(1, () => fired++).addTrigger(2, () => fired++).endBuild();
        machine.change(1);
        Assert.Equal([0, 1, 1, 2, 2], run(5));

        machine.change(1);

        Assert.Equal(0, state.getElapsed());
        Assert.Equal([2, 3, 3, 4, 4], run(5));

        int[] run(int steps) => [.. Enumerable.Range(0, steps).Select(_ =>
        {
            machine.fixedUpdate(0.5f);
            machine.update();
            return fired;
        })];
    }

    [Fact]
    public void An_ended_state_still_runs_its_due_triggers_but_changes_nothing_more()
    {
        var state = add(1);
        add(2);
        add(3);
        var changed = new List<bool>();
        state.beginBuild().addTrigger(0, () => changed.Add(state.change(2))).addTrigger(0, () => changed.Add(state.change(3))).endBuild();
        machine.change(1);
        Assert.Empty(changed);

        machine.fixedUpdate(0.1f);

        Assert.Equal([true, false], changed);
        Assert.True(machine.isCurrent(2));
    }

    [Fact]
    public void A_change_that_throws_does_not_block_the_next()
    {
        add(1).setBeginCallback(_ =>
        {
            machine.change(2);
            throw new InvalidOperationException();
        });
        add(2);
        add(3);
        Assert.Throws<InvalidOperationException>(() => machine.change(1));

        machine.change(3);

        Assert.Equal(["begun 2", "begun 3"], log.Where(line => line.StartsWith("begun")));
    }

    [Fact]
    public void Misuse_is_refused()
    {
        var state = add(1);
        Assert.Equal("statemch.BuildTrigger: 201", Assert.Throws<BuildTrigger>(() => state.addTrigger(1, () => { })).Message);
        Assert.Throws<KeyNotFoundException>(() => machine.change(7));
        var other = new Note(log);
        Assert.Throws<ArgumentException>(() => machine.addState(1, other));
        Assert.Same(state, machine.getState(1));
        Assert.Null(other.getMachine());

        state.beginBuild();
        Assert.Equal("statemch.BuildTrigger: 10001", Assert.Throws<BuildTrigger>(() => machine.change(1)).Message);
        Assert.Equal("statemch.ImpossibleContext: 201", Assert.Throws<ImpossibleContext>(() => state.addTrigger(1, () => { })).Message);
        Assert.Equal("statemch.ImpossibleContext: 101", Assert.Throws<ImpossibleContext>(() => state.beginBuild()).Message);
    }

    [Fact]
    public void Typed_access_finds_states_and_living_owners()
    {
        using var world = new TestWorld();
        var owner = new Node();
        var owned = new StateMachine(owner);
        Assert.Null(owned.addState<Plain>(StateMachine.NONE));
        var plain = owned.addState<Plain>(1);
        var derived = owned.addState<Derived>(2);

        Assert.Equal(2, owned.getStateCount());
        Assert.Same(plain, owned.findState<Plain>());
        Assert.Same(derived, owned.findState<Derived>());
        Assert.Null(owned.change<Derived>(1));
        Assert.True(owned.isCurrent(1));
        Assert.Same(owner, owned.getOwnerAs<Node>());
        Assert.Null(owned.getOwnerAs<StateMachine>());

        owner.destroy();
        Assert.Null(owned.getOwner());
    }

    Note add(int id)
    {
        var state = new Note(log);
        machine.addState(id, state);
        return state;
    }

    class Plain : State;

    sealed class Derived : Plain;

    sealed class Note(List<string> log) : State
    {
        protected override void onBegin() => log.Add($"begin {getId()}");

        protected override void onEnd() => log.Add($"end {getId()}");
    }
}
