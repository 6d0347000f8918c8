using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.tutorial_mission;

/// <summary>What the player is asked to do now, and how far he has come.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue current, goal;

    Bhv()
    {
        var card = Style.piece("menu", new(0, 0, 100, 45),
            Desc = Style.heading("", new(4, 2, 92, 28), 10.5f),
            Title = Style.text("{c} / {m}", 50, 38, 10, align: TextAlign.Center, width: 90).format());
        new Widget { Width = 100, Height = 45, Children = [card] }.add(this);
        (current, goal) = (Title.number("c"), Title.number("m"));
    }

    public FormatLabel Title { get; }

    public Label Desc { get; }

    [Template("play/ui/bottom/TutorialMission")]
    static Node layout() => new Bhv();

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
