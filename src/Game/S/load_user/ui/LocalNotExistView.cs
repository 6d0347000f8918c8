namespace Assets.S.load_user.ui;

/// <summary>Asks what to do without a saved game.</summary>
public sealed class LocalNotExistView : UiBhv
{
    internal LocalNotExistView() =>
        FlowButtons.page(Bhv.sheet, (Bhv.texts, 20001, "Welcome to the theatre!"),
            Message = FlowButtons.message("", new(32, 46, 368, 42), 14).format(),
            NewStart = FlowButtons.choice(Card.moss, (Bhv.texts, 20002, "New game")),
            LoadFromCloud = FlowButtons.choice(Card.teal, (Bhv.texts, 20203, "From the cloud"),
                Style.text((Bhv.texts, 20004, "If you have played before"), 140, 38, 11, Ink.Bone, TextAlign.Center, 260))).add(this);

    public FormatLabel Message { get; }

    public Button NewStart { get; }

    public Button LoadFromCloud { get; }

    public LocalNotExistView message(int id)
    {
        Message.Node.Active = true;
        Message.showTable(Bhv.texts, id);
        return this;
    }

    /// <summary>The first press asks, the second begins: each says what it does.</summary>
    public LocalNotExistView newStart(float x, float y, int caption, Action action)
    {
        NewStart.Node.find<FormatLabel>(includeInactive: true)!.showTable(Bhv.texts, caption);
        return place(NewStart, x, y, action);
    }

    public LocalNotExistView loadFromCloud(float x, float y, Action action) => place(LoadFromCloud, x, y, action);

    protected override void onReset()
    {
        Message.Node.Active = false;
        NewStart.dismiss();
        LoadFromCloud.dismiss();
    }

    LocalNotExistView place(Button button, float x, float y, Action action)
    {
        button.place(x, y, action);
        return this;
    }
}

/// <summary>Buttons that a screen shows where and when it needs them.</summary>
static class ChoiceButtons
{
    public static void place(this Button button, float x, float y, Action action)
    {
        button.Node.Active = true;
        button.Node.LocalPosition = new(x, y, 0);
        button.onClick(action);
    }

    public static void dismiss(this Button button)
    {
        button.Node.Active = false;
        button.onClick(null);
    }
}
