/*
 * Checks three small holders: a bag of values by key, a reference that is looked up on demand, and
 * a value with an active flag.
 */
namespace Tests.Lib.tool;

public class ContextBagTests
{
    [Fact]
    public void A_bag_gives_back_what_was_put_in()
    {
        var bag = new ContextBag();
        Assert.Equal((7, 8), (bag.get("1", 7), bag.take(1, 8)));
        bag.set("1", 5L);
        bag.set(1, "one");
        bag.set("1", 6L);
        // The text "1" and the number 1 are separate keys.
        Assert.Equal((6L, "one"), (bag.get("1", 0L), bag.get(1, "")));
        // The stored long is not converted to the int asked for.
        Assert.Throws<InvalidCastException>(() => bag.get("1", 0));
        Assert.Equal((6L, 0L), (bag.take("1", 0L), bag.take("1", 0L)));
        bag.set(1, null);
        // A stored null counts as present, so the default isn't used.
        Assert.Null(bag.get(1, "x"));
    }

    [Fact]
    public void A_lazy_reference_asks_until_it_finds()
    {
        var (asked, heard) = (0, 0);
        var lazy = new LazyRef<string>(() => ++asked < 3 ? null : "found", _ => heard++);
        Assert.Null(lazy.get());
        Assert.Null(lazy.get());
        Assert.Equal(("found", "found"), (lazy.get(), (string?)lazy));
        // The third call finds the text; the conversion after it reuses that result without asking
        // again.
        Assert.Equal((3, 1), (asked, heard));
    }

    [Fact]
    public void An_optional_value_starts_active_unless_told()
    {
        var empty = new OptionalValue<int>(0, false) { value = 4 };
        Assert.Equal((true, true, false), (new OptionalValue<int>().active, new OptionalValue<int>(1).active, empty.active));
    }
}
