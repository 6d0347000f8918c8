namespace Assets.S.play.ui.center.normal_victory;

/// <summary>The stage is won.</summary>
public sealed class Bhv : UiBhv
{
    public bool showWithAni() => true;
}
