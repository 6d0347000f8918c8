using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.defeat;

/// <summary>The hero has fallen.</summary>
public sealed class Bhv : TimedBanner
{
    Bhv(string name, params Node[] more) : base(Banner.con([Banner.ribbon(("ui.play", 11001, "The curtain falls"), 152), .. more])) =>
        new Node(name) { Children = [Con] }.add(this);

    protected override float stay => 2.5f;

    internal static Bhv layout() => new("Defeat");

    /// <summary>The same with a word about farming.</summary>
    internal static Bhv layoutWithHelp()
    {
        var advice = Style.text(("ui.play", 11002, "Farm an easier stage, grow, and come back."), 170, 17, 13, Ink.Bone, TextAlign.Center, 320);
        return new("DefeatWithFarmingHelp", Style.tag(new(230, 205, 340, 34), advice));
    }
}
