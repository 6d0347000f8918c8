using static Assets.S.load_user.ui.Bhv;

namespace Assets.S.load_user.ui.local_not_exist;

/// <summary>Asks what to do without a saved game.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv() =>
        FlowButtons.page(sheet, (texts, 20001, "Welcome to the theatre!"),
            // Between two choices; a single one covers it.
            Style.rule(76, sheet.Height / 2, 280),
            Message = FlowButtons.message("", new(32, 46, 368, 42), 14).format(),
            NewStart = FlowButtons.choice(Card.moss, (texts, 20002, "New game")),
            LoadFromCloud = FlowButtons.choice(Card.teal, (texts, 20203, "From the cloud"))).add(this);

    public FormatLabel Message { get; }

    public Button NewStart { get; }

    public Button LoadFromCloud { get; }

    public Bhv message(int id)
    {
        Message.Node.Active = true;
        Message.showTable(texts, id);
        return this;
    }

    public Bhv newStart(float x, float y, Action action) => place(NewStart, x, y, action);

    public Bhv loadFromCloud(float x, float y, Action action) => place(LoadFromCloud, x, y, action);

    protected override void onReset()
    {
        Message.Node.Active = false;
        NewStart.dismiss();
        LoadFromCloud.dismiss();
    }

    Bhv place(Button button, float x, float y, Action action)
    {
        button.place(x, y, action);
        return this;
    }
}
