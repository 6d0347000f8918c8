using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.ui;

/// <summary>The play screen's interface: from here everything on it is reached.</summary>
public sealed class Bhv : Component, IAwake
{
    public override Phase Phase => Phase.Ui;

    /// <summary>Lies behind everything and hears where the player drags the stage.</summary>
    public required battlefield.Bhv Battlefield { get; init; }

    public required top.Bhv Top { get; init; }

    public required center.Bhv Center { get; init; }

    public required bottom.Bhv Bottom { get; init; }

    public required PlayPopup Popup { get; init; }

    public required PopupNotice PopupNotice { get; init; }

    public required dynamic.Bhv Dynamic { get; init; }

    /// <summary>The interface over the battle. <c>--show play/ui</c> opens it without one.</summary>
    [Template("play/ui")]
    internal static Canvas layout()
    {
        var ui = new Bhv
        {
            Battlefield = battlefield.Bhv.layout(),
            Center = center.Bhv.layout(),
            Bottom = bottom.Bhv.layout(),
            Top = new top.Bhv(),
            Dynamic = new Panel { Name = "Dynamic", Depth = 40 }.add(new dynamic.Bhv()),
            Popup = PlayPopup.layout(),
            PopupNotice = new(),
        };
        var canvas = new Canvas { Name = "UI", Components = [ui] };
        Component[] layers = [ui.Battlefield, ui.Center, ui.Bottom, ui.Top, ui.Dynamic, ui.Popup, ui.PopupNotice];
        foreach (var layer in layers) canvas.addChild(layer.Node);
        return canvas;
    }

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

    void IAwake.awake() => Popup.ShopWin.buildElements();
}
