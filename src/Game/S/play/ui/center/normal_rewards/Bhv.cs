namespace Assets.S.play.ui.center.normal_rewards;

/// <summary>What a victory brought.</summary>
public sealed class Bhv : UiBhv
{
    public Bhv gold(BigInt amount) => this;

    public Bhv population(BigInt amount) => this;

    public Bhv influence(long amount) => this;

    public bool showWithAni() => true;
}
