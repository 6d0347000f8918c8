namespace Assets.S.play.stage.text;

/// <summary>
/// Numbers of one size over those who are hit. Where arrows strike in quick succession they part, so that each can be
/// read; when there is no place left, the one that has been seen longest gives way. What weighs little beside the
/// others is small and takes no place from them.
/// </summary>
/// <param name="room">That a number needs.</param>
/// <param name="size">Of its letters.</param>
/// <param name="leap">How high it jumps before it rises.</param>
sealed class DamageNumbers(EntityPool<DamageText> texts, Vector2 room, float size, float leap)
{
    /// <summary>How far a number rises until it is gone, and to where it can be read.</summary>
    const float rise = 60, readableRise = 90;

    /// <summary>A light hit is less than this part of another one in sight.</summary>
    const int lightPart = 40;

    /// <summary>A hit that is less than this part of another one in sight isn't worth a number.</summary>
    const int triflePart = 1000;

    /// <summary>Over the unit and beside that, in widths of a number.</summary>
    static readonly int[] places = [0, -1, 1];

    readonly Vector2 room = room;
    DamageNumbers? smaller;

    /// <summary>Numbers that these make way for.</summary>
    public DamageNumbers? Larger
    {
        get;
        init
        {
            field = value;
            value!.smaller = this;
        }
    }

    /// <param name="corner">Upper right end of the picture, which cuts no number.</param>
    public void show(Vector3 position, Vector2 corner, BigInt value, string suffix = "")
    {
        var right = corner.X - room.X / 2;
        position.Y = MathF.Min(position.Y, corner.Y - position.Z - readableRise - room.Y / 2);
        var middle = MathF.Min(position.X, right);
        var others = Larger ?? smaller;
        var inSight = heaviest(others?.heaviest(0) ?? 0);
        if (value * triflePart < inSight) return;
        var isLight = value * lightPart < inSight;
        var between = Larger == null ? room : (room + Larger.room) / 2;
        var height = position.Y + position.Z + leap;
        var step = isBehindLarger(middle) ? between.X : room.X;
        var hasPlace = false;
        DamageText? covered = null;
        foreach (var place in places)
        {
            var at = new Vector2(middle + place * step, height);
            if (at.X > right) continue;
            if (isBehindLarger(at.X))
            {
                if (isLight) return;
                continue;
            }
            var there = textAt(at, room) ?? (isLight ? smaller?.textAt(at, smaller.room) : null);
            if (covered != null && there?.shownPart <= covered.shownPart) continue;
            (position.X, covered, hasPlace) = (at.X, there, true);
            if (there == null) break;
            if (isLight) return;
        }
        if (!hasPlace) return;
        var goal = new Vector2(position.X, height);
        makeWay(value, goal, room, Vector2.Zero);
        // They may touch a little.
        smaller?.makeWay(value, goal, (room + smaller.room) * 0.4f, new(0, leap / 2));
        if (value > inSight)
        {
            standBeside(value);
            others?.standBeside(value);
        }
        if (texts.get() is not { } text) return;
        text.setPosition(position);
        text.view.Text.Size = isLight ? damaged.Bhv.plainSize : size;
        text.setValue(value, suffix: suffix);
        text.play("show");

        bool isBehindLarger(float x) => Larger?.textAt(new(x, height), between) != null;
    }

    /// <summary>The heaviest hit in sight, or the given one.</summary>
    BigInt heaviest(BigInt value)
    {
        for (var i = 0; i < texts.items.Count; i++)
            if (texts.items[i] is { isShown: true } text && text.value > value) value = text.value;
        return value;
    }

    /// <summary>Those that came before the heaviest look as if they had come after it.</summary>
    void standBeside(BigInt heaviest)
    {
        for (var i = 0; i < texts.items.Count; i++)
        {
            if (texts.items[i] is not { isShown: true } text) continue;
            if (text.value * triflePart < heaviest) text.finish();
            if (text.value * lightPart < heaviest) text.view.Text.Size = damaged.Bhv.plainSize;
        }
    }

    /// <summary>A heavy one comes: what it hides is gone, and on its way up also what weighs nothing beside it.</summary>
    void makeWay(BigInt heavy, Vector2 at, Vector2 room, Vector2 way)
    {
        for (var i = 0; i < texts.items.Count; i++)
            if (texts.items[i] is { isShown: true } text && (hides(text, at, room) || text.value * lightPart < heavy && hides(text, at - way, room + way))) text.finish();
    }

    /// <summary>One that a new number would hide.</summary>
    DamageText? textAt(Vector2 at, Vector2 room)
    {
        for (var i = 0; i < texts.items.Count; i++)
            if (texts.items[i] is { isShown: true } text && hides(text, at, room)) return text;
        return null;
    }

    bool hides(DamageText text, Vector2 at, Vector2 room) =>
        MathF.Abs(text.x - at.X) < room.X && MathF.Abs(text.y + text.lane + leap + rise * text.shownPart - at.Y) < room.Y;
}
