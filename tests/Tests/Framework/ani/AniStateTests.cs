/*
 * Checks that a listener beside an `Animator` hears of entering and leaving a state if its clip
 * carries an `AniStateBhv`; "silent" has none and leaves no trace in the list.
 */
using Assets.Framework.ani;

namespace Tests.Framework.ani;

public class AniStateTests
{
    [Fact]
    public void A_listener_hears_of_the_states_that_carry_the_behaviour()
    {
        using var world = new TestWorld();
        var silent = new Clip("silent", 1);
        var told = new Clip("told", 0.15f) { Behaviours = [new AniStateBhv()] };
        var listener = new Listener();
        var animator = new Animator(silent, told);
        world.load(new Node { Components = [animator, listener] });
        animator.play("told");
        world.step(20);
        animator.play("silent");
        // Normalized time counts on past 1: the clip of 0.15 had run through twice when it was
        // left.
        Assert.Equal(["+told 0", "-told 2"], listener.Heard);
    }

    sealed class Listener : Component, AniStateListener
    {
        public List<string> Heard { get; } = [];

        public void stateEntered(in StateInfo state) => Heard.Add($"+{state.Name} {state.NormalizedTime:0.#}");

        public void stateExited(in StateInfo state) => Heard.Add($"-{state.Name} {state.NormalizedTime:0.#}");
    }
}
