using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.normal_victory;

/// <summary>The stage is won.</summary>
public sealed class Bhv : TimedBanner
{
    protected override float stay => 1.5f;

    internal static Bhv layout()
    {
        var con = Banner.con(Banner.ribbon(("ui.play", 10001, "Victory!"), 110));
        return new Node("NormalVictory") { Children = [con] }.add(new Bhv { Con = con });
    }
}
