/*
 * Checks values that are computed from a getter or a source and then passed through modifiers.
 * Each value has two results, primary and secondary, and a modifier may treat them differently.
 * Recompute reads the input again and passes a change on to dependents and listeners, so tests
 * change the input field first and then call it.
 */
using Assets.Lib.observable;

namespace Tests.Lib.observable;

public class ReactValueTests
{
    int input = 5;
    int changes;
    readonly ReactValue<int> value = new ReactValueBox<int>();

    public ReactValueTests() => value.changed += _ => changes++;

    [Fact]
    public void Modifiers_apply_in_order_to_both_results()
    {
        value.addModifier(v => v + 2).addModifier(v => v * 3, v => v * 10);
        // Without a getter the modifiers are not applied; on 0 they would give 6.
        Assert.Equal(0, value.primary);

        value.setGetter(() => input);
        // (5 + 2) * 3 is 21 and (5 + 2) * 10 is 70: a single function serves both results, a pair
        // one each.
        Assert.Equal((21, 70), (value.get(true), value.get(false)));
        // Null leaves the primary result as it is.
        value.addModifier(null, v => v + 1);
        Assert.Equal((21, 71), (value.primary, value.secondary));
        Assert.Equal(12 * 3, value.applyPrimary(10));

        changes = 0;
        // The input is the same, so no change is reported.
        value.recompute();
        Assert.Equal(0, changes);
    }

    [Fact]
    public void A_combined_value_follows_the_other_before_listeners_hear_of_it()
    {
        var heard = new List<int>();
        var source = new ReactValueBox<int>().setGetter(() => input).addModifier(null, v => v * 2);
        var combiner = source.combiner((v, x) => v + x);
        value.setGetter(() => 100).addModifier(combiner);
        // Reads the dependent value while the source reports. With input 7 the source has 7 and
        // 14; hearing 114 instead of the old 110 shows that dependents are updated first.
        source.changed += _ => heard.Add(value.secondary);

        input = 7;
        source.recompute();
        Assert.Equal((107, 114), (value.primary, value.secondary));
        Assert.Equal([114], heard);

        combiner.secondaryOnly().recompute();
        Assert.Equal((100, 114), (value.primary, value.secondary));

        // Removing a modifier that is no longer there does nothing and still returns the value.
        value.removeModifier(combiner).removeModifier(combiner);
        Assert.Equal(100, value.secondary);
        Assert.NotNull(value.addModifier(combiner));
        // A modifier can be added once; the second attempt gives null, which would break a chain
        // of calls.
        Assert.Null(value.addModifier(combiner));

        source.dispose();
        input = 9;
        source.recompute();
        // After dispose the source no longer reaches its dependents, or this would be 100 + 18.
        Assert.Equal(114, value.secondary);
    }

    [Fact]
    public void A_source_goes_before_the_getter()
    {
        var source = new ReactValueBox<int>().setGetter(() => input);
        value.setGetter(() => 1).setSource(source);
        Assert.Equal(5, value.primary);

        // Without a source the getter counts again, and the former source has no more influence.
        value.setSource(null);
        input = 6;
        source.recompute();
        Assert.Equal(1, value.primary);
    }

    [Fact]
    public void Dependents_may_leave_while_they_are_told()
    {
        var source = new ReactValueBox<int>().setGetter(() => input);
        var once = new ValueModifier<int>();
        // Leaves the list of dependents while it is being walked. The value behind it must not be
        // skipped, or it would stay at 5.
        once.changed += _ => source.removeDependent(once);
        source.addDependent(once).addDependent(value.setGetter(() => input));

        input = 6;
        source.recompute();

        Assert.Equal(6, value.primary);
    }
}
