/*
 * Measures packed sounds as a text table and draws their spectra on one sheet. Both ways get their
 * samples from sounds(), which decodes each match to a left and a right channel. measure() leaves
 * the loudness to Loudness; draw() first finds a place for each sound, then paint() runs
 * transform() once for every pixel column and colours the result.
 */
using System.Globalization;
using SkiaSharp;

namespace Content.Sounds;

/// <summary>Shows packed sounds to people who can't hear them right now: a table of measures, and a picture of their tones.</summary>
static class Hearing
{
    /// <summary>
    /// The window must stay a power of two for transform(), and the highest frequency below half of
    /// Synth.Rate, above which the bins only mirror the lower ones.
    /// </summary>
    const int sheetWidth = 1600, rowHeight = 150, labelHeight = 16, window = 4096;
    const float lowest = 50, highest = 16000;

    /// <summary>Measures all sounds whose path begins with this.</summary>
    public static void measure(PackedContent content, string start, TextWriter to)
    {
        to.WriteLine($"{"",-32}{"seconds",8}{"peak dB",9}{"loudness",9}{"start",8}{"end",8}{"seam",7}");
        foreach (var (path, left, right) in sounds(content, start))
        {
            // The path decides the measure: music is averaged without its quiet passages, anything
            // else counts by its loudest tenth of a second.
            var isMusic = path.StartsWith("music/");
            var peak = Math.Max(left.Max(MathF.Abs), right.Max(MathF.Abs));
            var loudness = isMusic ? Loudness.ofMusic(left, right) : Loudness.ofSound(left, right);
            to.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{path,-32}{(float)left.Length / Synth.Rate,8:0.00}{decibels(peak),9:0.0}{loudness,9:0.0}{decibels(left[0]),8:0}{decibels(left[^1]),8:0}{(isMusic ? $"{seam(left):0.00}" : "-"),7}"));
        }
    }

