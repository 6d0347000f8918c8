using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.game_speed;

/// <summary>Switches between plain and double speed while a buff allows it.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue factor;

    internal Bhv()
    {
        Button = Style.button(Card.teal, "x{v}", new(654, 12, 42, 44));
        Text = Button.Node.find<Label>(includeInactive: true)!.format();
        factor = Text.number("v");
        Button.Node.Active = false;
        Button.Node.add(this);
    }

    public Button Button { get; }

    public FormatLabel Text { get; }

    /// <summary>Shown at the next refresh.</summary>
    public int valueText { set => factor.set(value); }

    public override void updateUI() => Text.updateUI();
}
