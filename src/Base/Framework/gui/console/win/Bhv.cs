using System.Text;
using Assets.Lib.console;
using Assets.Lib.text;

namespace Assets.Framework.gui.console.win;

/// <summary>
/// Shows the game's log, the newest line first, with the version and the frames of the last second. Lines that
/// were on screen once turn grey.
/// </summary>
public class Bhv : UiBhv
{
    /// <summary>The most characters that the log's text holds.</summary>
    const int MaxLogText = 16192;

    readonly TextFormatter line = new("[{month}/{day} {hour}:{min}:{sec}] {msg} {cnt}");
    readonly StringBuilder text = new(MaxLogText);
    LogList? buffer;
    FrameRate? rate;
    bool isDirty;

    public required ScrollView LogView { get; init; }

    public required Label LogText { get; init; }

    public Button? Close { get; init; }

    public required Label Version { get; init; }

    /// <summary>The command area; this window has no commands and hides it.</summary>
    public required Node Cmd { get; init; }

    /// <summary>Its template has the place "v".</summary>
    public required FormatLabel FpsCount { get; init; }

    public required Label CmdText { get; init; }

    public required TextInput CmdInput { get; init; }

    public Color ConfirmedColor { get; init; } = new(0.5f, 0.5f, 0.5f);

    public Color DescColor { get; init; } = Color.White;

    public Color WarningColor { get; init; } = new(1, 1, 0);

    public Color ErrorColor { get; init; } = new(1, 0, 0);

    public Color SuccessColor { get; init; } = new(0, 1, 1);

    public Color FailColor { get; init; } = new(1, 0, 1);

    /// <summary>For derived consoles.</summary>
    public Color DevColor { get; init; } = new(0, 1, 0);

    public Color SystemWarningColor { get; init; } = new(1, 0.5f, 0.5f);

    /// <summary>The log to show.</summary>
    public Bhv logCtrl(LogList log)
    {
        if (isShown) listen(false);
        buffer = log;
        if (isShown) listen(true);
        return this;
    }

    protected virtual void onCmdSubmit(string command) { }

    protected virtual void onCmdChanged(string command) { }

    protected override void onCreate()
    {
        Close?.onClick(hide);
        Cmd.Active = false;
        CmdInput.Submitted += onCmdSubmit;
        CmdInput.Changed += onCmdChanged;
        Version.Text = $"<version> {Ctrl.Inst.version}";
        rate = new(FpsCount);
    }

    protected override void onShown()
    {
        rebuild();
        LogView.reset();
        listen(true);
    }

    protected override void onHidden() => listen(false);

    protected override void onFrame(float dt)
    {
        if (isDirty) rebuild();
        rate!.frame(dt);
    }

    void listen(bool on)
    {
        if (buffer == null) return;
        buffer.added -= markDirty;
        buffer.cleared -= markDirty;
        if (!on) return;
        buffer.added += markDirty;
        buffer.cleared += markDirty;
    }

    void markDirty(LogEntry entry) => isDirty = true;

    void markDirty() => isDirty = true;

    void rebuild()
    {
        isDirty = false;
        if (buffer == null) return;
        text.Clear();
        foreach (var entry in buffer.entries)
        {
            text.Append(format(entry)).Append('\n');
            if (text.Length < MaxLogText) continue;
            text.Length = MaxLogText;
            break;
        }
        LogText.Text = text.ToString();
        buffer.markAllRead();
    }

    string format(LogEntry entry)
    {
        line.setFree("month", entry.month);
        line.setFree("day", entry.day);
        line.setFree("hour", entry.hour);
        line.setFree("min", entry.minute);
        line.setFree("sec", entry.second);
        line.setFree("msg", entry.text);
        line.setFree("cnt", entry.unique ? $"({entry.count})" : "");
        return colorOf(entry) is { } color ? $"[{hex(color.R)}{hex(color.G)}{hex(color.B)}]{line.build()}[-]" : line.build();
    }

    static string hex(float part) => ((int)MathF.Round(part * 255)).ToString("X2");

    Color? colorOf(LogEntry entry) => entry.read ? ConfirmedColor : entry.level switch
    {
        LogLevel.desc => DescColor,
        LogLevel.warning => WarningColor,
        LogLevel.error or LogLevel.critical_error => ErrorColor,
        LogLevel.success => SuccessColor,
        LogLevel.fail => FailColor,
        LogLevel.system_warning => SystemWarningColor,
        _ => null,
    };
}
