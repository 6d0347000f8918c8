/*
 * Checks the cache and the preload queue for named resources, and the static Log that writes to
 * the console's LogList. Sheet stands in as the resource: its key decides how loading ends, and it
 * counts its releases. Caches and queue are reached through static members, so each test starts by
 * making its own TestWorld.
 */
using Assets.Lib.console;

namespace Tests.Lib.core;

public class CacheTests
{
    [Fact]
    public void A_definition_is_loaded_once_and_shared()
    {
        using var world = new TestWorld();
        var sheet = NamedResCache<Sheet>.get("a");
        Assert.Same(sheet, NamedResCache<Sheet>.get("a"));
        Assert.True(NamedResCache<Sheet>.remove("a"));
        Assert.False(NamedResCache<Sheet>.remove("a"));
        // The second remove found nothing and so didn't release the sheet again.
        Assert.Equal(1, sheet!.Releases);

        var second = NamedResCache<Sheet>.get("a");
        Assert.NotSame(sheet, second);
        var reference = second;
        // This overload also clears the caller's variable.
        Assert.True(NamedResCache<Sheet>.remove(ref reference));
        Assert.Null(reference);
        Assert.Equal(1, second!.Releases);

        Assert.Null(NamedResCache<Sheet>.get("missing"));
        var third = NamedResCache<Sheet>.get("b");
        // The registry holds one cache per type, not one per name.
        Assert.Single(CacheRegistry.Inst.caches);
        // Releases what is still cached and leaves the registry, yet a later get starts afresh.
        NamedResCache<Sheet>.destroy();
        Assert.Empty(CacheRegistry.Inst.caches);
        Assert.Equal(1, third!.Releases);
        Assert.NotSame(third, NamedResCache<Sheet>.get("b"));
    }

    [Fact]
    public void A_queue_loads_one_name_at_a_time_and_survives_broken_ones()
    {
        using var world = new TestWorld();
        var log = Ctrl.Inst.console = new LogList(8, 1000);
        Assert.True(PreloadQueue<Sheet>.isDone);
        foreach (var key in (string[])["a", "broken", "missing", "a"]) PreloadQueue<Sheet>.add(key);
        // The repeated "a" is queued once.
        Assert.Equal(3, PreloadQueue<Sheet>.count);
        var steps = 0;
        while (PreloadQueue<Sheet>.loadNext()) steps++;
        // Failed names count as loaded too, or the queue would never be done.
        Assert.Equal((3, 3, true), (steps, PreloadQueue<Sheet>.loaded, PreloadQueue<Sheet>.isDone));
        // Only the name that throws is logged; "missing" just returns false and stays silent.
        Assert.Contains("broken", Assert.Single(log.entries).text);

        PreloadQueue<Sheet>.add("b");
        Assert.False(PreloadQueue<Sheet>.isDone);
        PreloadQueue<Sheet>.rewind();
        Assert.Equal(0, PreloadQueue<Sheet>.loaded);
    }

    [Fact]
    public void Log_lines_reach_the_console_when_there_is_one()
    {
        using var world = new TestWorld();
        Log.error("lost");
        var log = Ctrl.Inst.console = new LogList(8, 100_000);
        Ctrl.Inst.errorLookup = id => $"message {id}";
        Log.desc("text");
        // Marked unique, the three calls share one entry, which keeps the last text and counts 3.
        for (var i = 0; i < 3; i++) Log.warning(5, true, "a", i);
        Assert.Equal(("message 5 >+> a >+> 2", 3), (log.newest!.text, log.newest.count));
        Log.criticalError("end");
        // The stack entry is recognised by this class's name in its text, since the rest of a
        // stack varies.
        Assert.Equal(["critical_error end", "critical_error stack", "warning message 5 >+> a >+> 2", "desc text"],
            log.entries.Select(e => $"{e.level} {(e.text.Contains(nameof(CacheTests)) ? "stack" : e.text)}"));
    }

    sealed class Sheet : NamedRes
    {
        public int Releases;

        /// <summary>
        /// Gives the three outcomes a loader must handle: an exception, a refusal and success.
        /// </summary>
        public override bool load(string key) => key == "broken" ? throw new FormatException("bad line") : key != "missing";

        public override void release() => Releases++;
    }
}
