namespace Assets.S.play.ui.top;

/// <summary>The upper edge of the play screen: the counters, and between them the panel of the mode that runs.</summary>
public sealed class Bhv : Component
{
    public required TopStatusBar StatusBar { get; init; }

    public required normal_stage.Bhv NormalStage { get; init; }

    public required defense_town_stage.Bhv DefenseTownStage { get; init; }

    public required dungeon_stage.Bhv DungeonStage { get; init; }

    public required auto_camera.Bhv AutoCamera { get; init; }

    internal static Bhv layout()
    {
        var top = new Bhv
        {
            StatusBar = status_bar.Bhv.layout(), NormalStage = normal_stage.Bhv.layout(), DefenseTownStage = defense_town_stage.Bhv.layout(),
            DungeonStage = dungeon_stage.Bhv.layout(), AutoCamera = auto_camera.Bhv.layout(),
        };
        UiBhv[] hidden = [top.NormalStage, top.NormalStage.ProgressMode, top.NormalStage.FarmingMode, top.DefenseTownStage, top.DungeonStage, top.AutoCamera];
        foreach (var panel in hidden) panel.Node.Active = false;
        return new Panel { Name = "Top", Depth = 30, Children = [top.StatusBar, top.NormalStage, top.DefenseTownStage, top.DungeonStage, top.AutoCamera] }.add(top);
    }

    public void hideModePanels()
    {
        NormalStage.ProgressMode.hide();
        NormalStage.FarmingMode.hide();
        NormalStage.hide();
        DefenseTownStage.hide();
        DungeonStage.hide();
        AutoCamera.hide();
    }
}
