using Assets.G;

namespace Assets.S.already_running;

/// <summary>All that a second start of the game shows: two games would undo each other's progress.</summary>
public sealed class Bhv : Framework.scene.Bhv<Bhv, GameGlobal>
{
    [Template("scene/already_running")]
    static Node build()
    {
        var page = FlowButtons.page(new(184, 50, 432, 188), ("ui", 401, "Ashbow is already running"),
            FlowButtons.message(("ui", 402, "Your game is open in another window."), new(32, 56, 368, 40), 14),
            Style.button(Card.moss, ("ui", 201, "OK"), new(143, 116, 146, 44), 16).onClick(static () => World.Current.end()));
        page.Active = true;
        return new("already_running") { Children = [.. Theatre.build(), new Canvas { Children = [page] }], Components = [new Bhv()] };
    }

    protected override void onCreate() { }

    protected override void onFrame() { }

    protected override void onRelease() { }
}
