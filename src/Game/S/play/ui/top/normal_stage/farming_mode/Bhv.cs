using Assets.Lib.text;

namespace Assets.S.play.ui.top.normal_stage.farming_mode;

/// <summary>The same stage again and again. A tap on the board chooses another one; the button goes back to progress.</summary>
public sealed class Bhv : UiBhv, ITap
{
    readonly LongValue farmed;

    internal Bhv()
    {
        var panel = Plaque.layout(Card.teal, "tower", out var title, out _, out var bar, out var progress);
        title.add(new FormatLabel { UseTable = true, TableName = "ui.play", TextID = 11 });
        (Level, ProgressBar, ProgressMode) = (title.format(), bar, progress);
        farmed = Level.number("v");
        panel.add(new HitShape());
        panel.add(new HoverLight((Image)panel));
        panel.add(this);
    }

    public FormatLabel Level { get; }

    public Button ProgressMode { get; }

    public Image ProgressBar { get; }

    public Bhv level(long stage)
    {
        farmed.set(stage);
        return this;
    }

    public Bhv waveCount(int come, int all)
    {
        ProgressBar.Fill = Plaque.part(come, all);
        return this;
    }

    public override void updateUI() => Level.updateUI();

    void ITap.tap()
    {
        var mode = PlayBhv.StageBhv.Director.farmingMode;
        LevelChoice.open(112).curLevel(mode.farmLevel).doChangeLevel(chosen => mode.changeLevel(chosen)).updateUI();
    }

    protected override void onCreate() => ProgressMode.onClick(() =>
    {
        PlayBhv.StageBhv.Director.startProgressMode();
        updateUI();
    });
}
