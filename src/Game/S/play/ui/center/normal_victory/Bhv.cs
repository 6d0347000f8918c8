using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.normal_victory;

/// <summary>The stage is won.</summary>
public sealed class Bhv : TimedBanner
{
    internal Bhv() : base(Banner.con())
    {
        Con.addChild(Banner.ribbon(("ui.play", 10001, "Victory!"), 110));
        new Node("NormalVictory") { Children = [Con] }.add(this);
    }

    protected override float stay => 1.5f;
}
