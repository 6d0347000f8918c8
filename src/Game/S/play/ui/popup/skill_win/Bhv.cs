using Assets.game.user;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.skill_win;

/// <summary>What the hero learns: archery for gold, skills for souls, relics for gems.</summary>
public sealed class Bhv : TabbedWindow
{
    Bhv()
    {
        WindowFrame.large(("ui.skill", 2, "Skills"), hasTabs: true, [Motion.nudge("levelUp")],
            TabArchery = TapBhv.tab(("ui.skill", 1, "Archery"), 0, TabArcheryNoticeIcon = NoticeIcon.badge(Cost.gold, 84, 0)),
            TabSkill = TapBhv.tab(("ui.skill", 2, "Skills"), 1, TabSkillNoticeIcon = NoticeIcon.badge(Cost.soul, 84, 0)),
            TabRelic = TapBhv.tab(("ui.skill", 3, "Relics"), 2, TabRelicNoticeIcon = NoticeIcon.badge(Cost.gem, 84, 0)),
            Style.sheet(WindowFrame.Page),
            GroupList = new group_list.Bhv(skill_page.Bhv.Icons),
            ArcheryPage = new archery_page.Bhv(),
            SkillPage = new skill_page.Bhv(),
            RelicPage = new relic_page.Bhv()).add(this);
    }

    /// <summary>Chooses what the skill page shows.</summary>
    public group_list.Bhv GroupList { get; }

    public TapBhv TabArchery { get; }
    public TapBhv TabSkill { get; }
    public TapBhv TabRelic { get; }

    public NoticeIcon TabArcheryNoticeIcon { get; }
    public NoticeIcon TabSkillNoticeIcon { get; }
    public NoticeIcon TabRelicNoticeIcon { get; }

    public archery_page.Bhv ArcheryPage { get; }
    public skill_page.Bhv SkillPage { get; }
    public relic_page.Bhv RelicPage { get; }

    public bool isArcheryPage => currentPage == ArcheryPage;

    internal static GameUserData user => UserDataHolder.user;

    protected override (TapBhv, UiBhv)[] pages => [(TabArchery, ArcheryPage), (TabSkill, SkillPage), (TabRelic, RelicPage)];

    [Template("play/window/skill_win")]
    static Node layout() => new Bhv();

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
