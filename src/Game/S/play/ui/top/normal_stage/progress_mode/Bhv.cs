using Assets.Lib.text;

namespace Assets.S.play.ui.top.normal_stage.progress_mode;

/// <summary>Stage after stage: how many of its monsters have come, and the way to an easier one.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue index, current, count;

    internal Bhv()
    {
        Label boss;
        WaitingFarmingMode = Plaque.sign(130, out var next);
        next.add(new FormatLabel { UseTable = true, TableName = "ui.play", TextID = 3 });
        var panel = Plaque.layout(Card.teal, "farm", out var title, out var wave, out var bar, out var farm,
            Boss = boss = Style.title(("ui.play", 2, "Boss"), 72, 36, 11, Ink.Bone, TextAlign.Center, 114), WaitingFarmingMode);
        boss.Shadow = wave.Shadow;
        title.add(new FormatLabel { UseTable = true, TableName = "ui.play", TextID = 1 });
        wave.Text = "{c} / {m}";
        (Title, Wave, ProgressBar, FarmingMode) = (title.format(), wave.format(), bar, farm);
        (index, current, count) = (Title.number("v"), Wave.number("c"), Wave.number("m"));
        panel.add(this);
    }

    public FormatLabel Title { get; }

    public FormatLabel Wave { get; }

    /// <summary>In place of the count while the last monster fights.</summary>
    public Node Boss { get; }

    public Button FarmingMode { get; }

    public Node WaitingFarmingMode { get; }

    public Image ProgressBar { get; }

    public Bhv progIdx(long stage)
    {
        index.set(stage);
        return this;
    }

    public Bhv waveCount(int come, int all)
    {
        // Before the first wave there are none of none: that is no boss, and nothing to count.
        Boss.Active = come == all && all > 0;
        Wave.Node.Active = come != all;
        if (come != all)
        {
            current.set(come);
            count.set(all);
        }
        ProgressBar.Fill = Plaque.part(come, all);
        return this;
    }

    public override void updateUI()
    {
        Title.updateUI();
        if (Wave.Node.Active) Wave.updateUI();
        WaitingFarmingMode.Active = PlayBhv.Inst != null && PlayBhv.StageBhv.Director.isFarmingPending;
    }

    protected override void onCreate()
    {
        onReset();
        FarmingMode.onClick(chooseLevel);
    }

    protected override void onReset()
    {
        Boss.Active = false;
        Wave.Node.Active = true;
    }

    void chooseLevel()
    {
        LevelChoice.open(113)
            .curLevel(LevelChoice.highest())
            .doChangeLevel(level => PlayBhv.StageBhv.Director.progressMode.startFarmingAt(level))
            .updateUI();
        updateUI();
    }
}
