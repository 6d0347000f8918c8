using Assets.game.stage;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.jobs;
using Assets.Lib.sound;

namespace Assets.S.play.manager;

/// <summary>Tells the player what he has unlocked. A tap on the notice leads there. It ends when nothing is left to unlock.</summary>
public abstract class UnlockNotifier<TSelf> : Job where TSelf : UnlockNotifier<TSelf>, new()
{
    StageProgressSection progress = null!;

    /// <summary>What the last notice was about.</summary>
    protected int lastNoticeId { get; private set; }

    /// <summary>None while the scene has no interface.</summary>
    protected static PlayPopup? popup => PlayBhv.UIBhv?.Popup;

    protected override void onStart()
    {
        base.onStart();
        progress = UserDataHolder.user.stage.stageProgress;
        progress.bestStageChanged += onBestStageRaised;
    }

    protected override void onEnd()
    {
        base.onEnd();
        progress.bestStageChanged -= onBestStageRaised;
    }

    /// <summary>Most things unlock with a stage, so a window that shows them has to look again.</summary>
    protected virtual void onBestStageRaised(long stage) { }

    protected abstract void applyTitle(UnlockNotice notice, string name);

    /// <summary>Opens the place of <see cref="lastNoticeId"/>. No other window is open.</summary>
    protected abstract void openTarget(PlayPopup popup);

    protected static void end() => SingleJob<TSelf>.finish(forget: true);

    /// <summary>False while another notice is shown; then it has to be tried again.</summary>
    protected bool showUnlockNotice(int id, SpriteAssetHandle icon, string name)
    {
        if (PlayBhv.Inst?.NoticeCtrl is not { isReady: true, isWorking: false } notices) return false;
        lastNoticeId = id;
        var notice = notices.playUnlock().icon(icon).onClick(onNoticeClicked);
        applyTitle(notice, name);
        SoundManager.Inst.playFx(SoundId.Unlock);
        return true;
    }

    void onNoticeClicked(UnlockNotice notice)
    {
        openTarget(popup!.reset(true));
        notice.close();
    }
}

/// <summary>Watches a list of things that unlock one by one.</summary>
public abstract class ListUnlockNotifier<TSelf, TItem> : UnlockNotifier<TSelf> where TSelf : ListUnlockNotifier<TSelf, TItem>, new()
{
    readonly IReadOnlyList<TItem> items;

    /// <summary>For each item whether it is locked or waits for its notice.</summary>
    readonly bool[] awaiting;

    protected ListUnlockNotifier(IReadOnlyList<TItem> items)
    {
        this.items = items;
        awaiting = [.. items.Select(isLocked)];
    }

    protected bool isAnyAwaiting => awaiting.AsSpan().Contains(true);

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        for (var i = 0; i < awaiting.Length; i++)
        {
            var item = items[i];
            if (isLocked(item)) awaiting[i] = true;
            else if (awaiting[i] && showUnlockNotice(idOf(item), iconOf(item), nameOf(item))) awaiting[i] = false;
        }
        if (!isAnyAwaiting) end();
    }

    protected abstract bool isLocked(TItem item);

    protected abstract int idOf(TItem item);

    protected abstract SpriteAssetHandle iconOf(TItem item);

    protected abstract string nameOf(TItem item);
}

/// <summary>Watches one thing.</summary>
public abstract class SingleUnlockNotifier<TSelf>(bool isPending, string iconPath) : UnlockNotifier<TSelf> where TSelf : SingleUnlockNotifier<TSelf>, new()
{
    readonly SpriteAssetHandle icon = new(iconPath);

    protected abstract bool isLocked { get; }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (!isPending || !isLocked && showUnlockNotice(0, icon, "")) end();
    }
}
