using Assets.Lib.jobs;
using Assets.S.play.manager;

namespace Assets.S.play.ui.common;

/// <summary>
/// Base of windows with a tab for each page. The first page shows at the first opening, later the one that was shown
/// last. Closing takes all windows down.
/// <code>
/// protected override (TapBhv, UiBhv)[] pages => [(TabSkill, SkillPage), (TabRelic, RelicPage)];
/// public SkillWin pageSkill() => showPage(this, SkillPage);
/// </code>
/// </summary>
public abstract class TabbedWindow : PlayWindow
{
    (TapBhv Tab, UiBhv Page)[]? all;

    /// <summary>None before the first one was shown.</summary>
    protected UiBhv? currentPage { get; private set; }

    /// <summary>Tabs from the left, each with the page that it opens. Read once.</summary>
    protected abstract (TapBhv Tab, UiBhv Page)[] pages { get; }

    protected override void onCreate()
    {
        base.onCreate();
        all ??= pages;
        foreach (var (tab, page) in all) tab.onClick(() => show(page));
        if (currentPage == null) show(all[0].Page);
    }

    protected override void onShown()
    {
        conAni.play("show");
        SingleJob<NoticeIconCtrl>.instance?.refreshNoticeIcons();
    }

    protected override void onClosing() => closeAll();

    /// <summary>For what else depends on the page.</summary>
    protected virtual void onPageChanged() { }

    protected static T showPage<T>(T window, UiBhv page) where T : TabbedWindow
    {
        window.show(page);
        return window;
    }

    void show(UiBhv shown)
    {
        currentPage = shown;
        foreach (var (tab, page) in all ??= pages)
        {
            if (page == shown)
            {
                page.show();
                tab.focus();
            }
            else
            {
                page.hide();
                tab.unfocus();
            }
        }
        onPageChanged();
    }
}
