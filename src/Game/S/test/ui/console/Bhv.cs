using Assets.Lib.console;

namespace Assets.S.test.ui.console;

/// <summary>The newest lines of the log.</summary>
public sealed class Bhv : UiBhv
{
    const int lines = 8;

    internal Bhv()
    {
        Style.slate(new(8, 8, 784, 140), Text = Style.paragraph("", new(12, 10, 760, 120), 11, Ink.Bone)).add(this);
        this.updateUIOnUpdate(true, 0.5f);
    }

    public Label Text { get; }

    public override void updateUI() => Text.Text = string.Join('\n', Ctrl.Inst.console?.entries.Take(lines).Select(static entry => entry.text) ?? []);
}
