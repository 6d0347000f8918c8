namespace Assets.S.load_user.ui;

/// <summary>Tells why the saved game can't be read and offers other places to read it from.</summary>
public sealed class LoadFailedView : UiBhv
{
    internal LoadFailedView() =>
        FlowButtons.page(Bhv.sheet, (Bhv.texts, 20201, "Your saved game can't be read"),
            Code = Style.text("{x} {c}", 412, 211, 10, Ink.Soft, TextAlign.Right, 200).format(),
            ConfirmMessage = FlowButtons.message((Bhv.texts, 20202, "What is found there may be older than your last game."), new(32, 34, 368, 54), 14),
            LoadFromCloud = FlowButtons.choice(Card.teal, (Bhv.texts, 20203, "From the cloud")),
            LoadFromLVD = FlowButtons.choice(Card.saffron, (Bhv.texts, 20301, "The last good copy"), LoadFromLVDDate = FlowButtons.date().format()),
            LoadFromLocal = FlowButtons.choice(Card.moss, (Bhv.texts, 20302, "From this machine"))).add(this);

    public FormatLabel Code { get; }

    public Node ConfirmMessage { get; }

    public Button LoadFromCloud { get; }

    public Button LoadFromLVD { get; }

    public Button LoadFromLocal { get; }

    public FormatLabel LoadFromLVDDate { get; }

    public LoadFailedView errorCode(string source, int code)
    {
        Code.assignFree("x", source);
        Code.assignFree("c", code.ToString());
        Code.updateUI();
        return this;
    }

    public LoadFailedView confirmMessage()
    {
        ConfirmMessage.Active = true;
        return this;
    }

    public LoadFailedView loadFromCloud(float x, float y, Action action) => place(LoadFromCloud, x, y, action);

    public LoadFailedView loadFromLVD(float x, float y, Action action) => place(LoadFromLVD, x, y, action);

    public LoadFailedView loadFromLocal(float x, float y, Action action) => place(LoadFromLocal, x, y, action);

    public LoadFailedView loadFromLVDDate(DateTime date)
    {
        LoadFromLVDDate.showDate(date);
        return this;
    }

    protected override void onReset()
    {
        ConfirmMessage.Active = false;
        LoadFromCloud.dismiss();
        LoadFromLVD.dismiss();
        LoadFromLocal.dismiss();
    }

    LoadFailedView place(Button button, float x, float y, Action action)
    {
        button.place(x, y, action);
        return this;
    }
}

static class DateLabels
{
    public static void showDate(this FormatLabel label, DateTime date)
    {
        label.assignFree("yy", date.Year.ToString());
        label.assignFree("mm", date.Month.ToString("00"));
        label.assignFree("dd", date.Day.ToString("00"));
        label.assignFree("hour", date.Hour.ToString("00"));
        label.assignFree("min", date.Minute.ToString("00"));
        label.assignFree("sec", date.Second.ToString("00"));
        label.updateUI();
    }
}
