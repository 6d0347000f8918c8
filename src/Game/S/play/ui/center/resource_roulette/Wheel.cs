namespace Assets.S.play.ui.center.resource_roulette;

/// <summary>The wheel itself: sectors as wide as their chances, under a feather that clicks from peg to peg.</summary>
sealed class Wheel : LivingWidget
{
    /// <summary>Units; the drawings were made for a wheel of <see cref="drawnRadius"/>.</summary>
    const float radius = 104, drawnRadius = 196;

    /// <summary>Degrees a second while nobody has stopped it.</summary>
    const float speed = 540;

    /// <summary>Seconds in which it runs out, and the shortest way for that without braking twice.</summary>
    const float runOut = 0.8f, leastWay = speed * runOut / 3;

    /// <summary>Degrees by which a peg pushes the feather, and the part of that which it loses in a second.</summary>
    const float kick = 16, swing = 9;

    /// <summary>Chances below this have their words on a pennant outside.</summary>
    const float thin = 0.045f;

    static readonly Color[] colors = [.. new[] { "F0A830", "D8452F", "2F9C94", "545A96", "C08F2E", "7A4466", "6F9149", "B0552B" }.Select(Color.hex)];

    // The winner is laid over its neighbours and the rim, below the words.
    readonly Node disc = new(), ground = new(), front = new(), words = new();
    readonly Image feather;
    readonly List<Sector> sectors = [];
    float turned;
    float push;
    (float From, float Way, float Time)? ending;
    Sector? winner;
    Action? stopped;

    /// <param name="x">Its middle.</param>
    public Wheel(float x, float y)
    {
        Box = new(x, y, 0, 0);
        addChild(disc);
        foreach (var layer in new[] { ground, front, words }) disc.addChild(layer);
        // It hangs from its quill.
        feather = addChild(new Image { Path = "props/wheel_feather", Pivot = new(0.5f, 0.9f), Box = new(-26, -165, 52, 83) });
    }

    public bool IsTurning { get; private set; }

    public static Color colorOf(int index) => colors[index % colors.Length];

    public void build(IReadOnlyList<RouletteElement> elements)
    {
        foreach (var layer in disc.Children)
            foreach (var old in layer.Children) old.destroy();
        sectors.Clear();
        float total = elements.Sum(element => element.perMille), end = 0;
        foreach (var element in elements)
        {
            var share = total > 0 ? element.perMille / total : 1f / elements.Count;
            end += share;
            sectors.Add(new(element.id, end - share, share, colorOf(sectors.Count)));
        }
        foreach (var sector in sectors) ground.addChild(sector.Face);
        foreach (var sector in sectors) ground.addChild(picture("wheel_spoke", 12, 400, sector.From));
        ground.addChild(picture("wheel_rim", 512, 512, 0));
        foreach (var (sector, element) in sectors.Zip(elements)) words.addChild(sector.write(element.title));
    }

    public void spin() => (IsTurning, ending, winner) = (true, null, null);

    /// <summary>Lets it run out until the feather points at that outcome.</summary>
    public void stopAt(int id, Action stopped)
    {
        winner = sectors.Find(sector => sector.Id == id);
        if (winner == null) return;
        this.stopped = stopped;
        // Not always on the middle of the sector.
        var place = winner.From + winner.Share * (0.25f + 0.5f * (turned * 0.618f % 1));
        var way = (360 * (1 - place) - turned % 360 + 720 - leastWay) % 360 + leastWay;
        ending = (turned, way, 0);
    }

    static Image picture(string name, float width, float height, float at)
    {
        const float scale = radius / drawnRadius;
        return new() { Path = "props/" + name, Box = new(-width * scale / 2, -height * scale / 2, width * scale, height * scale), Angle = -360 * at };
    }

    protected override void advance(float dt)
    {
        if (IsTurning)
        {
            var before = turned;
            if (ending is var (from, way, time))
            {
                time = MathF.Min(time + dt, runOut);
                ending = (from, way, time);
                turned = from + glide(time / runOut, way);
                if (time >= runOut) finish();
            }
            else turned += speed * dt;
            if (sectors.Exists(sector => passes(sector.From, before, turned))) push = kick;
        }
        push *= MathF.Max(0, 1 - swing * dt);
        disc.Angle = -turned;
        feather.Angle = push;
    }

    /// <summary>A cubic that begins with the wheel's speed and ends at rest.</summary>
    static float glide(float t, float way) => speed * runOut * (t * t * t - 2 * t * t + t) + way * (3 * t * t - 2 * t * t * t);

    /// <summary>Whether the peg at this part of the wheel came by the feather.</summary>
    static bool passes(float peg, float before, float now) => MathF.Floor(now / 360 + peg) > MathF.Floor(before / 360 + peg);

    void finish()
    {
        IsTurning = false;
        foreach (var sector in sectors) sector.judge(sector == winner);
        front.addChild(winner!.Face);
        stopped?.Invoke();
    }

    /// <param name="From">Where it begins, clockwise from the top, as a part of the wheel.</param>
    sealed record Sector(int Id, float From, float Share, Color Color)
    {
        Label? title;

        public Image Face { get; } = face(From, Share, Color);

        /// <summary>Its words, turned so that they are read at the top.</summary>
        public Node write(string words)
        {
            var middle = new Node { Angle = -360 * (From + Share / 2) };
            if (Share < thin)
            {
                middle.addChild(Style.piece("", new(-22, -radius - 34, 44, 27), title = Style.title(words, 22, 11, 11, align: TextAlign.Center, width: 36))).Path = "props/wheel_flag";
                return middle;
            }
            middle.addChild(title = Style.title(words, 0, -radius * 0.65f, Share < 0.08f ? 13 : 18, Ink.Bone, TextAlign.Center));
            title.Outline = new(Ink.Edge);
            return middle;
        }

        public void judge(bool hasWon)
        {
            const float lost = 0.5f;
            if (hasWon) (Face.LocalScale, Face.Values.AddColor) = (new(1.09f), Color.White.withAlpha(0.16f));
            else (Face.Color, title!.Alpha) = (new(Color.R * lost, Color.G * lost, Color.B * lost), lost);
        }

        static Image face(float from, float share, Color color)
        {
            var face = picture("wheel_sector", 400, 400, from + share);
            (face.Color, face.FillMode, face.Fill) = (color, FillMode.Radial, share);
            return face;
        }
    }
}
