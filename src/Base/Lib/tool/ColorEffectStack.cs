namespace Assets.Lib.tool;

/// <summary>How effects combine with the default colour.</summary>
public enum BlendType { multiply = 0, add = 1 }

/// <summary>
/// Resolves the tints of several effects on one thing: those of one priority blend, and the highest priority wins.
/// </summary>
public sealed class ColorEffectStack(Color defColor, BlendType blendType)
{
    readonly List<ColorEffectLayer> layers = [];    // by rising priority

    /// <summary>Multiplies onto white.</summary>
    public ColorEffectStack() : this(Color.White, BlendType.multiply) { }

    public Color defaultColor => defColor;

    public BlendType getBlendType() => blendType;

    public Color getColor() => layers.Count > 0 ? layers[^1].color : defColor;

    public ColorEffectLayer? getLayer(int prio)
    {
        foreach (var layer in layers)
            if (layer.prio == prio) return layer;
        return null;
    }

    public ColorEffectLayer getOrAddLayer(int prio)
    {
        var i = layers.Count;
        while (i > 0 && layers[i - 1].prio > prio) i--;
        if (i > 0 && layers[i - 1].prio == prio) return layers[i - 1];
        var layer = new ColorEffectLayer(this, prio);
        layers.Insert(i, layer);
        return layer;
    }

    /// <summary>Answers the colour's handle within its priority.</summary>
    public int add(int prio, Color color) => getOrAddLayer(prio).add(color);

    /// <summary>False when there is no such colour or it stays the same.</summary>
    public bool set(int prio, int handle, Color color) => getLayer(prio)?.set(handle, color) ?? false;

    public bool remove(int prio, int handle)
    {
        if (getLayer(prio) is not { } layer || !layer.remove(handle)) return false;
        if (layer.count == 0) layers.Remove(layer);
        return true;
    }

    public void clear() => layers.Clear();
}

/// <summary>The colours of one priority, blended onto the stack's default colour.</summary>
public sealed class ColorEffectLayer(ColorEffectStack owner, int prio) : ModifierSet<Color>
{
    public int prio { get; } = prio;

    public Color color { get; private set; } = owner.defaultColor;

    protected override void onAnyChange()
    {
        color = owner.defaultColor;
        foreach (var (_, effect) in entries)
            color = owner.getBlendType() == BlendType.multiply ? color * effect : color + effect;
    }
}
