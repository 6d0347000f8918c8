using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.tutorial_mission;

/// <summary>What the player is asked to do now, and how far he has come.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue current, goal;

    Bhv()
    {
        // Nailed to the boards, so that it doesn't pass for one more button of the menu.
        var card = Style.piece("plaque", new(0, 0, 100, 45), nail(9), nail(91),
            Desc = Style.heading("", new(4, 2, 92, 28), 10.5f),
            Title = Style.text("{c} / {m}", 50, 37, 10, align: TextAlign.Center, width: 70).format());
        new Widget { Width = 100, Height = 45, Children = [card] }.add(this);
        (current, goal) = (Title.number("c"), Title.number("m"));

        static Widget nail(float x) => Style.piece("nail", new(x - 3, 34, 6, 6));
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
