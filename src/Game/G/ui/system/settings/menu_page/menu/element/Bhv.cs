namespace Assets.G.ui.system.settings.menu_page.menu.element;

public enum MenuElementType { none, normal, on_off }

/// <summary>An entry of the settings' menu: a switch, or a way to somewhere else.</summary>
public sealed class Bhv : SystemBhv
{
    static readonly Color yellow = new(1, 235 / 255f, 4 / 255f), red = new(1, 0, 0);
    static readonly Rect box = new(-39, -45, 78, 90);

    MenuElementType type = MenuElementType.normal;
    Func<bool>? state;
    menu.Bhv? grid;

    Bhv(Button button, int floor, int sequence)
    {
        (Button, Floor, Sequence) = (button, floor, sequence);
        button.Node.add(this);
    }

    public Label? OnOffState { get; init; }

    public Button Button { get; }

    public Node? IconOn { get; init; }

    public Node? IconOff { get; init; }

    /// <summary>Entries of one floor stand side by side.</summary>
    public int Floor { get; }

    /// <summary>Order within the floor.</summary>
    public int Sequence { get; }

    menu.Bhv? parentGrid => grid ??= Node.Parent?.get<menu.Bhv>();

    public static Bhv layout(string picture, Caption caption, int floor, int sequence, out Image icon, out Label title)
    {
        var button = Style.press("row", "row_locked", box, icon = Style.icon(picture, 39, 34, 46), title = name(caption, 71));
        return new(button, floor, sequence);
    }

    public static Bhv layoutSwitch(string picture, Caption caption, int floor, int sequence)
    {
        Image on, off;
        Label state;
        var button = Style.press("row", "row_locked", box,
            on = Style.icon(picture, 39, 29, 46), off = Style.icon(picture, 39, 29, 46), name(caption, 58),
            Style.slate(new(15, 66, 48, 20), state = Style.title("", 24, 10, 12, align: TextAlign.Center, width: 46)));
        off.Alpha = 0.5f;
        return new(button, floor, sequence) { OnOffState = state, IconOn = on, IconOff = off };
    }

    public Bhv typeNormal(Action tap)
    {
        type = MenuElementType.normal;
        Button.onClick(tap);
        return this;
    }

    /// <summary>The tap switches; the entry shows what the getter says.</summary>
    public Bhv typeOnOff(Action tap, Func<bool> getter)
    {
        type = MenuElementType.on_off;
        state = getter;
        Button.onClick(tap);
        return this;
    }

    public override void updateUI()
    {
        if (type != MenuElementType.on_off || state == null) return;
        var on = state();
        if (OnOffState != null) (OnOffState.Text, OnOffState.Color) = on ? ("ON", yellow) : ("OFF", red);
        if (IconOn != null) IconOn.Active = on;
        if (IconOff != null) IconOff.Active = !on;
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void onShown() => notifyGrid();

    protected override void onHidden() => notifyGrid();

    protected override void onRelease() => grid = null;

    static Label name(Caption caption, float y) => Style.text(caption, 39, y, 11, align: TextAlign.Center, width: 74);

    void notifyGrid()
    {
        if (parentGrid is { isShown: true } parent) parent.notifyElementVisibleChanged();
    }
}
