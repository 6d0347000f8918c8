/*
 * Checks collections that hold many contributions and give one result: values by handle, factors,
 * flags, per mille bonuses and a list that can be locked. In the sets, adding hands out a handle,
 * which is the way to change or withdraw that contribution later. The tests of the value set and
 * the list write events into a log, so their order is checked as well as their number.
 */
namespace Tests.Lib.tool;

public class SetTests
{
    [Fact]
    public void Contributions_keep_their_handles()
    {
        var set = new ModifierSet<string>();
        var heard = new List<string>();
        set.added += (h, v) => heard.Add($"+{h}{v}");
        set.changed += (h, v) => heard.Add($"={h}{v}");
        set.removed += h => heard.Add($"-{h}");
        set.cleared += () => heard.Add("cleared");
        set.anyChange += () => heard.Add("any");

        Assert.Equal((1, 2), (set.add("a"), set.add("b")));
        Assert.True(set.remove(1));
        // Handle 1 is free by now but isn't given out again, so an old handle can't hit a newer
        // value.
        Assert.Equal(3, set.add("c"));
        // These three calls are refused and leave no trace in the log: an equal value, a removed
        // handle and a handle in use.
        Assert.False(set.set(2, "b"));
        Assert.False(set.set(1, "x"));
        Assert.False(set.addAt(3, "x"));
        var handle = 0;
        // A handle of 0 means not added yet: the first call adds and stores 4 in it, the second
        // changes the value at 4.
        Assert.True(set.addOrSet(ref handle, "d"));
        Assert.True(set.addOrSet(ref handle, "e"));
        Assert.Equal((4, "e"), (handle, set.get(4)));
        Assert.Throws<KeyNotFoundException>(() => set.get(1));
        var missing = 77;
        Assert.False(set.remove(ref missing));
        // The caller's handle is zeroed even though nothing was removed.
        Assert.Equal(0, missing);
        set.clear();
        set.clear();
        // Clearing doesn't restart the numbering.
        Assert.Equal(5, set.add("f"));
        Assert.Equal("+1a any +2b any -1 any +3c any +4d any =4e any cleared any cleared any +5f any", string.Join(' ', heard));
    }

    [Fact]
    public void Factors_multiply_and_flags_count()
    {
        var factors = new FactorSet();
        Assert.Equal(1, factors.product);
        var half = factors.add(0.5f);
        factors.add(0.2f);
        Assert.Equal(0.1f, factors.product);
        factors.remove(half);
        Assert.Equal(0.2f, factors.product);

        var flags = new FlagSet();
        var (a, b) = (flags.hold(), flags.hold());
        Assert.True(flags.release(a));
        // One of two holders has let go, so the flag stays set until b is released too.
        Assert.True(flags.isSet);
        Assert.False(flags.release(a));
        Assert.True(flags.release(ref b));
        Assert.True(flags.isEmpty);
    }

    [Theory]
    [InlineData(new[] { 100, 100 }, 1210, 810)]
    [InlineData(new[] { 100, -100 }, 990, 900)]
    [InlineData(new[] { 1000 }, 2000, 0)]
    [InlineData(new[] { 0, -5 }, 995, 1000)]
    public void Permilles_apply_one_after_another(int[] values, int raised, int reduced)
    {
        var set = new PermilleBonusSet();
        foreach (var value in values) set.add(value);
        Assert.Equal(raised, set.applyBonus(1000));
        // Each value applies to the result of the one before: 1000, 900, 810. Negative values
        // lower a bonus but are skipped in a reduction, so 100 and -100 give 900.
        Assert.Equal(reduced, set.applyReduction(1000));
        Assert.Equal(reduced * 2_000_000, set.applyReduction(2_000_000_000));
    }

    [Fact]
    public void A_locked_list_changes_at_the_last_unlock()
    {
        var list = new DeferredList<string>();
        var heard = new List<string>();
        list.added += (_, item) => heard.Add("+" + item);
        list.removed += (_, item) => heard.Add("-" + item);
        list.cleared += _ => heard.Add("cleared");
        list.changed += _ => heard.Add("changed");

        list.add("b");
        list.@lock();
        // While locked, calls are only queued, so the loop may change the list it walks through.
        list.forEach((_, item) => { list.add("a"); list.remove(item); });
        list.clear();
        list.add("c");
        Assert.Equal(["b"], list.items);
        list.unlock();
        Assert.Equal(["c"], list.items);
        // The queue is replayed in call order, with a single changed at the end.
        Assert.Equal("+b changed +a -b cleared +c changed", string.Join(' ', heard));

        heard.Clear();
        list.unique = true;
        list.add("c");
        list.add("d");
        Assert.Equal(2, list.removeWhere(_ => true));
        // The first changed comes without a +c, as the list already holds c; removing two items
        // reports changed once.
        Assert.Equal("changed +d changed -c -d changed", string.Join(' ', heard));
        Assert.Empty(list.items);
    }
}
