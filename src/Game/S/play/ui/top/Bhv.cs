namespace Assets.S.play.ui.top;

/// <summary>The upper edge of the play screen: the counters, and between them the panel of the mode that runs.</summary>
public sealed class Bhv : Component
{
    internal Bhv()
    {
        new Panel
        {
            Name = "Top", Depth = 30,
            Children =
            [
                StatusBar = new status_bar.Bhv(), NormalStage = new normal_stage.Bhv(), DefenseTownStage = new defense_town_stage.Bhv(),
                DungeonStage = new dungeon_stage.Bhv(), AutoCamera = new auto_camera.Bhv(),
            ],
        }.add(this);
        UiBhv[] hidden = [NormalStage, NormalStage.ProgressMode, NormalStage.FarmingMode, DefenseTownStage, DungeonStage, AutoCamera];
        foreach (var panel in hidden) panel.Node.Active = false;
    }

    public TopStatusBar StatusBar { get; }

    public normal_stage.Bhv NormalStage { get; }

    public defense_town_stage.Bhv DefenseTownStage { get; }

    public dungeon_stage.Bhv DungeonStage { get; }

    public auto_camera.Bhv AutoCamera { get; }
}
