using Assets.data.ads;

namespace Assets.G.ui.style;

/// <summary>
/// Shows on a piece of card what the player does: it lights up under the pointer, goes down with what lies on it
/// when it is pressed, and lies flat and pale while it can't be used. With a price it is paler while that can't be
/// paid; then it can be pressed, but the price shakes. A ticket for an advert is pale while there is none.
/// </summary>
sealed class CardLook(Image face, Widget contents, string disabled, PriceInk? price = null) : Component, IPress, ITap, IHover, IFrame, IDisable
{
    /// <summary>Units a second: 3 down in 40 milliseconds, up in 90.</summary>
    const float DownSpeed = 3 / 0.04f, UpSpeed = 3 / 0.09f;

    readonly string usual = face.Path, dear = face.Path + "_short";
    readonly List<(Label Label, Color Color, TextShadow? Shadow)> inks = [];
    readonly bool needsAdvert = face.Path == "kit/price_advert";
    string plain = face.Path;
    bool isUsable = true;
    bool isOver;
    bool isDown;
    float depth;
    float wanted;

    public override Phase Phase => Phase.Widget;

    public void press(bool down)
    {
        isDown = down;
        light();
        if (isUsable) show(down ? plain + "_pressed" : plain);
    }

    public void tap()
    {
        if (isUsable) price?.refuse();
    }

    public void hover(bool over)
    {
        isOver = over;
        light();
    }

    public void frame(float dt)
    {
        if (canBeUsed != isUsable) use(!isUsable);
        if (price != null) follow(price.IsShort ? dear : usual);
        if (depth != wanted) sink(depth < wanted ? Math.Min(wanted, depth + DownSpeed * dt) : Math.Max(wanted, depth - UpSpeed * dt));
    }

    public void disable()
    {
        (isOver, isDown) = (false, false);
        light();
        if (isUsable) show(plain);
        sink(wanted);
    }

    bool canBeUsed => ((Widget)Node).Enabled && !(needsAdvert && RewardAdsCtrl.exists && !RewardAdsCtrl.isAvailable);

    void follow(string picture)
    {
        if (plain == picture) return;
        plain = picture;
        if (isUsable) show(isDown ? plain + "_pressed" : plain);
    }

    void use(bool usable)
    {
        isUsable = usable;
        if (price != null) price.Enabled = usable;                       // pale card has an ink of its own
        light();
        show(usable ? plain : disabled);
        if (usable) restoreInks();
        else paleInks();
    }

    void light() => face.Values.AddColor = isOver && !isDown && isUsable ? HoverLight.Light : Color.Clear;

    /// <summary>The pictures have their faces at different heights; what lies on them follows.</summary>
    void show(string path)
    {
        var top = topOf(face) - wanted;
        face.Path = path;
        wanted = topOf(face) - top;
    }

    static float topOf(Image picture) => picture.Sprite?.Overhang.Top ?? 0;

    void sink(float to)
    {
        depth = to;
        face.Box = face.Box with { Y = to };
        contents.Box = contents.Box with { Y = to };
    }

    void paleInks()
    {
        var labels = new List<Label>();
        contents.findAll(labels, includeInactive: true);
        foreach (var label in labels)
        {
            inks.Add((label, label.Color, label.Shadow));
            (label.Color, label.Shadow) = (Ink.Dim, null);
        }
    }

    void restoreInks()
    {
        foreach (var (label, color, shadow) in inks) (label.Color, label.Shadow) = (color, shadow);
        inks.Clear();
    }
}
