using Assets.G.textmp;

namespace Assets.S.play.stage.text.state_attack;

/// <summary>Says what an arrow has done besides its damage, such as going through armour.</summary>
public sealed class Bhv : text.Bhv
{
    internal Bhv() : base(teal, 15, rising(-44)) => TableText = word(1002);

    public TableText TableText { get; }
}
