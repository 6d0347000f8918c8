using Assets.game.core;

namespace Assets.S.play.manager;

/// <summary>The jobs that run as long as the play scene. They share nothing: each reads the player's data and tells the interface.</summary>
static class SceneJobs
{
    /// <summary>In the order in which they start and move.</summary>
    static readonly Entry[] all =
    [
        realTime<NoticeIconCtrl>(),
        sceneTime<BowWorkCtrl>(),
    ];

    public static void start(PlayBhv scene)
    {
        foreach (var entry in all) entry.Start(scene);
    }

    /// <summary>The next scene gets new ones.</summary>
    public static void end()
    {
        foreach (var entry in all) entry.End();
    }

    static Entry realTime<T>() where T : WorkItem, new() =>
        new(static scene => SingleJob<T>.run(scene.SystemWorker), static () => SingleJob<T>.finish(forget: true));

    /// <summary>Stands still with the battle.</summary>
    static Entry sceneTime<T>() where T : WorkItem, new() =>
        new(static scene => SingleJob<T>.run(scene.Worker), static () => SingleJob<T>.finish(forget: true));

    readonly record struct Entry(Action<PlayBhv> Start, Action End);
}
