namespace Assets.S.simulation;

/// <summary>For trying out rules without the stage.</summary>
public sealed class Bhv : DeveloperScene<Bhv>
{
    [Template("scene/simulation")]
    static Node build() => new("simulation") { Children = [new DeveloperPage()], Components = [new Bhv()] };
}
