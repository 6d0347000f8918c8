namespace Assets.S.play.ui.top.auto_camera;

/// <summary>Lets the camera follow the fight by itself on long fields.</summary>
public sealed class Bhv : UiBhv
{
    bool autoOn;

    internal Bhv()
    {
        Image off;
        Button = Style.button(Card.teal, new(524, 92, 34, 28),
            On = Style.icon("camera", 17, 14, 22),
            Off = off = Style.icon("camera", 17, 14, 22));
        off.Color = Color.hex("7FA3A6");
        Button.Node.add(this);
    }

    public Button Button { get; }

    public Node On { get; }

    public Node Off { get; }

    public Bhv activate(bool on)
    {
        if (on == autoOn) return this;
        autoOn = on;
        updateUI();
        return this;
    }

    public Bhv onButtonClicked(Action? action)
    {
        Button.onClick(action);
        return this;
    }

    public override void updateUI()
    {
        On.Active = autoOn;
        Off.Active = !autoOn;
    }

    protected override void onReset()
    {
        onButtonClicked(null);
        autoOn = false;
    }
}
