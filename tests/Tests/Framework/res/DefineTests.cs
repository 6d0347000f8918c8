/*
 * Checks how sprite sheets and the definitions of figures and effects are loaded, first from
 * made-up content and at the end from the packed content. `fill` puts a `FakeContent` and a fresh
 * log in place and has to run before the first load, since loaders read both from shared places.
 * Tests then ask `SprMap` or `NamedResCache` for a name and compare what was read, what was logged
 * and what a release leaves behind.
 */
using System.Text;
using Assets.Framework.res;
using Assets.Lib.console;

namespace Tests.Framework.res;

public class DefineTests
{
    [Fact]
    public void A_sheet_is_cut_by_its_frame_list()
    {
        using var world = new TestWorld();
        // A line is a name, " = " and four numbers. The name may itself contain " = ", so the last
        // one divides, and a further number is ignored. "broken" lacks the sign and "gap" has an
        // empty field between two spaces; both must throw.
        var log = fill(world, new() { ["a"] = "run_0 = 0 0 64 32\nodd = name = 64 96 32 32 9", ["broken"] = "run 0 0 64 32", ["gap"] = "run = 0  0 64 32" }, "a", "b", "broken", "gap");

        var sheet = new SprMap("a");
        Assert.Equal([new("run_0", 0, 0, 64, 32), new("odd = name", 64, 96, 32, 32)], sheet.frames!);
        // The pixels per unit match the frame's width: 32 here, 256 for the uncut picture below.
        Assert.Equal((new Rect(64, 96, 32, 32), 32f), (sheet.sprites![1].Region, sheet.sprites[1].PixelsPerUnit));
        sheet.release();
        Assert.False(sheet.hasSprites);

        // Without a frame list the whole picture becomes a single sprite.
        var whole = new SprMap("b");
        Assert.Null(whole.frames);
        Assert.Equal((new Vector2(256, 128), 256f), (whole.sprites![0].Size, whole.sprites[0].PixelsPerUnit));

        Assert.Throws<FormatException>(() => new SprMap("broken"));
        Assert.Throws<FormatException>(() => new SprMap("gap"));
        // A missing picture is logged and leaves an empty sheet, whereas a malformed list throws.
        Assert.False(new SprMap("none").hasSprites);
        Assert.Equal("tex load failed: none", log.newest!.text);
    }

    [Fact]
    public void Units_read_their_measures_and_motions()
    {
        using var world = new TestWorld();
        var log = fill(world, new()
        {
            ["play/monster/moth/define"] = """
                {"size": {"x": 80, "y": 60}, "scale": {"x": 0.5, "y": 0.5}, "idle": {"interval_time": 0.1, "loop": true, "idle_ani": "idle_float"},
                 "dead": {"interval_time": 0.2, "idle_ani": "Idle"}}
                """,
            ["play/mercen/guard/define"] = """{"dynamic_asset": true}""",
        }, "play/monster/moth/idle");

        var moth = NamedResCache<MonsterSprDefine>.get("moth")!;
        var idle = moth.clip(UnitAniKind.idle)!;
        Assert.Equal((-1, new Vector2(80, 60), new Vector2(0.5f)), (moth.look, moth.size, moth.scale));
        // The path of the sheet comes from the motion's name: "idle" finds play/monster/moth/idle.
        Assert.Equal((0.1f, true, IdleVariant.idle_float, true), (idle.interval_time, idle.loop, idle.idle_ani, idle.spr_map!.hasSprites));
        // A missing sheet doesn't fail the unit.
        Assert.Equal((IdleVariant.idle, false), (moth.clip(UnitAniKind.dead)!.idle_ani, moth.clip(UnitAniKind.dead)!.spr_map!.hasSprites));
        Assert.False(moth.has(UnitAniKind.move));

        var guard = NamedResCache<MercenSprDefine>.get("guard")!;
        // `dynamic_asset` makes the unit ready without a single clip.
        Assert.Equal((1, true, null), (guard.look, guard.ready, guard.clip(UnitAniKind.idle)));

        // Releases the very object that was handed out, so `moth` is no longer usable afterwards.
        NamedResCache<MonsterSprDefine>.releaseAll();
        Assert.False(moth.ready);
        // A name without a definition gives null and a log entry instead of an exception.
        Assert.Null(NamedResCache<BarrierSprDefine>.get("wall"));
        Assert.Equal("play/enemy_barrier/wall has no define", log.newest!.text);
    }

    [Fact]
    public void A_skin_holds_the_bow_in_each_frame_and_may_share_the_common_definition()
    {
        using var world = new TestWorld();
        fill(world, new()
        {
            ["g/hero_skin/common_define"] = """
                {"run": {"interval_time": 0.08, "loop": true, "bow": {"offset": [1, 2, 3], "frame_default": {"scale": [2, 2, 2]}, "frames": [{"position": [1, 0, 0]}, {"scale": [1, 1, 1]}]}}}
                """,
        }, "g/hero_skin/fox/run");

        // "fox" has a picture but no definition of its own, so the common one supplies the motion.
        var run = NamedResCache<HeroSkinSprDefine>.get("fox")!.clip(HeroAniKind.run)!;

        Assert.True(run.spr_map!.hasSprites);
        // A frame takes what it leaves out from `frame_default`: the first has its own position
        // and the default scale of 2, the second its own scale of 1. What neither names is zero.
        Assert.Equal(new Vector3(1, 2, 3), run.bow_data!.offset);
        Assert.Equal([(new Vector3(2), Vector3.Zero, Vector3.UnitX), (Vector3.One, Vector3.Zero, Vector3.Zero)],
            run.bow_data.frames!.Select(f => (f.scale, f.rotation, f.position)));
    }

