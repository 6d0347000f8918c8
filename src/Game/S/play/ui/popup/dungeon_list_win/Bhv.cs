using Assets.game.user;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.dungeon_list_win;

/// <summary>All dungeons, and whether they can be entered now.</summary>
public sealed class Bhv : PlayWindow
{
    public required DungeonList List { get; init; }

    [Template("play/window/dungeon_list_win")]
    static Node layout()
    {
        // Rows count their places from the middle of the first one.
        var view = Style.list(new(25, 92, 750, 368), start: new(375, 54));
        var window = WindowFrame.large(("ui.dungeon", 1, "Dungeons"), hasTabs: false, [], Style.sheet(new(16, 88, 768, 376)), view);
        window.add(new Bhv { List = view.add(new DungeonList(view)) });
        return window;
    }

    /// <summary>Something about the dungeons has changed.</summary>
    public void updateUIAllElements() => List.updateAllElementUIs();

    protected override void onClosing() => closeAll();
}

/// <summary>A row for each dungeon.</summary>
public sealed class DungeonList(ScrollView view) : ElementList<element.Bhv>(view)
{
    protected override Vector2 pitch => new(0, -130);

    protected override IEnumerable<element.Bhv> createElements() =>
        UserDataHolder.current!.stage.dungeonList.dungeons.Select(dungeon => element.Bhv.layout().dungeonObj(dungeon));
}
