using Assets.Framework.res;
using Assets.game.stage;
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
        if (PlayBhv.Notices is not { isWorking: false } notices) return false;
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

/// <summary>One of the things in a list that unlock one by one.</summary>
public sealed record Unlockable(int Id, SpriteAssetHandle Icon, Func<bool> IsLocked, Func<string?> Name)
{
    /// <summary>It is locked or waits for its notice.</summary>
    public bool IsAwaited { get; set; } = IsLocked();
}

/// <summary>Watches a list.</summary>
public abstract class ListUnlockNotifier<TSelf>(IEnumerable<Unlockable> items) : UnlockNotifier<TSelf> where TSelf : ListUnlockNotifier<TSelf>, new()
{
    readonly List<Unlockable> items = [.. items];

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        var isAnyAwaited = false;
        foreach (var item in items)
        {
            if (item.IsLocked()) item.IsAwaited = true;
            else if (item.IsAwaited && showUnlockNotice(item.Id, item.Icon, item.Name() ?? "")) item.IsAwaited = false;
            isAnyAwaited |= item.IsAwaited;
        }
        if (!isAnyAwaited) end();
    }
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
