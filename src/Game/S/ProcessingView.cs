using Assets.Lib.text;

namespace Assets.S;

/// <summary>What the line below the message of a <see cref="ProcessingView"/> shows.</summary>
public enum ProcessingState { none, rotation_text, seconds, progress_bar }

/// <summary>
/// Tells the player what the game is busy with, how long already, and what went wrong. Texts are rows of the scene's
/// own text table.
/// </summary>
public abstract class ProcessingView : UiBhv
{
    const int secondsText = 201;
    const int mostSymbols = 10;
    const string symbols = "!@#$%&/-=+";

    readonly Node contents;
    readonly Ticker rotation = new(0.1f);
    string rotatingText = "";
    float seconds;
    LongValue? secondsValue;

    /// <summary>The view on its sheet, hidden until it is needed.</summary>
    private protected ProcessingView(string texts, string endIcon)
    {
        TextTable = texts;
        FlowButtons.page(new(184, 50, 432, 212), null, contents = new()
        {
            Children =
            [
                LoopIcon = Style.icon("clock", 216, 52, 48),
                EndIcon = Style.icon(endIcon, 216, 52, 48),
                Message = FlowButtons.message("", new(21, 80, 390, 48), 16).format(),
                Notice = Style.text("", 216, 116, 12, Ink.Soft, TextAlign.Center, 390).format(),
                State = Style.text("", 216, 136, 12, align: TextAlign.Center, width: 390).format(),
                Prog = Style.gauge("saffron", new(56, 134, 320, 22), out var bar).add(new ProgressBar { Bar = bar }),
                Button = Style.button(Card.moss, new(131, 150, 170, 42), ButtonLabel = Style.onCard(Style.title("", 85, 21, 16, align: TextAlign.Center), Card.moss).format()),
            ],
        }).add(this);
        LoopIcon.add(new Animator(new Clip("turn", 2) { Loop = true }.angle(0, -360)));
        rotation.ticked += addSymbol;
    }

    public ProcessingState state { get; private set; }

    public string TextTable { get; }

    public FormatLabel Notice { get; }

    public FormatLabel Message { get; }

    public FormatLabel State { get; }

    public Node LoopIcon { get; }

    /// <summary>A mark for the end of the way: an error, or the door out.</summary>
    public Node EndIcon { get; }

    public Button Button { get; }

    public FormatLabel ButtonLabel { get; }

    public ProgressBar Prog { get; }

    public ProcessingView notice(int id) => show(Notice, TextTable, id);

    public ProcessingView message(int id) => show(Message, TextTable, id);

    public ProcessingView errorMessage(int id) => show(Message, "log.error", id);

    public ProcessingView loopIcon(bool on)
    {
        LoopIcon.Active = on;
        return this;
    }

    public ProcessingView button(int labelId, Action action)
    {
        Button.Node.Active = true;
        Button.onClick(action);
        return show(ButtonLabel, TextTable, labelId);
    }

    public ProcessingView progressBar(float value)
    {
        Prog.FillAmount = value;
        return this;
    }

    /// <summary>A line of changing symbols, for work without a measure.</summary>
    public ProcessingView stateRotationText() => changeState(ProcessingState.rotation_text);

    /// <summary>Counts on from so many seconds.</summary>
    public ProcessingView stateSeconds(float start)
    {
        changeState(ProcessingState.seconds);
        setSeconds(start);
        return this;
    }

    public ProcessingView stateProgressBar() => changeState(ProcessingState.progress_bar);

    public ProcessingView changeState(ProcessingState next)
    {
        state = next;
        secondsValue = null;
        State.Node.Active = next is ProcessingState.rotation_text or ProcessingState.seconds;
        Prog.Node.Active = next == ProcessingState.progress_bar;
        State.UseTable = next == ProcessingState.seconds;
        switch (next)
        {
            case ProcessingState.rotation_text:
                rotatingText = "";
                rotation.reset();
                addSymbol();
                break;
            case ProcessingState.seconds:
                State.changeTable(TextTable, secondsText);
                secondsValue = State.number("v");
                setSeconds(0);
                break;
        }
        return this;
    }

    /// <summary>What is shown stands in the middle of the sheet.</summary>
    protected override void onFrame(float dt) =>
        contents.Y = Button.Node.Active ? 0 : State.Node.Active || Prog.Node.Active ? -18 : Notice.Node.Active ? -30 : LoopIcon.Active || EndIcon.Active ? -40 : -14;

    protected override void onFixedStep(float dt)
    {
        if (state == ProcessingState.seconds) setSeconds(seconds + dt);
        else if (state == ProcessingState.rotation_text) rotation.update(dt);
    }

    protected override void onReset()
    {
        foreach (var part in (ReadOnlySpan<Node>)[LoopIcon, EndIcon, Notice.Node, Message.Node, Button.Node]) part.Active = false;
        Button.onClick(null);
        changeState(ProcessingState.none);
    }

    ProcessingView show(FormatLabel label, string table, int id)
    {
        label.Node.Active = true;
        label.showTable(table, id);
        return this;
    }

    /// <summary>The second that runs counts: from 0.0 on the line shows 1.</summary>
    void setSeconds(float value)
    {
        seconds = value;
        var second = (int)value + 1;
        if (second == secondsValue!.value) return;
        secondsValue.set(second);
        State.updateUI();
    }

    void addSymbol()
    {
        var symbol = symbols[World.Current.Random.next(symbols.Length)];
        rotatingText = rotatingText.Length < mostSymbols ? rotatingText + symbol : symbol.ToString();
        State.changeLabel(rotatingText);
    }
}
