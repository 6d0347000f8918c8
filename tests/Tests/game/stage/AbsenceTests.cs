using Assets.game.user;
using Assets.Lib.web;
using Tests.S;

namespace Tests.game.stage;

/// <summary>The whole game while its window is minimised, closed or asleep, with a server that takes its time.</summary>
public sealed class AbsenceTests : IDisposable
{
    readonly FlowWorld game = new();
    readonly SlowServer server;
    long passed;

    public AbsenceTests()
    {
        var played = game.World.Time.Total;
        game.World.Clock.Steady = () => passed + (long)((game.World.Time.Total - played) * TimeSpan.TicksPerSecond);
        game.World.Clock.Utc = game.World.Clock.Local = () => new DateTime(2026, 3, 1).Ticks + game.World.Clock.Steady();
        server = new(game.World);
    }

    static GameUserData user => UserDataHolder.user;

    public void Dispose() => game.Dispose();

    /// <summary>However late the server answers: while nothing runs, or when the player is back already.</summary>
    [Theory]
    [InlineData(0, 28_805)]
    [InlineData(0, 65)]
    [InlineData(1.5f, 28_805)]
    [InlineData(1.5f, 65)]
    [InlineData(1.5f, 28_805, true)]
    [InlineData(1.5f, 65, true)]
    public void Time_away_is_paid_and_played_time_is_not(float latency, int seconds, bool answersStayAway = false)
    {
        server.Latency = latency;
        UserDataHolder.Inst.createUserData().startNew();
        play(170);
        game.World.pause(true);
        passed += seconds * TimeSpan.TicksPerSecond;
        if (!answersStayAway) server.answer();
        game.World.pause(false);
        play(5);
        Assert.Equal(seconds / 10, user.stage.stageProgress.offlineGold.pendingOfflineGold);
    }

    [Fact]
    public void A_closed_game_pays_from_its_last_moment_on()
    {
        UserDataHolder.Inst.createUserData().startNew();
        play(170);
        server.Latency = 1000;                          // nothing answers any more
        user.stage.stageProgress.stampLastSeen();
        user.saveLocal(null);
        passed += 65 * TimeSpan.TicksPerSecond;

        server.Latency = 0;
        UserDataHolder.Inst.createUserData().loadLocal(null);
        play(12);                                       // the lost question has to run out
        Assert.Equal(6, user.stage.stageProgress.offlineGold.pendingOfflineGold);
    }

    [Fact]
    public void A_machine_that_slept_pays_as_well()
    {
        UserDataHolder.Inst.createUserData().startNew();
        play(170);
        game.World.advance(0);
        passed += 28_805 * TimeSpan.TicksPerSecond;
        game.World.advance(0);
        play(5);
        Assert.Equal(2880, user.stage.stageProgress.offlineGold.pendingOfflineGold);
    }

    void play(float seconds)
    {
        for (var i = 0; i < seconds / GameTime.FixedStep; i++)
        {
            server.answer();
            game.Test.step();
        }
    }

    /// <summary>Tells the time at which it was asked.</summary>
    sealed class SlowServer : IWebTransport
    {
        readonly LocalTransport clock = new();
        readonly World world;
        readonly List<(WebRequest Request, WebRequest Answered, long Due)> open = [];

        public SlowServer(World world)
        {
            this.world = world;
            WebTransport.current = this;
        }

        public float Latency { get; set; }

        public void send(WebRequest request)
        {
            var answered = new WebRequest(request.Url);
            clock.send(answered);
            open.Add((request, answered, world.Clock.Steady() + (long)(Latency * TimeSpan.TicksPerSecond)));
        }

        public void answer()
        {
            foreach (var (request, answered, due) in open)
                if (due <= world.Clock.Steady()) request.complete(answered.Result!);
            open.RemoveAll(request => request.Due <= world.Clock.Steady());
        }
    }
}
