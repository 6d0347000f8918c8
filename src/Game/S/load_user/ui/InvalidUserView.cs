using Assets.data.table;
using Assets.Lib.text;

namespace Assets.S.load_user.ui;

/// <summary>Tells a player whose data is invalid how to go on, and a blocked one which older state can be read.</summary>
public sealed class InvalidUserView : UiBhv
{
    enum Mode { none, invalid, blocked }

    Mode mode;
    DurationValue? remaining;

    public required Node Invalid { get; init; }

    public required Node Blocked { get; init; }

    public required Button GameStart { get; init; }

    public required FormatLabel InvalidDesc { get; init; }

    public required FormatLabel BlockedDesc { get; init; }

    public required Button LoadFromLVD { get; init; }

    public required FormatLabel LoadFromLVDDate { get; init; }

    /// <summary>How long the player stays blocked, in milliseconds.</summary>
    public long ValueBlockRemainTimeMs
    {
        set => (remaining ??= new(new FormatLabelCore(InvalidDesc, "t"))).set(value);
    }

    public InvalidUserView reason(int id) => reason(GameTableRegistry.Inst.textRegistry.t190.getText(id) ?? "");

    public InvalidUserView reason(string text)
    {
        InvalidDesc.assignFree("r", text);
        BlockedDesc.assignFree("r", text);
        return this;
    }

    public InvalidUserView invalidMode(Action start)
    {
        if (!enter(Mode.invalid)) return this;
        GameStart.onClick(start);
        return this;
    }

    public InvalidUserView blockedMode(Action load, DateTime date)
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
