using Assets.G.gui;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.attendance_check_win;

/// <summary>The hand stamp of the box office: it prints on a day that was taken and lifts.</summary>
sealed class Stamper : Widget
{
    const int overDays = 40;

    static readonly Clip rest = new Clip("rest", 1).alpha(0, 0);

    static readonly Clip stamp = new Clip("stamp", 0.36f)
        .y([(0, 30), (0.05f, 0, Ease.In), (0.16f, 0), (0.36f, 150, Ease.In)])
        .angle([(0, 6), (0.05f, -4, Ease.In), (0.16f, -4), (0.36f, 14)])
        .alpha([(0, 1), (0.32f, 1), (0.36f, 0)]);

    readonly Animator motion;
    readonly FxSpriteAnimationPool scraps;

    public Stamper()
    {
        var tool = addChild(new Node { Children = [new StageSprite { Sprite = World.Current.Resources.sprite("props/stamper"), Order = overDays }] });
        motion = tool.add(new Animator(rest, stamp));
        addChild(IconFx.layer("gift", new(-75, -75, 150, 150), out scraps, overDays - 1));
    }

    public void print(float x, float y)
    {
        Box = new(x, y, 0, 0);
        motion.play("stamp");
        scraps.play();
    }
}
