using Assets.game.user;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.dungeon_list_win;

/// <summary>All dungeons, and whether they can be entered now.</summary>
public sealed class Bhv : PlayWindow
{
    Bhv()
    {
        // Rows count their places from the middle of the first one. Who sticks out of it needs room above.
        var view = Style.list(new(20, 84, 760, 390), start: new(380, 65));
        List = view.add(new DungeonList(view));
        WindowFrame.large(("ui.dungeon", 1, "Dungeons"), hasTabs: false, [], view).add(this);
    }

    public DungeonList List { get; }

    [Template("play/window/dungeon_list_win")]
    static Node layout() => new Bhv().Node;

    /// <summary>Something about the dungeons has changed.</summary>
    public void updateUIAllElements() => List.updateAllElementUIs();

    protected override void onClosing() => closeAll();
}

/// <summary>A row for each dungeon.</summary>
public sealed class DungeonList(ScrollView view) : ElementList<element.Bhv>(view)
{
    protected override Vector2 pitch => new(0, -130);

    protected override IEnumerable<element.Bhv> createElements() =>
        UserDataHolder.user.stage.dungeonList.dungeons.Select(dungeon => new element.Bhv(dungeon));
}
