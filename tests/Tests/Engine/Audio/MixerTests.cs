namespace Tests.Engine.Audio;

public class MixerTests
{
    static readonly Sound tone = new("tone", 0.1f), music = new("music", 10), missing = new("missing", 1);

    /// <summary>Both are a steady height of half of full scale.</summary>
    readonly Mixer mixer = new(path => path == "missing" ? null : new MemoryStream(Qoa.encode([.. Enumerable.Repeat((short)16384, path == "tone" ? 4410 : 441000)], 1, 44100, loops: path == "music")));

    [Fact]
    public void Sounds_add_up_and_end()
    {
        mixer.start(tone, 0.5f, loop: false);
        mixer.start(tone, 0.25f, loop: false);
        Assert.Equal(0, mixer.start(missing, 1, loop: false));
        Assert.Equal(0.375f, heard(4000)[^1], 0.01f);
        Assert.Equal(0, heard(1000)[^1]);
    }

    [Fact]
    public void A_faster_sound_is_shorter()
    {
        mixer.start(tone, 1, loop: false, speed: 1.25f);
        var output = heard(4000);
        Assert.Equal((0.5f, 0), (output[3500 * 2], output[3600 * 2]), (a, b) => Math.Abs(a.Item1 - b.Item1) < 0.01f && a.Item2 == b.Item2);
    }

    [Fact]
    public void Nothing_jumps()
    {
        var handle = mixer.start(music, 1, loop: true);
        var all = new List<float>(heard(4000));
        mixer.setVolume(handle, 0.2f);
        all.AddRange(heard(4000));
        mixer.pause(true);
        all.AddRange(heard(6000));
        Assert.Equal(0, all[^1], 0.001f);
        mixer.pause(false);
        all.AddRange(heard(4000));
        Assert.Equal(0.1f, all[^1], 0.005f);
        mixer.stop(handle);
        all.AddRange(heard(40000));
        Assert.Equal(0, all[^1], 0.001f);
        for (var i = 2; i < all.Count; i++) Assert.InRange(MathF.Abs(all[i] - all[i - 2]), 0, 0.01f);
    }

    [Fact]
    public void Music_goes_on_over_its_end()
    {
        mixer.start(music, 1, loop: true);
        heard(440000);
        Assert.All(heard(2000), x => Assert.Equal(0.5f, x, 0.01f));
    }

    [Fact]
    public void The_oldest_sound_gives_way_and_the_sum_stays_below_full_scale()
    {
        var first = mixer.start(music, 1, loop: true);
        for (var i = 0; i < Mixer.MostSounds + 20; i++)
        {
            mixer.start(tone, 1, loop: false);
            heard(1);
        }
        Assert.All(heard(4000), x => Assert.InRange(x, 0, 1));
        heard(4000);
        mixer.setVolume(first, 0.5f);
        Assert.Equal(0.25f, heard(4000)[^1], 0.01f);
    }

    [Fact]
    public void Sounds_dont_wait_for_a_device_that_was_away()
    {
        mixer.start(music, 0.5f, loop: true);
        for (var i = 0; i < 1000; i++) mixer.start(tone, 0.02f, loop: false);
        Assert.Equal(0.01f, heard(4)[0], 0.001f);
        Assert.Equal(0.25f, heard(8000)[^1], 0.01f);
    }

    float[] heard(int frames)
    {
        var output = new float[frames * 2];
        mixer.read(output);
        return output;
    }
}
