using Assets.Lib.statemch;

namespace Tests.Lib.statemch;

public class IntStateMchTests
{
    readonly List<int> log = [];
    readonly IntStateMch machine = new();

    public IntStateMchTests()
    {
        machine.eventEntered += log.Add;
        machine.eventExited += id => log.Add(-id);
    }

    [Fact]
    public void A_change_to_the_current_id_counts_only_when_asked_for()
    {
        machine.changeState(3);
        machine.update(2);
        machine.changeState(3);
        Assert.Equal(2, machine.elapsed);
        Assert.Equal([3], log);

        machine.skipSame(false).changeState(3);
        Assert.Equal(0, machine.elapsed);
        machine.changeState(0);
        Assert.True(machine.isNone);
        Assert.Equal([3, -3, 3, -3], log);
    }

    [Fact]
    public void Changes_asked_for_during_a_burst_stay_in_order()
    {
        machine.eventEntered += id =>
        {
            if (id == 1) machine.changeState(2);
            if (id == 2) machine.changeState(3);
            if (id == 2) machine.changeState(4);
        };
        machine.eventEntered += id => log.Add(id * 10);

        machine.changeState(1);

        Assert.Equal([1, 10, -1, 2, 20, -2, 3, 30, -3, 4, 40], log);
    }
}
