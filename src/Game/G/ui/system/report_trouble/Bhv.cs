using Assets.data.table;
using Assets.G.tool;
using Assets.game.local;
using Assets.Lib.jobs;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.G.ui.system.report_trouble;

/// <summary>Lets the player tell what went wrong. The saved games and the log go along with the words.</summary>
public sealed class Bhv : SystemBhv
{
    enum ReportState { idle, sending, send_failed }

    /// <summary>Seconds in which the player may still close the window and send nothing.</summary>
    const float delay = 1;

    ReportState state;
    int reasonId;
    Action? completed;
    ByteSizeValue? size;
    DurationValue? wait;

    Bhv()
    {
        var window = WindowFrame.small(("ui", 40000, "Tell us"), new(152, 56, 496, 368), [],
            ReasonText = Style.title("", 180, 104, 14, width: 440),
            UserContactInput = Style.input(new(180, 120, 440, 32), ("ui", 40001, "Your e-mail, if you want an answer"), 64),
            DescInput = Style.input(new(180, 160, 440, 160), ("ui", 40002, "What happened?"), 1000, multiLine: true),
            DescEmpty = Style.text(("ui", 40014, "A few words help us find it."), 180, 331, 11, Ink.Soft, width: 340),
            UserContactEmpty = Style.text(("ui", 40013, "Without your e-mail nobody can answer."), 180, 346, 11, Ink.Soft, width: 285),
            DescLimit = Style.text("{c} / {m}", 620, 332, 10, Ink.Soft, TextAlign.Right, 100).format(),
            SendTransferSize = Style.text(("ui", 40003, "With {v} of saved games"), 180, 366, 11, Ink.Soft, width: 250).format(),
            SendButton = Style.button(Card.moss, ("ui", 40004, "Save it"), new(474, 344, 146, 44), 16),
            Sending = Style.title(("ui", 40005, "Saving…"), 547, 366, 14, align: TextAlign.Center),
            SendFailed = Style.title(("ui", 40011, "It couldn't be saved."), 547, 366, 14, align: TextAlign.Center),
            WaitingMessage = Style.text(("ui", 40012, "You can write again in {v}"), 620, 366, 13, align: TextAlign.Right, width: 250).format());
        window.addChild(Style.blackout()).sealedBy(() => window.Close!.Node);
        window.Depth = SystemDepth.question;
        Close = window.Close!;
        window.add(this);
    }

    public Button Close { get; }

    public Label ReasonText { get; }

    public TextInput UserContactInput { get; }

    public TextInput DescInput { get; }

    /// <summary>What would make the report more useful. It can be sent as it is.</summary>
    public Node UserContactEmpty { get; }

    /// <inheritdoc cref="UserContactEmpty"/>
    public Node DescEmpty { get; }

    public FormatLabel DescLimit { get; }

    public Button SendButton { get; }

    public FormatLabel SendTransferSize { get; }

    public Node Sending { get; }

    public Node SendFailed { get; }

    public FormatLabel WaitingMessage { get; }

    [Template("g/ui_imp/system_report_trouble/Obj")]
    static Node layout() => new Bhv();

    /// <summary>Why the player is asked; a row of the reasons' table.</summary>
    public Bhv reason(int id)
    {
        reasonId = id;
        ReasonText.Text = GameTableRegistry.Inst.textRegistry.t190.getText(id) ?? "";
        return this;
    }

    /// <summary>Called once when the report has arrived.</summary>
    public Bhv onReportCompleted(Action callback)
    {
        completed = callback;
        return this;
    }

    public override void updateUI()
    {
        var service = TroubleReportService.Inst;
        var isSending = state == ReportState.sending || state == ReportState.idle && service.isTransferring;
        var mayWrite = state == ReportState.idle && !isSending && !service.isWaiting;
        SendButton.Node.Active = mayWrite;
        SendTransferSize.Node.Active = mayWrite;
        WaitingMessage.Node.Active = state == ReportState.idle && !isSending && service.isWaiting;
        Sending.Active = isSending;
        SendFailed.Active = state == ReportState.send_failed;
        DescEmpty.Active = DescInput.Text.Length == 0;
        UserContactEmpty.Active = UserContactInput.Text.Length == 0;
        if (!mayWrite) showWait(service.waitLeftMs);
    }

    protected override void onCreate()
    {
        Close.onClick(hide);
        SendButton.onClick(startSending);
        DescInput.Changed += _ => showLength();
        this.updateUIOnUpdate(true);
    }

    protected override void onShown()
    {
        (size ??= new(new FormatLabelCore(SendTransferSize, "v"), 2)).set(TroubleReportService.Inst.transferSize);
        SendTransferSize.updateUI();
        showLength();
    }

    protected override void onReset()
    {
        state = ReportState.idle;
        (reasonId, completed) = (0, null);
        ReasonText.Text = DescInput.Text = "";
    }

    void startSending()
    {
        if (reasonId <= 0 || state != ReportState.idle) return;
        state = ReportState.sending;
        worker.startJob(new DelayJob(delay).setOnFinish(_ => send()));
    }

    void send()
    {
        if (!TroubleReportService.Inst.sendReport(reasonId, UserContactInput.Text, DescInput.Text, onAnswer)) state = ReportState.send_failed;
    }

    void onAnswer(bool arrived)
    {
        if (state != ReportState.sending) return;       // the player has closed the window meanwhile
        state = ReportState.send_failed;
        if (!arrived) return;
        completed?.Invoke();
        hide();
    }

    void showLength()
    {
        DescLimit.assignFree("c", DescInput.Text.Length.ToString());
        DescLimit.assignFree("m", DescInput.CharacterLimit.ToString());
        DescLimit.updateUI();
    }

    void showWait(long ms)
    {
        if (wait == null)
        {
            wait = WaitingMessage.time("v");
            LocalDurationFormat.withUnits(wait.format);
        }
        if (wait.set(TimeUnits.roundUpToSecondMs(ms), DurationStyle.Hms)) WaitingMessage.updateUI();
    }
}
