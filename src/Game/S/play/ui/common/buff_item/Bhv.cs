using Assets.G.dynamic_asset;
using Assets.game.user.buff;

namespace Assets.S.play.ui.common.buff_item;

/// <summary>A buff: how long it still works or rests, or the button that starts it.</summary>
public sealed class Bhv : UiBhv
{
    readonly Label effect;

    internal Bhv()
    {
        Style.row(new(0, 0, 356, 122),
            Style.plate("", new(14, 14, 92, 92), out var icon, 0.85f),
            Title = Style.title("", 122, 21, 15, width: 220),
            Style.slate(new(122, 34, 218, 38), effect = new() { Size = 10.5f, LineSpacing = 1.4f, Color = Ink.Bone, Box = new(9, 0, 202, 37) }),
            Lock = Style.amount(Style.icon("lock", 0, 0, 26), (LockDesc = Style.title("", 0, 0, 13, Ink.Soft).format()).Label, 122, 92, ArrangeAlign.left),
            Active = Style.button(Card.moss, ("ui.buff", 101, "Start"), new(122, 77, 218, 32), 15),
            RunningTime = new RunningTimeBhv(new(122, 79, 218, 28)),
            WaitingTime = new WaitingTimeBhv(new(122, 79, 218, 28))).add(this);
        Icon = icon.add(new UI2DSpriteBhv());
    }

    public Label Title { get; }
    public UI2DSpriteBhv Icon { get; }
    public Node Lock { get; }
    public FormatLabel LockDesc { get; }

    /// <summary>Opens the window that starts the buff. It looks off while nothing there can be had.</summary>
    public Button Active { get; }

    public RunningTimeBhv RunningTime { get; }
    public WaitingTimeBhv WaitingTime { get; }

    public Buff? BuffObj { get; private set; }

    public Bhv buffObj(Buff? buff)
    {
        BuffObj = buff;
        if (buff == null) return this;
        Title.Text = buff.getName();
        effect.Text = buff.getEffect();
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
        Title.Color = isLocked ? Ink.Soft : Ink.Dark;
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
