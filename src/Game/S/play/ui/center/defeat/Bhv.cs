namespace Assets.S.play.ui.center.defeat;

/// <summary>The hero has fallen.</summary>
public sealed class Bhv : UiBhv
{
    public bool showWithAni() => true;
}
