using Assets.G.ui.system;
using Assets.Lib.text;

namespace Assets.S.play.ui.top.defense_town_stage;

/// <summary>The level of those who attack the town, how many have fallen, and the way out.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue level, current, count;

    internal Bhv()
    {
        var panel = Plaque.layout(Card.vermilion, "exit", out var title, out var wave, out var bar, out var exit);
        title.add(new FormatLabel { UseTable = true, TableName = "ui.play", TextID = 101 });
        wave.Text = "{c} / {m}";
        (Title, Wave, ProgressBar, Exit) = (title.format(), wave.format(), bar, exit);
        (level, current, count) = (Title.number("v"), Wave.number("c"), Wave.number("m"));
        panel.add(this);
    }

    public FormatLabel Title { get; }

    public FormatLabel Wave { get; }

    public Button Exit { get; }

    public Image ProgressBar { get; }

    public Bhv monsterLevel(long value)
    {
        level.set(value);
        return this;
    }

    public Bhv wave(int fallen, int all)
    {
        current.set(fallen);
        count.set(all);
        ProgressBar.Fill = Plaque.part(fallen, all);
        return this;
    }

    public override void updateUI()
    {
        Title.updateUI();
        Wave.updateUI();
    }

    protected override void onCreate() => Exit.onClick(() =>
        SystemUIMgr.Inst.yesOrNo.title("ui.play", 311).onlyWhile(() => isShown).onYes(static dialog =>
        {
            PlayBhv.StageBhv.Director.startProgressMode();
            dialog.hide();
        }).show());
}
