namespace Assets.S.play.ui.bottom;

public enum MenuState { none, normal }

/// <summary>The foot of the play screen: the menu, and what stands just above it.</summary>
public sealed class Bhv : UiBhv
{
    public MenuState menuState { get; private set; }

    public required target_monster.Bhv TargetMonster { get; init; }

    public required reincar.Bhv Reincar { get; init; }

    public required main_menu.Bhv MainMenu { get; init; }

    public required game_speed.Bhv GameSpeed { get; init; }

    public required important_notice.Bhv ImportantNotice { get; init; }

    public required monster_level.Bhv MonsterLevel { get; init; }

    /// <summary>Its own place is the middle of the menu's upper edge. Boxes count from that edge's left end.</summary>
    internal static Bhv layout()
    {
        var bottom = new Bhv
        {
            TargetMonster = target_monster.Bhv.layout(),
            Reincar = new(), MainMenu = new(), GameSpeed = new(),
            ImportantNotice = new important_notice.Bhv(), MonsterLevel = monster_level.Bhv.layout(),
        };
        var felt = Style.piece("grain_felt", new(0, 10, 800, 52));
        felt.Tiled = true;
        var boards = Style.piece("stage", new(0, 6, 800, 56), felt);
        boards.add(new HitShape());
        return new Panel
        {
            Name = "Bottom", Depth = 20, Box = new(0, 418, 800, 62), Pivot = new(0.5f, 1),
            Children = [boards, bottom.MainMenu, bottom.Reincar, bottom.GameSpeed, bottom.TargetMonster, bottom.MonsterLevel, bottom.ImportantNotice],
        }.add(bottom);
    }

    public void menuNormal()
    {
        menuState = MenuState.normal;
        if (!MainMenu.isShown) MainMenu.show();
    }

    protected override void onCreate() => menuNormal();
}
