using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.game_speed;

/// <summary>Switches between plain and double speed while a buff allows it.</summary>
public sealed class Bhv : UiBhv
{
    readonly IntValue factor;

    public Bhv(FormatLabel text)
    {
        Text = text;
        factor = new(new FormatLabelCore(text, "v"));
    }

    public required Button Button { get; init; }

    public FormatLabel Text { get; }

    internal static Bhv layout()
    {
        var button = Style.button(Card.teal, "x{v}", new(654, 12, 42, 44));
        button.Node.Active = false;
        return button.Node.add(new Bhv(button.Node.find<Label>(includeInactive: true)!.format()) { Button = button });
    }

    /// <summary>Shown at the next refresh.</summary>
    public int valueText { set => factor.set(value); }

    public override void updateUI() => Text.updateUI();
}
