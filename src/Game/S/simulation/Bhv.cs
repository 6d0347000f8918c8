namespace Assets.S.simulation;

/// <summary>For trying out rules without the stage.</summary>
public sealed class Bhv : UiScene<Bhv, ui.Bhv>
{
    Bhv() : base(new()) { }

    [Template("scene/simulation")]
    static Node build() => new Bhv().inTheatre("simulation", new Node("context") { Components = [new context.Bhv()] });
}
