namespace Assets.S.play.ui.top.normal_stage;

/// <summary>The two ways of playing normal stages; one of them is shown.</summary>
public sealed class Bhv : UiBhv
{
    public required progress_mode.Bhv ProgressMode { get; init; }

    public required farming_mode.Bhv FarmingMode { get; init; }

    internal static Bhv layout()
    {
        progress_mode.Bhv progress;
        farming_mode.Bhv farming;
        return new Node("NormalStage") { Children = [progress = progress_mode.Bhv.layout(), farming = farming_mode.Bhv.layout()] }
            .add(new Bhv { ProgressMode = progress, FarmingMode = farming });
    }
}
