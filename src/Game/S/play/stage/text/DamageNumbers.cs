namespace Assets.S.play.stage.text;

/// <summary>
/// Numbers of one size over those who are hit. Where arrows strike in quick succession they part, so that each can be
/// read; when there is no place left, the one that has been seen longest gives way.
/// </summary>
/// <param name="room">That a number needs.</param>
sealed class DamageNumbers(EntityPool<DamageText> texts, Vector2 room)
{
    /// <summary>How far a number rises until it is gone.</summary>
    const float rise = 60;

    /// <summary>Over the unit and beside that, in widths of a number.</summary>
    static readonly int[] places = [0, -1, 1, -2];

    /// <param name="edge">Right end of the picture, which cuts no number.</param>
    public void show(Vector3 position, float edge, BigInt value, string suffix = "")
    {
        var right = edge - room.X / 2;
        var middle = MathF.Min(position.X, right);
        DamageText? covered = null;
        foreach (var place in places)
        {
            var x = middle + place * room.X;
            if (x > right) continue;
            var there = textAt(x, position.Y);
            if (covered != null && there?.shownPart <= covered.shownPart) continue;
            (position.X, covered) = (x, there);
            if (there == null) break;
        }
        covered?.finish();
        if (texts.get() is not { } text) return;
        text.setPosition(position);
        text.setValue(value, suffix: suffix);
        text.play("show");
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
