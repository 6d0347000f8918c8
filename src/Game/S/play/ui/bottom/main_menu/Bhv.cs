using Assets.data.bridge;
using Assets.G;
using Assets.G.console;
using Assets.G.ui.system;
using Assets.game.bridge;
using Assets.game.user;
using Assets.Lib.jobs;
using Assets.S.play.manager;

namespace Assets.S.play.ui.bottom.main_menu;

/// <summary>The buttons that open the play scene's windows, and those of the system. Badges say what waits behind them.</summary>
public sealed partial class Bhv : UiBhv
{
    /// <summary>Seconds between two looks at the log.</summary>
    const float errorCheckTime = 5;

    const int serviceMissing = 2;

    float settingsErrorTimer;

    static PlayPopup popup => PlayBhv.LiveUI.Popup;

    static CloudBridge? cloud => BridgeRegistry.Inst.cloudBridge;

    public override void updateUI()
    {
        var user = UserDataHolder.user;
        var isSaving = cloud != null && user.hasRunningRequests;
        CloudSaving.Active = isSaving;
        CloudSaveAllowNotice.Active = !isSaving && cloud != null && user.cloudReminder.isOverdue;
        LeaderboardWorking.Active = BridgeRegistry.Inst.leaderboardBridge is { isAnyBusy: true };
    }

    protected override void onCreate()
    {
        CloudSave.onClick(saveToCloud);
        Leaderboard.onClick(static () => PlayBhv.Current.LeaderboardCtrl.showLeaderboard(1));
        Settings.onClick(static () => SystemUIMgr.Inst.settings.show());
        SettingsErrorNotice.Active = false;
        checkSettingsError(errorCheckTime);
        Bow.onClick(static () => popup.popupBowWin(true));
        Arrows.onClick(static () => popup.popupArrowWin());
        Spell.onClick(static () => popup.popupSpellWin());
        Skill.onClick(static () => popup.popupSkillWin());
        Skin.onClick(static () => popup.popupSkinWin());
        Shop.onClick(static () => popup.popupShopWin().checkHelpTrigger());
        Town.onClick(static () => popup.popupTownWin());
        Quest.onClick(static () => popup.popupQuestWin());
        Party.onClick(static () => popup.popupPartyWin());
        Dungeon.onClick(static () => popup.popupDungeonListWin());
        // These show whole places.
        Town.foresees(popup.TownWin);
        Party.foresees(popup.PartyWin);
        Dungeon.foresees(popup.DungeonListWin);
        this.updateUIOnUpdate(true);
    }

    protected override void onShown() => SingleJob<NoticeIconCtrl>.instance?.refreshNoticeIcons();

    protected override void onFrame(float dt) => checkSettingsError(dt);

    static void saveToCloud()
    {
        if (cloud is not { } service)
        {
            PlayBhv.Notices?.showMsg(serviceMissing);
            return;
        }
        var user = UserDataHolder.user;
        if (service.authBridge.isBusy || user.hasRunningRequests) return;
        // The player may have to sign in first.
        GameGlobal.Inst.worker.startJob(new JobSequence(service.authBridge.newSignInTask()).then(user.newCloudSaveTask(service)));
    }

    void checkSettingsError(float seconds)
    {
        settingsErrorTimer -= seconds;
        if (settingsErrorTimer > 0) return;
        settingsErrorTimer = errorCheckTime;
        SettingsErrorNotice.Active = GameConsoleCtrl.Inst.log.hasUnreadError;
    }
}
