namespace Assets.S.save_user_data;

/// <summary>For looking at saved games.</summary>
public sealed class Bhv : DeveloperScene<Bhv>
{
    [Template("scene/save_user_data")]
    static Node build() => new("save_user_data") { Children = [new DeveloperPage()], Components = [new Bhv()] };
}
