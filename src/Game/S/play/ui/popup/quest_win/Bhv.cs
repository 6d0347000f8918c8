using Assets.game.quest;
using Assets.game.user;

namespace Assets.S.play.ui.popup.quest_win;

/// <summary>All quests, in two columns. Those that are done stand last.</summary>
public sealed class Bhv : PlayWindow
{
    const float rowSpacing = 110, columnPlace = 155;

    static readonly Clip levelUp = new Clip("levelUp", 0.24f).scale([(0, 1), (0.06f, 1.01f, Ease.Out), (0.24f, 1, Ease.InOut)]);

    List<element.Bhv>? cards;

    Bhv()
    {
        WindowFrame.large(("ui.quest", 1, "Quests"), hasTabs: false, [levelUp],
            Style.sheet(WindowFrame.Page),
            AttendanceCheck = Style.button(Card.teal, ("ui.attendance_check", 1, "Gift calendar"), new(24, 97, 112, 34), 13),
            AttendanceCheckNoticeIcon = NoticeIcon.badge(null, 124, 89),
            Style.view("harvest", new(24, 140, 112, 314), 1.25f, left: 300, lower: 408, light: new(10, 20), Puppet.townsman("stilt_walker", 42, 286)),
            View = Style.list(new(144, 96, 614, 360), start: new(307, 55)),
            Style.scrollbar(View, new(762, 96, 10, 360))).add(this);
    }

    public ScrollView View { get; }

    /// <summary>Opens the gifts for coming back.</summary>
    public Button AttendanceCheck { get; }

    public NoticeIcon AttendanceCheckNoticeIcon { get; }

    static QuestBook book => UserDataHolder.user.quests;

    [Template("play/window/quest_win")]
    static Node layout() => new Bhv();

    /// <summary>The object of a quest's card, or none.</summary>
    public Node? findElementByID(int questId) => buildElements().Find(card => card.QuestObj.row.boundRow.id == questId)?.Node;

    public override void updateUI() => AttendanceCheck.Node.Active = UserDataHolder.user.attendance.activeOrLastComplete() != null;

    protected override void onCreate()
    {
        base.onCreate();
        buildElements();
        this.updateUIOnUpdate(true);
        AttendanceCheck.onClick(onAttendanceClicked);
        book.eventQuestCompleted += onQuestCompleted;
    }

    protected override void onClosing() => closeAll();

    protected override void onRelease() => book.eventQuestCompleted -= onQuestCompleted;

    List<element.Bhv> buildElements()
    {
        if (cards != null) return cards;
        cards = [.. book.quests.Select(item => new element.Bhv(item))];
        foreach (var card in cards) View.addChild(card.Node);
        arrange();
        return cards;
    }

    void onQuestCompleted(Quest quest) => arrange();

    void arrange()
    {
        if (cards == null) return;
        cards.Sort(static (a, b) => a.QuestObj.sortKey.CompareTo(b.QuestObj.sortKey));
        for (var i = 0; i < cards.Count; i++)
            cards[i].Node.LocalPosition = new(i % 2 == 0 ? -columnPlace : columnPlace, -rowSpacing * (i / 2), 0);
    }

    void onAttendanceClicked()
    {
        if (popup is not { } ctrl || UserDataHolder.user.attendance.activeOrLastComplete() is not { } calendar) return;
        ctrl.reset(true).popupAttendanceCheckWin().select(calendar);
    }
}
