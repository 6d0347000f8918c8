using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.reincar;

/// <summary>The souls that a new life would bring now, and the way to it.</summary>
public sealed class Bhv : UiBhv
{
    const long opensAt = 100;

    readonly BigIntShortValue souls;

    public Bhv(FormatLabel soulValue)
    {
        SoulValue = soulValue;
        souls = new(new FormatLabelCore(soulValue, "v"), "N0");
    }

    public required Button Execute { get; init; }

    public required Node Soul { get; init; }

    public FormatLabel SoulValue { get; }

    public required Node Lock { get; init; }

    public required FormatLabel LockDesc { get; init; }

    public required GainResource GainSoul { get; init; }

    internal static Bhv layout()
    {
        Label count, stage;
        Widget soul, shut;
        var button = Style.button(Card.plum, new(550, 12, 100, 44),
            Style.onCard(Style.text(("ui.play", 30001, "Reincarnate"), 32, 14, 10.5f, width: 64), Card.plum),
            soul = new() { Box = new(0, 0, 100, 44), Children = [Style.icon("rebirth", 16, 21, 27), Style.icon("soul", 38, 29, 17), count = Style.onCard(Style.title("{v}", 48, 29, 13, width: 48), Card.plum)] },
            shut = new() { Box = new(0, 0, 100, 44), Children = [Style.icon("lock", 16, 21, 27), stage = Style.onCard(Style.text(("ui.play", 30002, "Stage {v}"), 32, 29, 11, width: 64), Card.plum)] });
        var gain = GainResource.rising(GainResourceType.soul, 92, -12);
        button.Node.addChild(gain.Node);
        return button.Node.add(new Bhv(count.format()) { Execute = button, Soul = soul, Lock = shut, LockDesc = stage.format(), GainSoul = gain });
    }

    public override void updateUI()
    {
        var user = UserDataHolder.current!;
        var isLocked = user.stage.stageProgress.bestStage < opensAt;
        Lock.Active = isLocked;
        Soul.Active = !isLocked;
        if (isLocked) return;
        souls.set(user.reincarnation.pendingSouls);
        SoulValue.updateUI();
    }

    protected override void onCreate()
    {
        GainSoul.Node.Active = false;
        Execute.onClick(static () => PlayBhv.UIBhv!.Popup.reset(true).popupReincarWin());
        LockDesc.assignFree("v", opensAt.ToString());
        LockDesc.updateUI();
        this.updateUIOnUpdate(true);
    }

    protected override void onReset() => GainSoul.Node.Active = false;
}
