using Assets.Lib.jobs;

namespace Assets.S.play.manager;

/// <summary>The jobs that run as long as the play scene. They share nothing: each reads the player's data and tells the interface.</summary>
static class SceneJobs
{
    /// <summary>In the order in which they start and move.</summary>
    static readonly Entry[] all =
    [
        realTime<MainMenuGateCtrl>(),
        realTime<ServerConnectionObserver>(),
        realTime<OfflineGoldCtrl>(afterPause: true),
        realTime<ArrowEnchantResultCtrl>(),
        realTime<ShopResultCtrl>(),
        realTime<BuffNoticeCtrl>(),
        realTime<ApUpCtrl>(),
        realTime<NoticeIconCtrl>(),
        realTime<GameSpeedCtrl>(),
        realTime<RatePromptCtrl>(),
        realTime<CloudSaveReminderCtrl>(),
        realTime<LeaderboardSyncCtrl>(),
        realTime<AttendancePopupCtrl>(afterPause: true),
        realTime<HitFxPreloader>(),
        realTime<InvalidUserCtrl>(),
        sceneTime<BowWorkCtrl>(),
        realTime<SpellUnlockNotifier>(),
        realTime<BuffUnlockNotifier>(),
        realTime<RelicUnlockNotifier>(),
        realTime<SkillUnlockNotifier>(),
        realTime<TownDefenseUnlockNotifier>(),
        realTime<ReincarnationUnlockNotifier>(),
        realTime<DungeonUnlockNotifier>(),
        realTime<HeroSkinUnlockNotifier>(),
        realTime<CompanionUnlockNotifier>(),
        realTime<FirstTutorialHelpJob>(),
    ];

    public static void start(PlayBhv scene)
    {
        foreach (var entry in all) entry.Start(scene);
    }

    /// <summary>Those that have something to do again when the player comes back.</summary>
    public static void resume(PlayBhv scene)
    {
        foreach (var entry in all)
            if (entry.AfterPause) entry.Start(scene);
    }

    /// <summary>The next scene gets new ones.</summary>
    public static void end()
    {
        foreach (var entry in all) entry.End();
    }

    static Entry realTime<T>(bool afterPause = false) where T : WorkItem, new() =>
        new(static scene => SingleJob<T>.run(scene.SystemWorker), static () => SingleJob<T>.finish(forget: true), afterPause);

    /// <summary>Stands still with the battle.</summary>
    static Entry sceneTime<T>() where T : WorkItem, new() =>
        new(static scene => SingleJob<T>.run(scene.Worker), static () => SingleJob<T>.finish(forget: true), false);

    readonly record struct Entry(Action<PlayBhv> Start, Action End, bool AfterPause);
}
