namespace Tests.Engine.Audio;

public class QoaTests
{
    /// <summary>One frame of three samples, each a step of 63 above what the last ones foretell.</summary>
    [Fact]
    public void A_frame_written_by_hand_reads_as_the_format_says()
    {
        byte[] file =
        [
            .. "qoaf"u8, 0, 0, 0, 3,
            1, 0, 0xAC, 0x44, 0, 3, 0, 32,
            0, 0, 0, 0, 0, 0, 0, 0,
            0, 0, 0, 0, 0xE0, 0, 0x40, 0,
            0x40, 0, 0, 0, 0, 0, 0, 0,
        ];
        var reader = new QoaReader(new MemoryStream(file));
        Assert.Equal((1, 44100, 3), (reader.Channels, reader.Rate, reader.Length));
        Assert.Equal([63, 63, 189, 189, 378, 378], reader.readAll());
    }

    [Theory]
    [InlineData(1, 5120)]
    [InlineData(1, 12345)]
    [InlineData(2, 7001)]
    public void What_was_packed_sounds_like_before(int channels, int length)
    {
        var samples = new short[length * channels];
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)(i / channels) / 44100;
            samples[i] = (short)(9000 * MathF.Sin(time * 2765 + i % channels) + 4000 * MathF.Sin(time * 15000));
        }
        var heard = new QoaReader(new MemoryStream(Qoa.encode(samples, channels, 44100))).readAll();
        Assert.Equal(length * 2, heard.Length);
        double signal = 0, noise = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var off = samples[i] - heard[i / channels * 2 + i % channels];
            (signal, noise) = (signal + samples[i] * samples[i], noise + off * off);
        }
        Assert.InRange(10 * Math.Log10(signal / noise), 40, 200);
    }

    [Fact]
    public void Reading_can_begin_in_the_middle()
    {
        var samples = new short[4 * QoaReader.FrameLength];
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)(i / QoaReader.FrameLength * 1000);
        var reader = new QoaReader(new MemoryStream(Qoa.encode(samples, 1, 44100)));
        var frame = new short[2 * QoaReader.FrameLength];
        reader.seek(2 * QoaReader.FrameLength + 7);
        reader.read(frame);
        Assert.InRange(frame[^1], 1950, 2050);
        reader.seek(samples.Length);
        reader.read(frame);
        Assert.InRange(frame[^1], -50, 50);
    }
}
