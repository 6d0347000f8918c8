namespace Assets.S.play.stage.actor;

// The actor's tint: own colours, those of effects, the flash of a hit, and fading away.
public partial class Bhv
{
    /// <summary>Hides all other added colours while it lasts.</summary>
    const int DamagedPriority = 1000;

    double flashedAt = double.NegativeInfinity;
    Color damaged = new(0.3f, 0.3f, 0.3f, 0);
    float damagedTime = 0.05f;
    float damagedLeft;
    int damagedHandle;
    int ownColor, ownAddColor;
    float disappearTime;
    float disappeared;

    /// <summary>The actor's own colour, which the picture is multiplied with.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The actor's own colour that is added to the picture.</summary>
    public Color AddColor { get; set; } = Color.Clear;

    /// <summary>Effects multiply their colours here; the actor's own has priority 0.</summary>
    public ColorEffectStack LayeredColor => field ??= stack(BlendType.multiply, out ownColor);

    /// <summary>Effects add their colours here; the actor's own has priority 0.</summary>
    public ColorEffectStack LayeredAddColor => field ??= stack(BlendType.add, out ownAddColor);

    /// <summary>0 to 1.</summary>
    public float Transparent { get; set => field = MathF.Max(0, value); } = 1;

    /// <summary>0 to 1.</summary>
    public float GrayScale { get; set; }

    /// <summary>Set, the actor fades or shrinks away in so many seconds and stays unseen; 0 shows it again.</summary>
    public float DisappearTime
    {
        get => disappearTime;
        set
        {
            disappearTime = value;
            disappeared = 0;
            applySize();
        }
    }

    /// <summary>Of the flash after a hit. Opaque black switches it off.</summary>
    public Bhv damagedColor(Color color)
    {
        damaged = color;
        return this;
    }

    /// <summary>Seconds of the flash; 0 switches it off.</summary>
    public Bhv damagedColorTime(float seconds)
    {
        damagedTime = seconds;
        return this;
    }

    /// <summary>Lets the actor flash after a hit, unless it has just done so.</summary>
    public void playDamagedColor()
    {
        if (damagedTime <= 0 || damaged == Color.Black) return;
        var now = World.Current.Time.Total;
        if (now < flashedAt + ScreenBhv.FlashPause) return;
        flashedAt = now;
        damagedLeft = damagedTime;
        updateDamagedColor(0);
    }

    /// <summary>For further values of the sprites' shader.</summary>
    protected virtual void onApplyPropertyBlock(ref SpriteValues block) { }

    void applyColors()
    {
        LayeredColor.set(0, ownColor, Color);
        LayeredAddColor.set(0, ownAddColor, AddColor);
        var (color, added) = (LayeredColor.getColor(), LayeredAddColor.getColor());
        if (PaperTints.body(LayeredColor) is var (multiplied, lit))
            (color, added) = (multiplied, damagedHandle == 0 ? lit : lit + damaged);
        color = color.withAlpha(color.A * MathF.Min(1, Transparent) * (shrinks ? 1 : visible));
        // The sprites take the alpha as a strength, the layers leave it at 0.
        added = added.withAlpha(1);
        foreach (var ani in SprAnis)
        {
            if (!ani.Node.ActiveInHierarchy) continue;
            ani.SprRenderer.Color = color;
            applyValues(ref ani.SprRenderer.Values, added);
        }
        foreach (var figure in SkeletonAnis)
        {
            if (!figure.ActiveInHierarchy) continue;
            figure.Color = color;
            applyValues(ref figure.Values, added);
        }
    }

    void applyValues(ref SpriteValues values, Color added)
    {
        values.AddColor = added;
        values.GrayScale = GrayScale;
        onApplyPropertyBlock(ref values);
    }

    /// <summary>Disappears by getting smaller instead of fading.</summary>
    protected virtual bool shrinks => false;

    /// <summary>What disappearing has left, 1 to 0.</summary>
    float visible => disappearTime <= 0 ? 1 : MathF.Max(0, 1 - disappeared / disappearTime);

    void updateDisappearing(float dt)
    {
        if (disappeared < disappearTime) disappeared = MathF.Min(disappearTime, disappeared + dt);
        applySize();
    }

    void applySize()
    {
        if (shrinks) Root.LocalScale = new(visible);
    }

    void updateDamagedColor(float dt)
    {
        if (damagedLeft > 0)
        {
            if (damagedHandle == 0) damagedHandle = LayeredAddColor.add(DamagedPriority, damaged);
            else LayeredAddColor.set(DamagedPriority, damagedHandle, damaged);
            damagedLeft = MathF.Max(0, damagedLeft - dt);
        }
        else if (damagedHandle != 0)
        {
            LayeredAddColor.remove(DamagedPriority, damagedHandle);
            damagedHandle = 0;
        }
    }

    /// <summary>Fading and gray stay: who sets them does so for each use.</summary>
    void recycleColors()
    {
        Transparent = 1;
        damagedLeft = 0;
        damagedHandle = 0;
        LayeredColor.clear();
        LayeredAddColor.clear();
        ownColor = LayeredColor.add(0, Color);
        ownAddColor = LayeredAddColor.add(0, AddColor);
    }

    ColorEffectStack stack(BlendType blend, out int own)
    {
        var stack = new ColorEffectStack(blend == BlendType.multiply ? Color.White : Color.Clear, blend);
        own = stack.add(0, blend == BlendType.multiply ? Color : AddColor);
        return stack;
    }
}