    /// <summary>Draws how loud each pitch is over the time: octaves upwards, brighter is louder.</summary>
    public static void draw(PackedContent content, string start, string file, float pixelsPerSecond)
    {
        var all = sounds(content, start).ToList();
        // Without a match no file is written.
        if (all.Count == 0) return;
        // Layout and painting both use this width, which includes a gap of 6 pixels. 2 seconds at
        // 200 pixels a second take 406; a longer sound is cut off at the sheet's edge.
        int widthOf(float[] sound) => Math.Min(sheetWidth, Math.Max(170, (int)(sound.Length / (float)Synth.Rate * pixelsPerSecond)) + 6);
        var places = new List<(int X, int Y)>();
        var (right, top) = (0, 0);
        foreach (var (_, sound, _) in all)
        {
            // No sound is wider than the sheet, so one always fits at the start of a new row.
            if (right + widthOf(sound) > sheetWidth) (right, top) = (0, top + rowHeight + labelHeight);
            places.Add((right, top));
            right += widthOf(sound);
        }
        using var bitmap = new SKBitmap(sheetWidth, top + rowHeight + labelHeight);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(new SKColor(60, 60, 80));
            using var data = SKData.CreateCopy(content.bytes("fonts/round_outlines"));
            using var font = new SKFont(SKTypeface.FromData(data), 12);
            using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
            for (var i = 0; i < all.Count; i++)
            {
                var (x, y) = places[i];
                canvas.DrawText(all[i].Path, x + 2, y + 12, SKTextAlign.Left, font, ink);
                // paint() sets pixels in the bitmap directly, past the canvas, so the text has to
                // be in there first.
                canvas.Flush();
                paint(bitmap, all[i].Left, x, y + labelHeight, widthOf(all[i].Left) - 6, pixelsPerSecond);
            }
        }
        using var stream = File.Create(file);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 90);
    }

    static IEnumerable<(string Path, float[] Left, float[] Right)> sounds(PackedContent content, string start)
    {
        foreach (var path in content.Paths.Where(p => p.StartsWith(start) && content.sound(p) != null).Order(StringComparer.Ordinal))
        {
            var samples = new QoaReader(content.open(path)!).readAll();
            // Samples alternate between left and right: side(0) takes 0, 2, 4 and side(1) takes 1,
            // 3, 5. The division brings 16 bits to -1 to 1.
            float[] side(int first) => [.. Enumerable.Range(0, samples.Length / 2).Select(i => samples[i * 2 + first] / 32768f)];
            yield return (path, side(0), side(1));
        }
    }

    /// <summary>The step from the last sample to the first, against the largest step near it: above 1 it would click.</summary>
    static float seam(float[] sound)
    {
        // Keeps silence from dividing by zero.
        var most = 1e-6f;
        // Looks at both ends and needs at least 2000 samples. If the seam steps by 0.02 and the
        // largest step near it is 0.05, the answer is 0.4.
        for (var i = 1; i < 2000; i++) most = Math.Max(most, Math.Max(MathF.Abs(sound[i] - sound[i - 1]), MathF.Abs(sound[^i] - sound[^(i + 1)])));
        return MathF.Abs(sound[0] - sound[^1]) / most;
    }

    static void paint(SKBitmap bitmap, float[] sound, int x, int y, int width, float pixelsPerSecond)
    {
        // Used again for each column; transform() leaves its result in them, so both are filled
        // anew, im with zeros.
        var (re, im) = (new float[window], new float[window]);
        for (var column = 0; column < width; column++)
        {
            var middle = (int)(column / pixelsPerSecond * Synth.Rate);
            for (var i = 0; i < window; i++)
            {
                // The window is centred on the column's time, so it reaches past both ends of the
                // sound, where silence stands in.
                var at = middle - window / 2 + i;
                // Fades the stretch in and out, since hard edges would smear each tone over all
                // pitches.
                re[i] = at >= 0 && at < sound.Length ? sound[at] * (0.5f - 0.5f * MathF.Cos(MathF.Tau * i / window)) : 0;
                im[i] = 0;
            }
            transform(re, im);
            for (var row = 0; row < rowHeight; row++)
            {
                // Equal steps in height are equal musical intervals: row 0 is 16000 Hz, row 75
                // about 894 Hz.
                var bin = (int)(lowest * MathF.Pow(highest / lowest, 1 - (float)row / rowHeight) * window / Synth.Rate);
                // Ends where the row above begins, but takes at least one bin, because low rows
                // lie closer together than the bins.
                var next = Math.Max(bin + 1, (int)(lowest * MathF.Pow(highest / lowest, 1 - (row - 1f) / rowHeight) * window / Synth.Rate));
                var power = 0f;
                for (var b = bin; b < next; b++) power = Math.Max(power, re[b] * re[b] + im[b] * im[b]);
                // The fade leaves a full sine at a quarter of the window, which 4 / window undoes.
                // Then -90 dB is dark, -50 dB half and -10 dB full.
                bitmap.SetPixel(x + column, y + row, color(Math.Clamp((decibels(MathF.Sqrt(power) * 4 / window) + 90) / 80, 0, 1)));
            }
        }
    }

    /// <summary>
    /// Red rises first, green later, and blue swells in between: from dark blue at 0 to yellow at
    /// 1.
    /// </summary>
    static SKColor color(float level) =>
        new((byte)(255 * Math.Clamp(level * 2.2f - 0.5f, 0, 1)), (byte)(255 * Math.Clamp(level * 2.2f - 1.1f, 0, 1)), (byte)(40 + 160 * level * (1 - level) * 3 * level));

    /// <summary>
    /// The lower bound makes silence -100 dB instead of minus infinity.
    /// </summary>
    static float decibels(float size) => 20 * MathF.Log10(MathF.Max(1e-5f, MathF.Abs(size)));

    /// <summary>The frequencies of a stretch whose length is a power of two, in place.</summary>
    static void transform(float[] re, float[] im)
    {
        var n = re.Length;
        for (int i = 1, j = 0; i < n; i++)
        {
            // j counts along with i but with its bits reversed: for n = 8, i = 1 meets j = 4 and i
            // = 3 meets j = 6. Swapping only if i < j moves each pair once.
            var bit = n >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (re[i], re[j], im[i], im[j]) = (re[j], re[i], im[j], im[i]);
        }
        // Joins neighbouring spectra of half the size into one, until a single one spans
        // everything; this relies on the reversed order from above.
        for (var size = 2; size <= n; size *= 2)
            for (var k = 0; k < size / 2; k++)
            {
                var (sin, cos) = MathF.SinCos(-MathF.Tau * k / size);
                for (var i = k; i < n; i += size)
                {
                    var j = i + size / 2;
                    // The turned value is kept aside, and place j is written before i, because
                    // both results need the old value at i.
                    var (x, y) = (re[j] * cos - im[j] * sin, re[j] * sin + im[j] * cos);
                    (re[j], im[j]) = (re[i] - x, im[i] - y);
                    (re[i], im[i]) = (re[i] + x, im[i] + y);
                }
            }
    }
}
