namespace Assets.S.play.ui.top.auto_camera;

/// <summary>Lets the camera follow the fight by itself on long fields.</summary>
public sealed class Bhv : UiBhv
{
    bool autoOn;

    public required Button Button { get; init; }

    public required Node On { get; init; }

    public required Node Off { get; init; }

    internal static Bhv layout()
    {
        Widget on, off;
        var button = Style.button(Card.teal, new(524, 92, 34, 28),
            on = Style.icon("camera", 17, 14, 22),
            off = Style.icon("camera", 17, 14, 22));
        off.Color = Color.hex("7FA3A6");
        return button.Node.add(new Bhv { Button = button, On = on, Off = off });
    }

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
