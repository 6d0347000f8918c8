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
        var desc = Style.text("", 10, 13.5f, 12, Ink.Bone, width: 126);
        var title = Style.text("{c} / {m}", 175, 13.5f, 12, Color.hex("FFD979"), TextAlign.Right, 44);
        var root = new Widget { Width = 184, Height = 28, Children = [Style.tag(new(0, -2, 184, 28), desc, title)] };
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
