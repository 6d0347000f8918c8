namespace Engine;

/// <summary>A letter as a large picture: a byte of coverage a pixel, top row first. Left and top are seen from the pen on the base line.</summary>
public readonly record struct GlyphPicture(byte[] Coverage, int Width, int Height, int Left, int Top);

/// <summary>A letter as a distance field, top row first. Left and bottom, in texels, are seen from the pen on the base line.</summary>
public readonly record struct GlyphField(byte[] Texels, int Width, int Height, int Left, int Bottom);

/// <summary>
/// Turns the picture of a letter into the distances from its edge, from which any size, outline and blur can be
/// drawn. The packer and the running game make their letters here, so that both look the same.
/// </summary>
public static class DistanceField
{
    /// <summary>Texels that the font size takes up.</summary>
    public const int Em = 64;

    /// <summary>How far the field reaches, in texels: outwards for outlines, inwards for the smooth edge of small letters.</summary>
    public const int Outside = 14, Inside = 4;

    /// <summary>Pixels of the picture for each texel and direction.</summary>
    public const int Oversampling = 4;

    /// <summary>The font size in pixels at which letters are to be pictured.</summary>
    public const int PictureEm = Em * Oversampling;

    const float far = 1e12f;

    /// <summary>The value of the field <paramref name="texels"/> outside the letter's edge.</summary>
    public static float valueAt(float texels) => (Outside - texels) / (Outside + Inside);

    public static GlyphField from(in GlyphPicture picture)
    {
        var left = floor(picture.Left) - Outside;
        var top = -floor(-picture.Top) + Outside;
        var width = -floor(-(picture.Left + picture.Width)) + Outside - left;
        var height = top - (floor(picture.Top - picture.Height) - Outside);
        var w = width * Oversampling;
        var h = height * Oversampling;

        // Squared distances from each pixel to the letter and to the paper; pixels on the edge know by their
        // coverage how far it is.
        var toLetter = new float[w * h];
        var toPaper = new float[w * h];
        Array.Fill(toLetter, far);
        var firstX = picture.Left - left * Oversampling;
        var firstY = top * Oversampling - picture.Top;
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < picture.Width; x++)
            {
                var coverage = picture.Coverage[y * picture.Width + x] / 255f;
                if (coverage == 0) continue;
                var i = (firstY + y) * w + firstX + x;
                var outside = Math.Max(0, 0.5f - coverage);
                var inside = Math.Max(0, coverage - 0.5f);
                toLetter[i] = outside * outside;
                toPaper[i] = coverage == 1 ? far : inside * inside;
            }
        spread(toLetter, w, h);
        spread(toPaper, w, h);

        var texels = new byte[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                // A texel's middle lies between four pixels.
                var i = (y * Oversampling + Oversampling / 2 - 1) * w + x * Oversampling + Oversampling / 2 - 1;
                var distance = (at(i) + at(i + 1) + at(i + w) + at(i + w + 1)) / (4 * Oversampling);
                texels[y * width + x] = (byte)(Math.Clamp(valueAt(distance), 0, 1) * 255 + 0.5f);
            }
        return new(texels, width, height, left, top - height);

        float at(int i) => MathF.Sqrt(toLetter[i]) - MathF.Sqrt(toPaper[i]);
    }

    static int floor(int pixels) => (int)Math.Floor(pixels / (double)Oversampling);

    /// <summary>Replaces each value by the smallest sum of a value and the squared way to it: along columns, then along rows.</summary>
    static void spread(float[] grid, int width, int height)
    {
        var length = Math.Max(width, height);
        var line = new float[length];
        var apex = new int[length];
        var from = new float[length + 1];
        for (var x = 0; x < width; x++) spread(grid, x, width, height, line, apex, from);
        for (var y = 0; y < height; y++) spread(grid, y * width, 1, width, line, apex, from);
    }

    /// <summary>One line: the lower envelope of a parabola on each value. <paramref name="from"/> tells where each one of the envelope begins.</summary>
    static void spread(float[] grid, int start, int step, int count, float[] line, int[] apex, float[] from)
    {
        for (var i = 0; i < count; i++) line[i] = grid[start + i * step];
        var last = 0;
        apex[0] = 0;
        from[0] = float.NegativeInfinity;
        from[1] = float.PositiveInfinity;
        for (var i = 1; i < count; i++)
        {
            float meet;
            do
            {
                var a = apex[last];
                meet = (line[i] - line[a] + (float)i * i - (float)a * a) / (2 * (i - a));
            }
            while (meet <= from[last] && --last >= 0);
            last++;
            apex[last] = i;
            from[last] = meet;
            from[last + 1] = float.PositiveInfinity;
        }
        for (int i = 0, k = 0; i < count; i++)
        {
            while (from[k + 1] < i) k++;
            var way = i - apex[k];
            grid[start + i * step] = line[apex[k]] + way * way;
        }
    }
}
