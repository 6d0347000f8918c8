using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.S.play.ui.popup.skill_win.group_list.element;

/// <summary>Picks one group. Groups count from 0, and from 1 on their buttons.</summary>
public sealed class Bhv : UiBhv
{
    int elementIndex;
    Action<int>? clickCallback;

    internal Bhv(int place, string icon)
    {
        var button = Style.piece("row", new(28, 104 + 68 * place, 38, 60),
            FocusedBg = Style.piece("focus", new(0, 0, 38, 60)),
            Style.icon(icon, 19, 22, 28),
            Label = Style.title("", 19, 46, 13, align: TextAlign.Center));
        button.add(new HoverLight(button));
        button.add(this);
    }

    public Label Label { get; }

    public Image FocusedBg { get; }

    public Color IdleColor { get; init; } = Ink.Soft;

    public Color FocusedColor { get; init; } = Color.hex("C23321");

    public Bhv index(int value)
    {
        elementIndex = value;
        Label.Text = $"{value + 1}";
        return this;
    }

    public Bhv onClick(Action<int>? callback)
    {
        clickCallback = callback;
        return this;
    }

    public void focused() => paint(true);

    public void idle() => paint(false);

    protected override void onCreate()
    {
        FocusedBg.Color = FocusedColor;
        Node.touches().Tapped += () => clickCallback?.Invoke(elementIndex);
        Node.add(new TouchSound { eID = G.gui.sound.UISoundID.Menu_Select_00 });
    }

    void paint(bool isFocused)
    {
        FocusedBg.Active = isFocused;
        Label.Color = isFocused ? FocusedColor : IdleColor;
    }
}
