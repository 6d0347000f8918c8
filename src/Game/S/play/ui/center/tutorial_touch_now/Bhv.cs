namespace Assets.S.play.ui.center.tutorial_touch_now;

/// <summary>Asks for a tap.</summary>
public sealed class Bhv : UiBhv
{
    static readonly Clip beat = new Clip("show", 0.9f) { Loop = true }.scale([(0, 1), (0.15f, 1.1f, Ease.Out), (0.45f, 1, Ease.InOut), (0.9f, 1)]);

    Bhv()
    {
        var card = Style.help(new(0, 0, 160, 40), Style.title(("ui.tutorial", 10004, "Press here!"), 80, 20, 18, Ink.Bone, TextAlign.Center, 144));
        var con = new Node("Con") { Children = [card, Style.piece("help_tip", new(70, 38, 20, 12))], Components = [new Animator(beat)] };
        new Widget { Width = 160, Height = 40, Children = [con] }.add(this);
        Con = con;
    }

    public Node Con { get; }

    public Animator conAni => field ??= Con.get<Animator>()!;

    [Template("play/ui/center/TutorialTouchNow")]
    static Node layout() => new Bhv();
}
