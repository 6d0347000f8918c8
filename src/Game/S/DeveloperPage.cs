using Assets.Lib.console;

namespace Assets.S;

/// <summary>What the scenes for developers show: the game's log, and a line to write notes into it.</summary>
public sealed class DeveloperPage : Component, IAwake, IFrame
{
    LogEntry? newest;

    public required TextInput InputInput { get; init; }

    public required Button InputExecute { get; init; }

    public required ScrollView LogView { get; init; }

    public required Label LogText { get; init; }

    public static Node layout()
    {
        TextInput input;
        Button execute;
        ScrollView view;
        Label log;
        var canvas = new Canvas
        {
            Children =
            [
                Style.felt(new(8, 8, 784, 464)),
                input = Style.input(new(24, 24, 640, 36), "A note for the log", 200),
                execute = Style.button(Card.moss, "Write", new(676, 24, 100, 36)),
                Style.slate(new(24, 72, 752, 384)),
                view = Style.list(new(32, 80, 736, 368)),
            ],
        };
        view.addChild(log = Style.paragraph("", new(0, 0, 736, 0), 12, Ink.Bone));
        canvas.add(new DeveloperPage { InputInput = input, InputExecute = execute, LogView = view, LogText = log });
        return canvas;
    }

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

/// <summary>A scene that only shows the <see cref="DeveloperPage"/>; no other scene leads to it.</summary>
public abstract class DeveloperScene<TSelf> : Framework.scene.Bhv<TSelf, G.GameGlobal> where TSelf : DeveloperScene<TSelf>
{
    protected override void onCreate() { }

    protected override void onFrame() { }

    protected override void onRelease() { }
}
