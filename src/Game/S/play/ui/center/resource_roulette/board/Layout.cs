namespace Assets.S.play.ui.center.resource_roulette.board;

// While the run goes on, just a sign below the counters; a board hangs from it when the wheel spins.
public sealed partial class Bhv
{
    const float left = 320, top = 66, width = 160;

    internal static Bhv layout()
    {
        Widget inactive, active, resource, seconds;
        Label outcome, gold, secondsLeft;
        var coin = Style.icon("gold", 0, 0, 24);
        var button = Style.button(Card.saffron, ("ui.play", 20002, "Stop"), new(34, 104, width - 48, 34), 16);
        var con = new Widget
        {
            Name = "Con", Box = new(left, top, width, 30), Components = [new Animator(new Clip("rest", 1), Motion.pop("pop", 0.7f))],
            Children =
            [
                inactive = Style.tag(new(0, 0, width, 30)),
                active = Style.piece("plaque", new(-10, -6, width + 20, 152),
                    Style.slate(new(10, 8, width, 28)),
                    outcome = Style.title("", width / 2 + 10, 72, 40, align: TextAlign.Center, width: width),
                    seconds = Style.tag(new(width - 34, 44, 44, 22), secondsLeft = Style.title("", 22, 11, 13, Ink.Bone, TextAlign.Center, 36)),
                    button.Node),
                resource = new() { Box = new(0, 0, width, 30), Children = [Style.amount(coin, gold = Style.title("0", 0, 0, 16, Ink.Bone), width / 2, 15)] },
                Hanging.thread(24, top), Hanging.thread(width - 24, top),
            ],
        };
        return new Node("Board") { Children = [con] }.add(new Bhv(gold, secondsLeft)
        {
            Con = con, Inactive = inactive, Active = active, Resource = resource, ResourceGold = coin, RouletteLabel = outcome, RouletteButton = button, Seconds = seconds,
        });
    }
}
