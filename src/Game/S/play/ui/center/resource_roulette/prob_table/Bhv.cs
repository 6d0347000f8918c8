namespace Assets.S.play.ui.center.resource_roulette.prob_table;

/// <summary>What is on the wheel, and how likely it is.</summary>
public sealed class Bhv : UiBhv
{
    const int lines = 8;
    const float width = 128, lineStep = 20;

    internal Bhv()
    {
        Elements = [.. Enumerable.Range(0, lines).Select(i => Style.title("", 32, 37 + i * lineStep, 14, Ink.Bone, width: width - 38))];
        Con = new("Con")
        {
            Children =
            [
                Style.tag(new(560, 140, width, 34 + lines * lineStep),
                [
                    Style.text(("ui.play", 20001, "Chances on the wheel"), width / 2, 14, 10, Ink.Muted, TextAlign.Center, width - 14),
                    .. Elements, .. Enumerable.Range(0, lines).Select(dot),
                ]),
            ],
            Components = [new Animator(Motion.show)],
        };
        new Node("ProbTable") { Children = [Con] }.add(this);
    }

    public Node Con { get; }

    public Label[] Elements { get; }

    resource_roulette.Bhv ParentBhv => field ??= Node.findAbove<resource_roulette.Bhv>()!;

    Animator conAni => field ??= Con.get<Animator>()!;

    public override void updateUI()
    {
        var shown = ParentBhv.Elements;
        for (var i = 0; i < Elements.Length; i++) Elements[i].Text = i < shown.Count ? shown[i].display : "";
    }

    protected override void onShown() => conAni.play("show");

    /// <summary>In the colour of the sector.</summary>
    static Image dot(int line) => new() { Path = "props/wheel_sector", Color = Wheel.colorOf(line), Box = new(13, 31 + line * lineStep, 12, 12) };
}
