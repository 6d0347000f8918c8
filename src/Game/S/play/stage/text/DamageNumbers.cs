namespace Assets.S.play.stage.text;

/// <summary>
/// Numbers of one size over those who are hit. Where arrows strike in quick succession they part, so that each can be
/// read; when there is no place left, the one that has been seen longest gives way. What weighs nothing beside the
/// others is small and takes no place from them.
/// </summary>
/// <param name="room">That a number needs.</param>
/// <param name="size">Of its letters.</param>
sealed class DamageNumbers(EntityPool<DamageText> texts, Vector2 room, float size)
{
    /// <summary>How far a number rises until it is gone, and to where it can be read.</summary>
    const float rise = 60, readableRise = 90;

    /// <summary>A light hit is less than this part of another one in sight.</summary>
    const int lightPart = 50;

    /// <summary>Over the unit and beside that, in widths of a number.</summary>
    static readonly int[] places = [0, -1, 1];

    /// <param name="corner">Upper right end of the picture, which cuts no number.</param>
    public void show(Vector3 position, Vector2 corner, BigInt value, string suffix = "")
    {
        var right = corner.X - room.X / 2;
        position.Y = MathF.Min(position.Y, corner.Y - position.Z - readableRise - room.Y / 2);
        var middle = MathF.Min(position.X, right);
        var isLight = isLightBesideOthers(value);
        DamageText? covered = null;
        foreach (var place in places)
        {
            var x = middle + place * room.X;
            if (x > right) continue;
            var there = textAt(x, position.Y);
            if (covered != null && there?.shownPart <= covered.shownPart) continue;
            (position.X, covered) = (x, there);
            if (there == null) break;
            if (isLight) return;
        }
        covered?.finish();
        if (texts.get() is not { } text) return;
        text.setPosition(position);
        text.view.Text.Size = isLight ? Layout.plainSize : size;
        text.setValue(value, suffix: suffix);
        text.play("show");
    }

    bool isLightBesideOthers(BigInt value)
    {
        var weight = value * lightPart;
        for (var i = 0; i < texts.items.Count; i++)
            if (texts.items[i] is { isShown: true } text && text.value > weight) return true;
        return false;
    }

    /// <summary>One that a new number would hide.</summary>
    DamageText? textAt(float x, float y)
    {
        for (var i = 0; i < texts.items.Count; i++)
            if (texts.items[i] is { isShown: true, position: var place } text && MathF.Abs(place.X - x) < room.X
                && MathF.Abs(place.Y + rise * text.shownPart - y) < room.Y) return text;
        return null;
    }
}