    [Fact]
    public void An_effect_tells_once_that_it_was_released()
    {
        using var world = new TestWorld();
        fill(world, new() { ["play/spr_fx/hit/define"] = """{"sprs_count": 2, "run_time": 0.5, "size": {"width": 30, "height": 20}}""" },
            "play/spr_fx/hit/0", "play/spr_fx/hit/1");
        // `sprs_count` of 2 makes the effect load the sheets "0" and "1" from its folder.
        var hit = NamedResCache<FxSprDefine>.get("hit")!;
        Assert.All(hit.sheets!, s => Assert.True(s.hasSprites));
        Assert.Equal((0.5f, new Vector2(30, 20)), (hit.runTime, hit.size));

        var told = new List<object>();
        hit.onRelease += () => told.Add("plain");
        hit.onReleaseDefine += told.Add;
        // The second release must stay silent. The plain event comes before the one that passes
        // the definition.
        hit.release();
        hit.release();
        Assert.Equal(["plain", hit], told);
    }

    /// <summary>
    /// Names are matched by exact case. "max" marks the end of the kinds and is no motion, and null
    /// gives `none`, which turns back into null.
    /// </summary>
    [Theory]
    [InlineData("idle", UnitAniKind.idle)]
    [InlineData("defend", UnitAniKind.defend)]
    [InlineData("Idle", UnitAniKind.none)]
    [InlineData("max", UnitAniKind.none)]
    [InlineData(null, UnitAniKind.none)]
    public void Motions_have_names(string? name, UnitAniKind kind)
    {
        Assert.Equal(kind, UnitAniKind.kind(name));
        Assert.Equal(kind == UnitAniKind.none ? null : name, UnitAniKind.name(kind));
    }

    /// <summary>Every figure that ships can be shown, and the hero has all motions with as many bows as frames.</summary>
    [Fact]
    public void All_packed_figures_load()
    {
        using var world = new TestWorld();
        // Declared after the world and therefore disposed before it.
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        var log = Ctrl.Inst.console = new LogList(8, 1000);
        foreach (var path in content.Paths.Where(p => p.EndsWith("/define")))
        {
            // "play/monster/moth/define" gives "moth". The path needs a folder, a kind and a name
            // before "/define", or the indexing throws. The common definition of the hero ends in
            // "_define" and so isn't among these paths.
            var name = path.Split('/', 3)[2][..^"/define".Length];
            if (path.StartsWith("play/monster/")) check(NamedResCache<MonsterSprDefine>.get(name)!);
            else if (path.StartsWith("play/mercen/")) check(NamedResCache<MercenSprDefine>.get(name)!);
            else if (path.StartsWith("play/enemy_barrier/")) check(NamedResCache<BarrierSprDefine>.get(name)!);
            else if (path.StartsWith("play/spr_fx/")) Assert.True(NamedResCache<FxSprDefine>.get(name)!.sheets![0].hasSprites, path);
            else if (path.StartsWith("g/hero_skin/"))
                for (var kind = HeroAniKind.idle; kind < HeroAniKind.max; kind++)
                {
                    var clip = NamedResCache<HeroSkinSprDefine>.get(name)!.clip(kind)!;
                    // A bow is looked up by frame, so a differing count would leave frames without
                    // a bow or bows without a frame.
                    Assert.Equal(clip.spr_map!.sprites!.Length, clip.bow_data!.frames!.Length);
                }
        }
        // Missing pictures are logged rather than thrown, so this catches what the checks above
        // don't look at.
        Assert.Empty(log.entries);

        static void check(UnitSprDefine unit) => Assert.True(unit.ready && unit.has(UnitAniKind.idle) && unit.size.X > 20 && unit.size.Y > 20);
    }

    /// <summary>
    /// Returns the new log so that a test can read what its loads reported; entries of earlier
    /// tests are gone with the old one.
    /// </summary>
    static LogList fill(TestWorld world, Dictionary<string, string> texts, params string[] pictures)
    {
        world.World.Resources.Content = new FakeContent(texts, pictures);
        return Ctrl.Inst.console = new LogList(8, 1000);
    }

    /// <summary>Texts by path, and pictures that are all 256 x 128.</summary>
    sealed class FakeContent(Dictionary<string, string> texts, string[] pictures) : IContent
    {
        /// <summary>
        /// Null tells the loader that nothing lies at this path.
        /// </summary>
        public byte[]? bytes(string path) => texts.TryGetValue(path, out var text) ? Encoding.UTF8.GetBytes(text) : null;

        public Sprite? sprite(string path) => pictures.Contains(path) ? new() { Region = new(0, 0, 256, 128), Size = new(256, 128) } : null;

        public Sound? sound(string path) => null;
    }
}
