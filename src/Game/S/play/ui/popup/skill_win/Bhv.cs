using Assets.game.user;
using Assets.S.play.ctrl;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.skill_win;

/// <summary>What the hero learns: archery for gold, skills for souls, relics for gems.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip levelUp = new Clip("levelUp", 0.16f).scale([(0, 1), (0.05f, 1.008f, Ease.Out), (0.16f, 1, Ease.InOut)]);

    /// <summary>Chooses what the skill page shows.</summary>
    public required group_list.Bhv GroupList { get; init; }

    public required TapBhv TabArchery { get; init; }
    public required TapBhv TabSkill { get; init; }
    public required TapBhv TabRelic { get; init; }

    public required NoticeIcon TabArcheryNoticeIcon { get; init; }
    public required NoticeIcon TabSkillNoticeIcon { get; init; }
    public required NoticeIcon TabRelicNoticeIcon { get; init; }

    public required archery_page.Bhv ArcheryPage { get; init; }
    public required skill_page.Bhv SkillPage { get; init; }
    public required relic_page.Bhv RelicPage { get; init; }

    public bool isArcheryPage => currentPage == ArcheryPage;

    internal static GameUserData user => UserDataHolder.current!;

    /// <summary>None while the window is shown alone.</summary>
    internal static NoticeCtrl? notices => PlayBhv.Inst?.NoticeCtrl;

    protected override (TapBhv, UiBhv)[] pages => [(TabArchery, ArcheryPage), (TabSkill, SkillPage), (TabRelic, RelicPage)];

    [Template("play/window/skill_win")]
    static Node layout()
    {
        TapBhv archery, skill, relic;
        NoticeIcon canTrain, canLearn, canFind;
        group_list.Bhv groups;
        archery_page.Bhv archeryPage;
        skill_page.Bhv skillPage;
        relic_page.Bhv relicPage;
        var window = WindowFrame.large(("ui.skill", 2, "Skills"), hasTabs: true, [levelUp],
            archery = TapBhv.tab(("ui.skill", 1, "Archery"), 0, canTrain = NoticeIcon.badge(Cost.gold, 84, 0)),
            skill = TapBhv.tab(("ui.skill", 2, "Skills"), 1, canLearn = NoticeIcon.badge(Cost.soul, 84, 0)),
            relic = TapBhv.tab(("ui.skill", 3, "Relics"), 2, canFind = NoticeIcon.badge(Cost.gem, 84, 0)),
            Style.sheet(new(16, 88, 768, 376)),
            groups = group_list.Bhv.layout(skill_page.Bhv.Count),
            archeryPage = new archery_page.Bhv(),
            skillPage = skill_page.Bhv.layout(),
            relicPage = new relic_page.Bhv());
        window.add(new Bhv
        {
            GroupList = groups, TabArchery = archery, TabSkill = skill, TabRelic = relic,
            TabArcheryNoticeIcon = canTrain, TabSkillNoticeIcon = canLearn, TabRelicNoticeIcon = canFind,
            ArcheryPage = archeryPage, SkillPage = skillPage, RelicPage = relicPage,
        });
        return window;
    }

    public Bhv pageArchery() => showPage(this, ArcheryPage);

    public Bhv pageSkill() => showPage(this, SkillPage);

    public Bhv pageRelic() => showPage(this, RelicPage);

    public void updateGroupList()
    {
        if (currentPage != SkillPage)
        {
            GroupList.hide();
            return;
        }
        GroupList.show();
        GroupList.groupCount(SkillPage.GroupCount).currentGroup(SkillPage.CurrentGroupIdx);
    }

    protected override void onCreate()
    {
        base.onCreate();
        GroupList.eventUpdateCurrentGroup += SkillPage.updateCurrentGroup;
    }

    protected override void onPageChanged() => updateGroupList();
}
