using Assets.game.quest;
using Assets.game.user;

namespace Assets.S.play.ui.popup.quest_win;

/// <summary>All quests, in two columns. Those that are done stand last.</summary>
public sealed class Bhv : PlayWindow
{
    const float rowSpacing = 110, columnPlace = 155;

    static readonly Clip levelUp = new Clip("levelUp", 0.24f).scale([(0, 1), (0.06f, 1.01f, Ease.Out), (0.24f, 1, Ease.InOut)]);

    List<element.Bhv>? cards;

    public required Node Con { get; init; }

    public required ScrollView View { get; init; }

    /// <summary>Opens the gifts for coming back.</summary>
    public required Button AttendanceCheck { get; init; }

    public required NoticeIcon AttendanceCheckNoticeIcon { get; init; }

    public Animator conAni => field ??= Con.get<Animator>()!;

    static QuestBook book => UserDataHolder.current!.quests;

    [Template("play/window/quest_win")]
    static Node layout()
    {
        Button attendance;
        NoticeIcon notice;
        ScrollView view;
        var window = WindowFrame.large(("ui.quest", 1, "Quests"), hasTabs: false, [levelUp],
            attendance = Style.button(Card.teal, ("ui.attendance_check", 1, "Attendance"), new(28, 54, 130, 28), 12),
            notice = NoticeIcon.badge(null, 146, 46),
            Style.sheet(new(16, 88, 768, 376)),
            view = Style.list(new(24, 96, 734, 360), start: new(376, 55)),
            Style.scrollbar(view, new(762, 96, 10, 360)));
        window.add(new Bhv { Con = window.Con, View = view, AttendanceCheck = attendance, AttendanceCheckNoticeIcon = notice });
        return window;
    }

    /// <summary>The object of a quest's card, or none.</summary>
    public Node? findElementByID(int questId) => buildElements().Find(card => card.QuestObj.row.row!.id == questId)?.Node;

    public override void updateUI() => AttendanceCheck.Node.Active = UserDataHolder.current!.attendance.activeOrLastComplete() != null;

    protected override void onCreate()
    {
        base.onCreate();
        buildElements();
        this.updateUIOnUpdate(true);
        AttendanceCheck.onClick(onAttendanceClicked);
        book.eventQuestCompleted += onQuestCompleted;
    }

    protected override void onShown() => conAni.play("show");

    protected override void onClosing() => closeAll();

    protected override void onRelease() => book.eventQuestCompleted -= onQuestCompleted;

    List<element.Bhv> buildElements()
    {
        if (cards != null) return cards;
        cards = [.. book.quests.Select(element.Bhv.layout)];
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
        if (popup is not { } ctrl || UserDataHolder.current!.attendance.activeOrLastComplete() is not { } calendar) return;
        ctrl.reset(true).popupAttendanceCheckWin().select(calendar);
    }
}
