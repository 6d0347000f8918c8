namespace Assets.S.play.ui.bottom;

public enum MenuState { none, normal }

/// <summary>The foot of the play screen: the menu, and what stands just above it.</summary>
public sealed class Bhv : UiBhv
{
    public MenuState menuState { get; private set; }

    /// <summary>Its own place is the middle of the menu's upper edge. Boxes count from that edge's left end.</summary>
    internal Bhv()
    {
        var felt = Style.piece("grain_felt", new(0, 10, 800, 52));
        felt.Tiled = true;
        var boards = Style.piece("stage", new(0, 6, 800, 56), felt);
        boards.add(new HitShape());
        new Panel
        {
            Name = "Bottom", Depth = 20, Box = new(0, 418, 800, 62), Pivot = new(0.5f, 1),
            Children =
            [
                boards, MainMenu = new(), Reincar = new(), GameSpeed = new(),
                TargetMonster = new(), MonsterLevel = new(), ImportantNotice = new(),
            ],
        }.add(this);
    }

    public target_monster.Bhv TargetMonster { get; }

    public reincar.Bhv Reincar { get; }

    public main_menu.Bhv MainMenu { get; }

    public game_speed.Bhv GameSpeed { get; }

    public important_notice.Bhv ImportantNotice { get; }

    public monster_level.Bhv MonsterLevel { get; }

    public void menuNormal()
    {
        menuState = MenuState.normal;
        if (!MainMenu.isShown) MainMenu.show();
    }

    protected override void onCreate() => menuNormal();
}
