namespace Assets.S.play.ui.center.resource_roulette.prob_table;

/// <summary>What is on the wheel, and how likely it is.</summary>
public sealed class Bhv : UiBhv
{
    const int lines = 8, columns = 2;
    const float width = 260, lineStep = 20;

    internal Bhv()
    {
        Label[] elements = [.. Enumerable.Range(0, lines).Select(line)];
        var card = Style.tag(new(270, 222, width, 32 + lines / columns * lineStep),
            [Style.text(("ui.play", 20001, "On the wheel"), width / 2, 14, 12, Ink.Muted, TextAlign.Center, width - 20), .. elements]);
        var con = new Node("Con") { Children = [card], Components = [new Animator(Motion.show)] };
        new Node("ProbTable") { Children = [con] }.add(this);
        Con = con;
        Elements = elements;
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

    /// <summary>The first half of the outcomes stands on the left.</summary>
    static Label line(int index)
    {
        var (column, row) = Math.DivRem(index, lines / columns);
        return Style.title("", width / columns * (column + 0.5f), 35 + row * lineStep, 14, Ink.Bone, TextAlign.Center, width / columns - 16);
    }
}
