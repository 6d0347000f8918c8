using Assets.G.gui;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.attendance_check_win;

/// <summary>The hand stamp of the box office: it comes down on a day that was taken and lifts again.</summary>
sealed class Stamper : Widget
{
    /// <summary>Seconds until the rubber touches the paper.</summary>
    public const float FallTime = 0.15f;

    const int overDays = 40;

    static readonly Clip rest = new Clip("rest", 1).alpha(0, 0);

    static readonly Clip stamp = new Clip("stamp", 0.4f)
        .y([(0, 110), (FallTime, 0, Ease.In), (0.2f, 0), (0.4f, 150, Ease.In)])
        .angle([(0, 22), (FallTime, -4, Ease.In), (0.2f, -4), (0.4f, 14)])
        .alpha([(0, 1), (0.36f, 1), (0.4f, 0)]);

    readonly Animator motion;
    readonly FxSpriteAnimationPool scraps;

    public Stamper()
    {
        var tool = addChild(new Node { Children = [new StageSprite { Sprite = World.Current.Resources.sprite("props/stamper"), Order = overDays }] });
        motion = tool.add(new Animator(rest, stamp));
        addChild(IconFx.layer("gift", new(-75, -75, 150, 150), out scraps, overDays - 1));
    }

    public void comeDown(float x, float y)
    {
        Box = new(x, y, 0, 0);
        motion.play("stamp");
    }

    public void burst() => scraps.play();
}
