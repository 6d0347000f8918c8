using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.ui.modes;

namespace Assets.S.play.ui;

/// <summary>The play screen's interface: from here everything on it is reached.</summary>
public sealed class Bhv : Component, IAwake
{
    public override Phase Phase => Phase.Ui;

    Bhv()
    {
        var canvas = new Canvas { Name = "UI" };
        canvas.add(this);
        Component[] layers = [Battlefield = new(), Center = new(), Bottom = new(), Top = new(), Dynamic = new(), Popup = new(), PopupNotice = new()];
        foreach (var layer in layers) canvas.addChild(layer.Node);
    }

    /// <summary>Lies behind everything and hears where the player drags the stage.</summary>
    public battlefield.Bhv Battlefield { get; }

    public top.Bhv Top { get; }

    public center.Bhv Center { get; }

    public bottom.Bhv Bottom { get; }

    public PlayPopup Popup { get; }

    public PopupNotice PopupNotice { get; }

    public dynamic.Bhv Dynamic { get; }

    /// <summary>The interface over the battle. <c>--show play/ui</c> opens it without one.</summary>
    [Template("play/ui")]
    internal static Canvas layout() => (Canvas)new Bhv().Node;

    /// <summary>Shows whom the hero fights, or nobody; below also where one monster fights at a time.</summary>
    public void updateTargetMonster(MonsterObj? monster, bool alsoBottom)
    {
        Center.TargetMonster.updateTarget(monster);
        Bottom.TargetMonster.updateTarget(alsoBottom ? monster : null);
    }

    public void hideTargetMonster()
    {
        Center.TargetMonster.hide();
        Bottom.TargetMonster.hide();
    }

    void IAwake.awake()
    {
        Popup.ShopWin.buildElements();
        if (PlayBhv.Director != null) StageLink.tie(this, PlayBhv.StageBhv);
    }
}
