namespace Assets.S.play.ui.dynamic;

/// <summary>Holds what the tutorial points with while it points at nothing.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv() => new Panel { Name = "Dynamic", Depth = 40 }.add(this);
}
