/*
 * Checks a column of floating messages that share a fixed set of labels. Each message rises along
 * the offset curve and is pushed further up when newer ones need the room below it. One step of
 * the world lasts 0.015 s, from which the expected heights and times follow.
 */
using Assets.Lib.gui;

namespace Tests.Lib.gui;

public class AnimatedLabelPoolTests
{
    static AnimatedLabelPool build(TestWorld world, int count, Curve? offset = null)
    {
        Label[] labels = [.. Enumerable.Range(0, count).Select(_ => new Label { Size = 20 })];
        // A message climbs 40 units in the 3 s of the curve and keeps 2 units of space to its
        // neighbour.
        var pool = new AnimatedLabelPool { Labels = labels, Interval = 2, OffsetCurve = offset ?? [(0, 0), (3, 40)] };
        world.load(new Canvas { Children = [new Widget { Children = labels, Components = [pool] }] });
        return pool;
    }

    /// <summary>
    /// Sorted from the lowest up, which puts the newest message first.
    /// </summary>
    static string[] shown(AnimatedLabelPool pool) => [.. pool.Labels.Where(l => l.Active).OrderBy(l => l.Y).Select(l => l.Text)];

    [Fact]
    public void Messages_make_room_and_fade()
    {
        using var world = new TestWorld();
        var pool = build(world, 3);
        pool.add("first", Color.White);
        world.step(60);
        pool.fmBegin("{n} more").fmAssignFree("n", "2").fmAdd(Color.White);
        pool.add("third", Color.White);
        Assert.Equal(["third", "2 more", "first"], shown(pool));
        world.step(30);
        var heights = pool.Labels.Select(l => l.Y).Order().ToArray();
        // 30 steps are 0.45 s, so the newest stands at 6 and the others one label and gap (20 + 2)
        // higher each, at 28 and 50. By its own age of 1.35 s "first" would be at just 18.
        Assert.Equal([0.45f * 40 / 3, 0.45f * 40 / 3 + 22, 0.45f * 40 / 3 + 44], heights, (a, b) => Math.Abs(a - b) < 0.1f);
        world.step(85);
        Assert.InRange(pool.Labels.Single(l => l.Text == "first").Alpha, 0.1f, 0.4f);
        // "first" is now 205 steps or 3.075 s old and past its curve, the others 145 steps or
        // 2.175 s.
        world.step(30);
        Assert.Equal(["third", "2 more"], shown(pool));
    }

    [Fact]
    public void The_oldest_message_gives_way()
    {
        using var world = new TestWorld();
        var pool = build(world, 2);
        // Two labels serve three messages, so "c" takes over the label of "a".
        foreach (var text in new[] { "a", "b", "c" })
        {
            pool.add(text, Color.White);
            world.step();
        }
        Assert.Equal(["c", "b"], shown(pool));
        pool.Node.Active = false;
        Assert.Empty(shown(pool));
    }
}
