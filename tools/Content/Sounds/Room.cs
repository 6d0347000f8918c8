namespace Content.Sounds;

/// <summary>The small wooden room in which everything plays: echoes that come back ever denser and duller.</summary>
sealed class Room
{
    static readonly int[] walls = [1116, 1277, 1422, 1617], corners = [556, 341];

    /// <summary>The right ear stands a little further from every wall.</summary>
    readonly Side left = new(0), right = new(23);

    /// <summary>Answers for both ears what the room makes of a sound.</summary>
    public (float Left, float Right) next(float x) => (left.next(x), right.next(x));

    sealed class Side(int further)
    {
        readonly Echo[] echoes = [.. walls.Select(w => new Echo(w + further))];
        readonly Blur[] blurs = [.. corners.Select(c => new Blur(c + further))];

        public float next(float x)
        {
            var sum = 0f;
            foreach (var echo in echoes) sum += echo.next(x);
            foreach (var blur in blurs) sum = blur.next(sum);
            return sum * 0.25f;
        }
    }

    sealed class Echo(int length)
    {
        const float back = 0.74f, dull = 0.35f;
        readonly float[] line = new float[length];
        int at;
        float last;

        public float next(float x)
        {
            var heard = line[at];
            last = heard + (last - heard) * dull;
            line[at] = x + last * back;
            if (++at == line.Length) at = 0;
            return heard;
        }
    }

    sealed class Blur(int length)
    {
        readonly float[] line = new float[length];
        int at;

        public float next(float x)
        {
            var old = line[at];
            line[at] = x + old * 0.5f;
            if (++at == line.Length) at = 0;
            return old - x;
        }
    }
}
