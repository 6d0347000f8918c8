namespace Assets.S.load_user.ui;

/// <summary>Tells why the saved game can't be read and offers other places to read it from.</summary>
public sealed class LoadFailedView : UiBhv
{
    public required FormatLabel Code { get; init; }

    public required Node ConfirmMessage { get; init; }

    public required Button LoadFromCloud { get; init; }

    public required Button LoadFromLVD { get; init; }

    public required Button LoadFromLocal { get; init; }

    public required FormatLabel LoadFromLVDDate { get; init; }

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
