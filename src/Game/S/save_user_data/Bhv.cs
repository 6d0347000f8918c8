namespace Assets.S.save_user_data;

/// <summary>For looking at saved games.</summary>
public sealed class Bhv : UiScene<Bhv, ui.Bhv>
{
    Bhv() : base(new()) { }

    [Template("scene/save_user_data")]
    static Node build() => new Bhv().inTheatre("save_user_data");
}
