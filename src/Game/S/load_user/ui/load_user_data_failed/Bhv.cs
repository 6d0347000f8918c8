using static Assets.S.load_user.ui.Bhv;

namespace Assets.S.load_user.ui.load_user_data_failed;

/// <summary>Tells why the saved game can't be read and offers other places to read it from.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv() =>
        FlowButtons.page(sheet, (texts, 20201, "Your saved game can't be read"),
            Code = Style.text("{x} {c}", 412, 211, 10, Ink.Soft, TextAlign.Right, 200).format(),
            ConfirmMessage = FlowButtons.message((texts, 20202, "What is found there may be older than your last game."), new(32, 34, 368, 54), 14),
            LoadFromCloud = FlowButtons.choice(Card.teal, (texts, 20203, "From the cloud")),
            LoadFromLVD = FlowButtons.choice(Card.saffron, (texts, 20301, "The last good copy"), LoadFromLVDDate = FlowButtons.date().format()),
            LoadFromLocal = FlowButtons.choice(Card.moss, (texts, 20302, "From this machine"))).add(this);

    public FormatLabel Code { get; }

    public Node ConfirmMessage { get; }

    public Button LoadFromCloud { get; }

    public Button LoadFromLVD { get; }

    public Button LoadFromLocal { get; }

    public FormatLabel LoadFromLVDDate { get; }

    public Bhv errorCode(string source, int code)
    {
        Code.assignFree("x", source);
        Code.assignFree("c", code.ToString());
        Code.updateUI();
        return this;
    }

    public Bhv confirmMessage()
    {
        ConfirmMessage.Active = true;
        return this;
    }

    public Bhv loadFromCloud(float x, float y, Action action) => place(LoadFromCloud, x, y, action);

    public Bhv loadFromLVD(float x, float y, Action action) => place(LoadFromLVD, x, y, action);

    public Bhv loadFromLocal(float x, float y, Action action) => place(LoadFromLocal, x, y, action);

    public Bhv loadFromLVDDate(DateTime date)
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

    Bhv place(Button button, float x, float y, Action action)
    {
        button.place(x, y, action);
        return this;
    }
}
