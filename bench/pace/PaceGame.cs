using Assets.data.ads;
using Assets.game.user;
using Assets.Lib.core;

namespace Bench.pace;

/// <summary>The real game without a window, on a clock of its own that also runs while the player sleeps.</summary>
sealed class PaceGame : IDisposable
{
    const int stepsPerFrame = 15, stepsPerLook = 67;

    readonly World world = new();
    readonly PackedContent content = PackedContent.beside();
    readonly PacePlayer player;
    long slept;

    public PaceGame(PaceHabit habit, ulong seed)
    {
        var start = new DateTime(2026, 3, 1, 8, 0, 0).Ticks;
        world.Clock.Steady = () => Passed.Ticks;
        world.Clock.Utc = world.Clock.Local = () => start + Passed.Ticks;
        world.Resources.Content = content;
        world.Random.seed(seed);
        Rand.seed(seed);
        world.Scenes.load("play");
        world.frame(0);
        _ = new RewardAdsCtrl([new GameIdAdsProvider(new QuickAds())]);
        Diary = new(UserDataHolder.user);
        player = new(habit, Diary);
    }

    public PaceDiary Diary { get; }

    /// <summary>Since the first start.</summary>
    public TimeSpan Passed => TimeSpan.FromTicks(slept + (long)(world.Time.Step * (double)GameTime.FixedStep * TimeSpan.TicksPerSecond));

    public void play(float minutes)
    {
        player.sitDown(minutes * 60);
        for (var left = (int)(minutes * 60 / GameTime.FixedStep); left > 0; left--)
        {
            world.step();
            if (world.Time.Step % stepsPerFrame == 0) world.frame(stepsPerFrame * GameTime.FixedStep);
            if (world.Time.Step % stepsPerLook == 0) player.look(stepsPerLook * GameTime.FixedStep);
        }
    }

    public void sleep(TimeSpan time)
    {
        if (time <= TimeSpan.Zero) return;
        world.pause(true);
        slept += time.Ticks;
        world.pause(false);
    }

    public void Dispose()
    {
        world.Dispose();
        content.Dispose();
    }

    /// <summary>Adverts that are watched in no time; the player allows himself only a few.</summary>
    sealed class QuickAds : IGameIdAds
    {
        IGameIdAdsListener? listener;

        public bool isInitialized => listener != null;

        public void init(string gameId, IGameIdAdsListener listener) => this.listener = listener;

        public bool isReady(string placement) => true;

        public void show(string placement) => listener!.finished(placement, GameIdAdsEnd.finished);
    }
}
