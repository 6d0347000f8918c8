namespace Assets.S.play.stage.modes.farming;

/// <summary>Plays a cleared stage again and again.</summary>
public sealed class FarmingMode(Director director) : StageMode(ModeId.Farming, director)
{
    public long farmLevel => 0;

    public void changeLevel(long level) { }
}
