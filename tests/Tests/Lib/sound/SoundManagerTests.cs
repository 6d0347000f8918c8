using Assets.Lib.console;
using Assets.Lib.sound;
using FxBhv = Assets.Lib.sound.fx.Bhv;

namespace Tests.Lib.sound;

public class SoundManagerTests : IDisposable
{
    readonly TestWorld test = new();
    readonly Speaker speaker = new();

    public SoundManagerTests() => test.World.Audio = speaker;

    public void Dispose() => test.Dispose();

    static SoundManager sounds => SoundManager.Inst;

    [Template("test/crowd")]
    static Node crowd() => sound(new() { UsePool = true, ReserveCount = 2 });

    [Template("test/slow")]
    static Node slow() => sound(new() { IntervalTime = 0.1f });

    static Node sound(FxBhv bhv) => new("sound") { Components = [new AudioSource { Clip = new("x", 0.3f), Volume = 0.5f }, bhv] };

    [Fact]
    public void An_effect_plays_again_when_its_interval_is_over()
    {
        Assert.NotNull(sounds.addFxGroup(1, "test/slow"));
        Assert.Null(sounds.addFxGroup(1, "test/crowd"));
        Assert.Null(sounds.addFxGroup(2, ""));
        Assert.Equal([true, false, false], [sounds.playFx(1), sounds.playFx(1), sounds.playFx(2)]);
        sounds.tick(0.06f);
        Assert.False(sounds.playFx(1));
        sounds.tick(0.06f);
        Assert.True(sounds.playFx(1));
        Assert.Single(speaker.Volumes);
    }

    [Fact]
    public void Pooled_sounds_overlap_and_are_used_again()
    {
        sounds.addFxGroup(1, "test/crowd");
        for (var i = 0; i < 3; i++) Assert.True(sounds.playFx(1));
        Assert.Equal(3, speaker.Volumes.Count);
        test.step(22);      // 0.33 seconds
        for (var i = 0; i < 3; i++) sounds.playFx(1);
        Assert.Equal(3, test.World.Scenes.findAll<FxBhv>(includeInactive: true).Count);
        sounds.stopFx(1);
        Assert.Equal([1, 2, 3], speaker.Volumes.Keys);      // the first three ended by themselves
    }

    [Fact]
    public void What_happens_to_many_shares_its_loudness()
    {
        sounds.addFxGroup(1, "test/crowd");
        sounds.addFxGroup(2, "test/slow");
        for (var i = 0; i < 10; i++) sounds.playFx(1);
        sounds.playFx(2);
        var heard = speaker.Volumes.Values.ToList();
        Assert.Equal((0.5f, 0.25f, 0.5f), (heard[0], heard[9], heard[10]));
    }

    [Fact]
    public void A_volume_reaches_every_sound_below_it_at_once()
    {
        sounds.addFxGroup(1, "test/crowd");
        sounds.addFxGroup(2, "test/slow")!.volume.factors.add(0.5f);
        sounds.playFx(1);
        sounds.playFx(2);
        Assert.Equal([0.5f, 0.25f], speaker.Volumes.Values);
        var off = sounds.fxVolume.factors.add(0);
        Assert.Equal([0, 0], speaker.Volumes.Values);
        sounds.fxVolume.factors.set(off, 1);
        Assert.Equal([0.5f, 0.25f], speaker.Volumes.Values);
    }

    [Fact]
    public void Effects_with_all_tags_load_one_a_step()
    {
        sounds.addFxGroup(1, "test/slow")!.addTags("play,boss");
        sounds.addFxGroup(2, "test/crowd")!.addTags("play");
        sounds.addFxGroup(3, "test/none")!.addTags("play");
        sounds.addFxGroup(4, "test/slow");
        var (all, boss, nothing) = (new SoundPreload("play"), new SoundPreload("boss,play"), new SoundPreload("rain"));
        foreach (var load in (SoundPreload[])[all, boss, nothing]) load.beginLoad();
        Assert.Equal((3, 1, 0), (all.totalCount, boss.totalCount, nothing.totalCount));
        Assert.True(nothing.isDone);
        Assert.False(nothing.loadStep());
        Assert.True(sounds.loadFxByTags(["play"], 1));
        Assert.Single(test.World.Scenes.findAll<FxBhv>(includeInactive: true));
        while (all.loadStep()) { }
        Assert.Equal(3, all.loadedCount);
        Assert.False(sounds.loadFxByTags(["play"], 1));
        Assert.False(sounds.playFx(3));
    }

    [Fact]
    public void A_wrong_path_of_an_interface_sound_is_logged()
    {
        Ctrl.Inst.console = new LogList(8, 1000);
        Assert.False(sounds.addUiGroup(1, "test/slow"));
        Assert.True(sounds.addUiGroup(1, "sound/ui/but_003"));
        Assert.True(sounds.playUi(1));
        Assert.False(sounds.playUi(2));
        Assert.Equal("UI Sound build error - Wrong Path", Assert.Single(Ctrl.Inst.console.entries).text);
    }
}
