/*
 * Checks that system fonts are found by exact name and shared per name and size. FakeFonts is put
 * into the world before the cache is first asked; it counts how often the names are fetched.
 */
using Assets.Lib.font;

namespace Tests.Lib.font;

public class OsFontCacheTests
{
    [Fact]
    public void Fonts_are_shared_by_name_and_size()
    {
        using var world = new TestWorld();
        var system = new FakeFonts();
        world.World.SystemFonts = system;
        var cache = OsFontCache.Inst;

        Assert.False(cache.isInstalled("Sans"));
        system.installed = ["Sans"];
        Assert.True(cache.isInstalled("Sans"));
        Assert.False(cache.isInstalled("sans"));
        // Three questions took two fetches: the null of the first was not remembered, the list of
        // the second was, and it answered "sans" too.
        Assert.Equal(2, system.asked);

        var font = cache.getFont("Sans", 12)!;
        Assert.Same(font, cache.getFont("Sans", 12));
        Assert.NotSame(font, cache.getFont("Sans", 14));
        Assert.Null(cache.getFont("Serif", 12));
        Assert.True(cache.releaseFont(font));
        Assert.False(cache.releaseFont(font));
        // A released font has left the cache, so the same name and size now build a new one.
        Assert.NotSame(font, cache.getFont("Sans", 12));
    }

    sealed class FakeFonts : ISystemFonts
    {
        public string[]? installed;
        public int asked;

        public string[]? names()
        {
            asked++;
            return installed;
        }

        public InstalledFont? create(string name, int size) => installed!.Contains(name) ? new([name]) : null;
    }
}
