namespace Assets.S.play.ui.top.normal_stage;

/// <summary>The two ways of playing normal stages; one of them is shown.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv() =>
        new Node("NormalStage") { Children = [ProgressMode = new progress_mode.Bhv(), FarmingMode = new farming_mode.Bhv()] }.add(this);

    public progress_mode.Bhv ProgressMode { get; }

    public farming_mode.Bhv FarmingMode { get; }
}
