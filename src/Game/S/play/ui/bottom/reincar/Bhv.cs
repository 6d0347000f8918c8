using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.reincar;

/// <summary>The souls that a new life would bring now, and the way to it.</summary>
public sealed class Bhv : UiBhv
{
    readonly BigIntShortValue souls;

    internal Bhv()
    {
        Label count, stage;
        Execute = Style.button(Card.plum, new(550, 12, 100, 44),
            Style.onCard(Style.text(("ui.play", 30001, "Reincarnate"), 32, 14, 10.5f, width: 64), Card.plum),
            Soul = new Widget
            {
                Box = new(0, 0, 100, 44),
                Children = [Style.icon("rebirth", 16, 21, 27), Style.icon("soul", 38, 29, 17), count = Style.onCard(Style.title("{v}", 48, 29, 13, width: 48), Card.plum)],
            },
            Lock = new Widget
            {
                Box = new(0, 0, 100, 44),
                Children = [Style.icon("lock", 16, 21, 27), stage = Style.onCard(Style.text(("ui.play", 30002, "Stage {v}"), 32, 29, 11, width: 64), Card.plum)],
            });
        (SoulValue, LockDesc) = (count.format(), stage.format());
        souls = SoulValue.amount("v", "N0");
        Execute.Node.addChild((GainSoul = GainResource.rising(GainResourceType.soul, 92, -12)).Node);
        Execute.Node.add(this);
    }

    public Button Execute { get; }

    public Node Soul { get; }

    public FormatLabel SoulValue { get; }

    public Node Lock { get; }

    public FormatLabel LockDesc { get; }

    public GainResource GainSoul { get; }

    public override void updateUI()
    {
        var user = UserDataHolder.user;
        var isLocked = user.stage.stageProgress.bestStage < ReincarnationSection.FirstStage;
        Lock.Active = isLocked;
        Soul.Active = !isLocked;
        if (isLocked) return;
        souls.set(user.reincarnation.pendingSouls);
        SoulValue.updateUI();
    }

    protected override void onCreate()
    {
        GainSoul.Node.Active = false;
        Execute.onClick(static () => PlayBhv.LiveUI.Popup.reset(true).popupReincarWin());
        LockDesc.assignFree("v", ReincarnationSection.FirstStage.ToString());
        LockDesc.updateUI();
        this.updateUIOnUpdate(true);
    }

    protected override void onReset() => GainSoul.Node.Active = false;
}
