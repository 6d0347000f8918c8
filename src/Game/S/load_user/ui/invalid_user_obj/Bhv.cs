using Assets.data.table;
using Assets.Lib.text;
using static Assets.S.load_user.ui.Bhv;

namespace Assets.S.load_user.ui.invalid_user_obj;

/// <summary>Tells a player whose data is invalid how to go on, and a blocked one which older state can be read.</summary>
public sealed class Bhv : UiBhv
{
    enum Mode { none, invalid, blocked }

    Mode mode;
    DurationValue? remaining;

    internal Bhv()
    {
        FlowButtons.page(sheet, (texts, 20303, "This game can't go on"),
            InvalidDesc = FlowButtons.message("{r}\n{t}", new(32, 48, 368, 80), 14).format(),
            BlockedDesc = FlowButtons.message("{r}", new(32, 48, 368, 80), 14).format(),
            GameStart = FlowButtons.choice(Card.moss, (texts, 101, "Continue")),
            LoadFromLVD = FlowButtons.choice(Card.saffron, (texts, 20301, "The last good copy"), LoadFromLVDDate = FlowButtons.date().format())).add(this);
        GameStart.Node.LocalPosition = LoadFromLVD.Node.LocalPosition = new(0, -60, 0);
    }

    public Node Invalid => InvalidDesc.Node;

    public Node Blocked => BlockedDesc.Node;

    public Button GameStart { get; }

    public FormatLabel InvalidDesc { get; }

    public FormatLabel BlockedDesc { get; }

    public Button LoadFromLVD { get; }

    public FormatLabel LoadFromLVDDate { get; }

    /// <summary>How long the player stays blocked, in milliseconds.</summary>
    public long ValueBlockRemainTimeMs
    {
        set => (remaining ??= InvalidDesc.time("t")).set(value);
    }

    public Bhv reason(int id) => reason(GameTableRegistry.Inst.textRegistry.t190.getText(id) ?? "");

    public Bhv reason(string text)
    {
        InvalidDesc.assignFree("r", text);
        BlockedDesc.assignFree("r", text);
        return this;
    }

    public Bhv invalidMode(Action start)
    {
        if (!enter(Mode.invalid)) return this;
        GameStart.onClick(start);
        return this;
    }

    public Bhv blockedMode(Action load, DateTime date)
    {
        if (!enter(Mode.blocked)) return this;
        LoadFromLVD.onClick(load);
        LoadFromLVDDate.showDate(date);
        return this;
    }

    public override void updateUI()
    {
        InvalidDesc.updateUI();
        BlockedDesc.updateUI();
    }

    protected override void onReset()
    {
        GameStart.onClick(null);
        LoadFromLVD.onClick(null);
        mode = Mode.none;
    }

    /// <summary>False when the mode is shown already, so that a call each frame builds nothing anew.</summary>
    bool enter(Mode next)
    {
        if (mode == next) return false;
        mode = next;
        Invalid.Active = GameStart.Node.Active = next == Mode.invalid;
        Blocked.Active = LoadFromLVD.Node.Active = next == Mode.blocked;
        return true;
    }
}
