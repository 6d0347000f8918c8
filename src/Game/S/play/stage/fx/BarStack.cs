namespace Assets.S.play.stage.fx;

/// <summary>Where monsters crowd, the bars of their lives lie one over another instead of one in another.</summary>
sealed class BarStack(EntityPool<LifeBar> bars)
{
    /// <summary>From one bar to the next.</summary>
    const float step = 12;

    /// <summary>Bars may lie closer by this much: a sum that was rounded down must not push one up for ever.</summary>
    const float slack = 0.1f;

    /// <summary>Bars that would lie five places or more over their own are left out.</summary>
    const float tooHigh = 5 * step - slack;

    public void update(float dt)
    {
        for (var i = 0; i < bars.items.Count; i++)
        {
            if (bars.items[i] is not { isShown: true } bar) continue;
            var lift = freeHeight(i) - bar.renderPosition.Y;
            bar.lift(lift, isSeen: lift < tooHigh, dt);
        }
    }

    /// <summary>The lowest place over its unit where none of the bars before it lies, or one that is too high to be seen.</summary>
    float freeHeight(int index)
    {
        var bar = bars.items[index];
        var height = bar.renderPosition.Y;
        var end = height + tooHigh;
        for (var i = 0; i < index && height < end; i++)
        {
            var other = bars.items[i];
            if (!other.isShown || MathF.Abs(other.height - height) >= step - slack || !bar.isBeside(other)) continue;
            height = other.height + step;
            i = -1;
        }
        return height;
    }
}
