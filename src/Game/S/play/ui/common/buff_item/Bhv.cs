using Assets.G.dynamic_asset;
using Assets.game.user.buff;

namespace Assets.S.play.ui.common.buff_item;

/// <summary>A buff: how long it still works or rests, or the button that starts it.</summary>
public sealed class Bhv : UiBhv
{
    public required Label Title { get; init; }
    public required UI2DSpriteBhv Icon { get; init; }
    public required Node Lock { get; init; }
    public required FormatLabel LockDesc { get; init; }

    /// <summary>Opens the window that starts the buff. It looks off while nothing there can be had.</summary>
    public required Button Active { get; init; }

    public required RunningTimeBhv RunningTime { get; init; }
    public required WaitingTimeBhv WaitingTime { get; init; }

    public Buff? BuffObj { get; private set; }

    internal static Bhv layout()
    {
        Image icon;
        Label title, lockDesc;
        Node locked;
        Button start;
        RunningTimeBhv running;
        WaitingTimeBhv waiting;
        var row = Style.row(new(0, 0, 356, 122),
            Style.plate("", new(14, 14, 92, 92), out icon, 0.85f),
            title = Style.title("", 122, 30, 16, width: 220),
            locked = Style.amount(Style.icon("lock", 0, 0, 28), lockDesc = Style.title("", 0, 0, 13, Ink.Soft), 122, 78, ArrangeAlign.left),
            start = Style.button(Card.moss, ("ui.buff", 101, "Start"), new(122, 56, 218, 44), 16),
            running = new RunningTimeBhv(new(122, 62, 218, 30)),
            waiting = new WaitingTimeBhv(new(122, 62, 218, 30)));
        return row.add(new Bhv
        {
            Title = title, Icon = icon.add(new UI2DSpriteBhv()), Lock = locked, LockDesc = lockDesc.format(), Active = start,
            RunningTime = running, WaitingTime = waiting,
        });
    }

    public Bhv buffObj(Buff? buff)
    {
        BuffObj = buff;
        if (buff == null) return this;
        Title.Text = buff.getName();
        Icon.Asset = buff.content.icon;
        if (buff.requiredStage <= 0) return this;
        LockDesc.showTable("ui.buff", 201);
        LockDesc.assignFree("v", buff.requiredStage.ToString());
        LockDesc.updateUI();
        return this;
    }

    public override void updateUI()
    {
        if (BuffObj is not { } buff) return;
        var isLocked = buff.isLocked;
        var isRunning = !isLocked && buff.isRunning;
        var isWaiting = !isLocked && !isRunning && (buff.isWaiting || buff.isPurchasePending);
        var canStart = !isLocked && !isRunning && !isWaiting;
        Lock.Active = isLocked;
        Icon.Comp.Alpha = isLocked ? 0.45f : 1;
        RunningTime.visible(isRunning);
        WaitingTime.visible(isWaiting);
        Active.Node.Active = canStart;
        if (canStart) ((Widget)Active.Node).Enabled = buff.anyOptionPurchasable();
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Active.onClick(onActiveClicked);
    }

    protected override void onRelease() => BuffObj = null;

    void onActiveClicked()
    {
        if (BuffObj is { } buff) Node.findAbove<PlayPopup>()?.popupBuffPurchaseWin().buffObj(buff.getId());
    }
}
