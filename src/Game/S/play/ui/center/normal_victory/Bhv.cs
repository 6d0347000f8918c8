using Assets.G.gui;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.normal_victory;

/// <summary>The stage is won.</summary>
public sealed class Bhv : TimedBanner
{
    const float top = 110;

    readonly FxSpriteAnimationPool scraps;

    internal Bhv() : base(Banner.con())
    {
        Con.addChild(Usual = Banner.ribbon(("ui.play", 10001, "Victory!"), top));
        Con.addChild(Record = Banner.ribbon(("ui.play", 10002, "Further than ever!"), top));
        Con.addChild(IconFx.layer("level_up", new(290, 10, 220, 220), out scraps));
        Record.Active = false;
        new Node("NormalVictory") { Children = [Con] }.add(this);
    }

    public Node Usual { get; }

    /// <summary>No life before has come so far.</summary>
    public Node Record { get; }

    protected override float stay => 1.5f;

    public void showWithAni(bool isRecord)
    {
        (Usual.Active, Record.Active) = (!isRecord, isRecord);
        showWithAni();
        if (isRecord) scraps.play();
    }
}
