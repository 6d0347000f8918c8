using Assets.Lib.sound;
using BgmBhv = Assets.Lib.sound.bgm.Bhv;

namespace Tests.Lib.sound;

public class MusicTests : IDisposable
{
    readonly TestWorld test = new();
    readonly Speaker speaker = new();
    readonly Node day = music("day"), night = music("night");

    public MusicTests()
    {
        test.World.Audio = speaker;
        test.load(new Node { Children = [day, night] });
    }

    public void Dispose() => test.Dispose();

    static MusicPlayer player => SoundManager.Inst.bgm;

    static Node music(string name) => new(name) { Active = false, Components = [new AudioSource { Clip = new(name, 90), Volume = 0.5f }, new BgmBhv()] };

    [Fact]
    public void One_piece_fades_into_the_next_and_back()
    {
        Assert.True(player.playMusic("day", 0.5f, destroyOld: false));
        Assert.Equal(0, speaker.Volumes[1]);
        test.World.frame(0.25f);
        Assert.Equal(0.25f, speaker.Volumes[1]);
        test.World.frame(0.3f);
        Assert.Equal(0.5f, speaker.Volumes[1]);
        Assert.False(player.playMusic("day", 0.5f, destroyOld: false));
        Assert.False(player.playMusic("dawn", 0.5f, destroyOld: false));

        Assert.True(player.playMusic("night", 1, destroyOld: false));
        SoundManager.Inst.musicVolume.factors.add(0.5f);
        test.World.frame(0.25f);
        Assert.Equal([0.375f, 0.0625f], speaker.Volumes.Values);
        test.World.frame(1);
        Assert.False(day.Active);
        Assert.Equal([2], speaker.Volumes.Keys);
        Assert.True(player.playMusic("day", 0, destroyOld: true));
        test.World.frame(0.1f);
        Assert.True(night.IsDestroyed);
    }

    [Fact]
    public void Music_goes_on_where_it_stopped()
    {
        player.playMusic("day", 0, destroyOld: false);
        test.step(200);
        player.playMusic("night", 0, destroyOld: false);
        Assert.Equal(0, speaker.From);
        test.step(100);
        player.playMusic("day", 0, destroyOld: false);
        Assert.Equal(3, speaker.From, 0.05f);
        test.World.pause(true);
        Assert.True(speaker.IsPaused);
    }

    [Fact]
    public void Stopped_music_is_forgotten_and_a_scene_takes_its_own_along()
    {
        player.stopMusic(1, destroyOld: false);
        player.playMusic("day", 0, destroyOld: false);
        test.load(new Node { Children = [music("day")] });
        Assert.Null(player.current);
        Assert.True(player.playMusic("day", 0, destroyOld: false));
        player.stopMusic(0, destroyOld: true);
        Assert.Null(player.current);
        Assert.False(player.playMusicTemplate(null, 0, destroyOld: false));
        Assert.True(player.playMusicTemplate(() => music("song"), 0, destroyOld: false));
        test.load(new Node());
        Assert.Equal("song", player.current?.Name);
    }
}
