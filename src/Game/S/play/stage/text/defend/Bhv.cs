namespace Assets.S.play.stage.text.defend;

/// <summary>Says that a hit bounced off.</summary>
public sealed class Bhv : text.Bhv
{
    internal Bhv() : base(teal, 15, rising(-44)) => word(1001);
}
