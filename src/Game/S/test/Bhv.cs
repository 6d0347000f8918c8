namespace Assets.S.test;

/// <summary>Whoever changes the drawing looks here whether everything still glides.</summary>
public sealed class Bhv : UiScene<Bhv, ui.Bhv>
{
    Bhv() : base(new()) { }

    [Template("scene/test")]
    static Node build() => new Bhv().inTheatre("test");
}
