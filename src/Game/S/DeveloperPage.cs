using Assets.Lib.console;

namespace Assets.S;

/// <summary>What the scenes for developers show: the game's log, and a line to write notes into it.</summary>
public abstract class DeveloperPage : Component, IAwake, IFrame
{
    LogEntry? newest;

    private protected DeveloperPage()
    {
        new Canvas
        {
            Children =
            [
                Style.felt(new(8, 8, 784, 464)),
                InputInput = Style.input(new(24, 24, 640, 36), "A note for the log", 200),
                InputExecute = Style.button(Card.moss, "Write", new(676, 24, 100, 36)),
                Style.slate(new(24, 72, 752, 384)),
                LogView = Style.list(new(32, 80, 736, 368)),
            ],
        }.add(this);
        LogView.addChild(LogText = Style.paragraph("", new(0, 0, 736, 0), 12, Ink.Bone));
    }

    public TextInput InputInput { get; }

    public Label InputText => InputInput.Label;

    public Button InputExecute { get; }

    public ScrollView LogView { get; }

    public Label LogText { get; }

    void IAwake.awake() => InputExecute.onClick(() =>
    {
        Log.desc(InputInput.Text);
        InputInput.Text = "";
    });

    void IFrame.frame(float dt)
    {
        if (Ctrl.Inst.console is not { } log || log.newest == newest) return;
        newest = log.newest;
        LogText.Text = string.Join('\n', log.entries.Select(entry => entry.text));
    }
}
