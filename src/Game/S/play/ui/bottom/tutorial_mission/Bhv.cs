using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.tutorial_mission;

/// <summary>What the player is asked to do now, and how far he has come.</summary>
public sealed class Bhv : UiBhv
{
    readonly IntValue current, goal;

    public Bhv(FormatLabel title)
    {
        Title = title;
        current = new(new FormatLabelCore(title, "c"));
        goal = new(new FormatLabelCore(title, "m"));
    }

    public FormatLabel Title { get; }

    public required Label Desc { get; init; }

    [Template("play/ui/bottom/TutorialMission")]
    static Node layout()
    {
        var desc = Style.heading("", new(4, 2, 92, 28), 10.5f);
        var title = Style.text("{c} / {m}", 50, 38, 10, align: TextAlign.Center, width: 90);
        var root = new Widget { Width = 100, Height = 45, Children = [Style.piece("menu", new(0, 0, 100, 45), desc, title)] };
        root.add(new Bhv(title.format()) { Desc = desc });
        return root;
    }

    public Bhv processValue(int done, int all)
    {
        current.set(done);
        goal.set(all);
        Title.updateUI();
        return this;
    }

    /// <summary>One of the tutorial's texts.</summary>
    public Bhv desc(int textId) => desc(TextTableHook.Inst.lookup("ui.tutorial", textId) ?? "");

    public Bhv desc(string text)
    {
        Desc.Text = text;
        return this;
    }
}
