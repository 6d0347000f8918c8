namespace Assets.S.simulation.ui;

/// <summary>The page of the scene, with a way out of it into play.</summary>
public sealed class Bhv : DeveloperPage
{
    internal Bhv() => Node.addChild((CmdPlay = Style.button(Card.saffron, "Play", new(676, 408, 88, 36)).onClick(title.Bhv.startLoadUser)).Node);

    public Button CmdPlay { get; }
}
