using Assets.Lib.core;
using Assets.game.user;

namespace Bench.pace;

/// <summary>What a player remembers of his days: how far he came, what paid, and how long nothing was new.</summary>
sealed class PaceDiary
{
    readonly GameUserData user;
    readonly Dictionary<string, double> gold = [], souls = [], gems = [];
    readonly Dictionary<string, double> known = [];
    readonly List<string> newToday = [];
    readonly List<(double Time, long Stage)> bests = [];
    readonly List<string> lives = [];
    double played, lastNews, longestSilence, firstFall = double.PositiveInfinity, lifeBegan, wasBack;
    long record;
    int falls;

    public PaceDiary(GameUserData user)
    {
        this.user = user;
        user.wallet.goldGained += amount => add(gold, Source, amount);
        user.wallet.soulsGained += amount => add(souls, Source, amount);
        user.stage.stageProgress.bestStageChanged += stage => bests.Add((played, stage));
        user.stage.stageProgress.clearedStageChanged += stage => { if (stage == record) wasBack = played; };
    }

    public static void begin() => Console.WriteLine("day  best  cleared  life  falls  silence  gold from                      souls from                     new");

    /// <summary>Who pays what the wallet gains now.</summary>
    public string Source { get; set; } = "";

    public void play(float seconds) => played += seconds;

    public void fall()
    {
        falls++;
        firstFall = Math.Min(firstFall, played);
    }

    /// <summary>How long the way back to his record was, if he came so far, and what the life brought.</summary>
    public void endLife()
    {
        var (progress, hero) = (user.stage.stageProgress, user.hero.statsView);
        var way = record == 0 ? "" : wasBack > lifeBegan ? $"back at {record} after {(wasBack - lifeBegan) / 60:N0}', " : $"never back at {record}, ";
        lives.Add($"Life {user.reincarnation.reincarnationCount + 1}, {(played - lifeBegan) / 60:N0}': {way}ended at {progress.clearedStage}, damage 1e{log10(hero.totalArrowDamage)}, souls 1e{log10(user.reincarnation.pendingSouls)}, unspent 1e{log10(user.wallet.getSouls())}");
        (record, lifeBegan) = (progress.bestStage, played);

        static string log10(BigInt value) => $"{Worth.ln(value) / Math.Log(10):N1}";
    }

    public void spendGems(string what, double price) => add(gems, what, price);

    /// <summary>Notes what happens for the first time.</summary>
    public void note(string what)
    {
        if (!known.TryAdd(what, played)) return;
        longestSilence = Math.Max(longestSilence, played - lastNews);
        lastNews = played;
        newToday.Add(played < 7200 ? $"{what} {played / 60:N0}'" : what);
    }

    public void endDay(int day)
    {
        longestSilence = Math.Max(longestSilence, played - lastNews);
        var progress = user.stage.stageProgress;
        Console.WriteLine($"{day,3}  {progress.bestStage,4}  {progress.clearedStage,7}  {user.reincarnation.reincarnationCount + 1,4}  {falls,5}  {longestSilence / 60,6:N0}'  {shares(gold),-29}  {shares(souls),-29}  {string.Join(", ", newToday)}");
        (falls, longestSilence) = (0, 0);
        newToday.Clear();
        gold.Clear();
        souls.Clear();
    }

    /// <summary>The minutes of his first fall, of some stages and of his first new life; then how long he stood before one was open, or nothing was new.</summary>
    public string firstHour()
    {
        var (life, open) = (known.GetValueOrDefault("a new life", double.PositiveInfinity), reached(ReincarnationSection.FirstStage));
        var marks = string.Concat(((int[])[30, 40, 60, 100]).Select(stage => $"{minutes(reached(stage)),5}"));
        var (wall, at) = bests.Zip(bests.Skip(1).Select(static best => best.Time).Append(played)).Where(pair => pair.First.Time < open)
            .Select(static pair => (pair.Second - pair.First.Time, pair.First.Stage)).Max();
        var end = Math.Min(life, played);
        var news = known.Values.Concat(bests.Select(static best => best.Time)).Where(time => time < end).Append(0).Append(end).Order().ToList();
        return $"{minutes(firstFall),5}{marks}{minutes(life),5}  {wall / 60,5:N1}' at {at,-3}  {news.Zip(news.Skip(1), static (from, to) => to - from).Max() / 60,5:N1}'";

        static string minutes(double time) => double.IsFinite(time) ? $"{time / 60:N0}" : "-";

        double reached(long stage) => bests.Where(best => best.Stage >= stage).Select(static best => best.Time).FirstOrDefault(double.PositiveInfinity);
    }

    public void sumUp()
    {
        var walls = bests.Zip(bests.Skip(1)).Select(pair => (Minutes: (pair.Second.Time - pair.First.Time) / 60, pair.First.Stage));
        Console.WriteLine("Best stage after " + string.Join(", ", ((int[])[10, 30, 60, 120]).Select(minutes => $"{minutes}': {bests.LastOrDefault(best => best.Time <= minutes * 60).Stage}")));
        Console.WriteLine("Longest walls: " + string.Join(", ", walls.OrderByDescending(wall => wall.Minutes).Take(5).Select(wall => $"{wall.Minutes:N0}' of play at stage {wall.Stage}")));
        var hero = user.hero;
        Console.WriteLine($"Bow {hero.bow.getImproveLevel()}, grade {hero.bow.getEvolveLevel()}; arrows (legendary) {string.Join(", ", hero.arrows.arrows.Where(arrow => arrow.isOwned).Select(arrow => $"{arrow.assetName} {arrow.level} ({arrow.legendaryLevel})"))}");
        Console.WriteLine($"Skills {string.Join(", ", hero.skills.skills.Where(skill => skill.level > 0).Select(skill => $"{skill.name} {skill.level}"))}; relics {string.Join(", ", hero.relics.relics.Where(relic => relic.isOwned).Select(relic => $"{relic.info.boundRow.name} {relic.level}"))}");
        foreach (var life in lives) Console.WriteLine(life);
        Console.WriteLine("Gems went into " + string.Join(", ", gems.OrderByDescending(entry => entry.Value).Select(entry => $"{entry.Key} {entry.Value:N0}")));
    }

    static void add(Dictionary<string, double> sums, string key, BigInt amount) => add(sums, key, Math.Exp(Worth.ln(amount)));

    static void add(Dictionary<string, double> sums, string key, double amount) => sums[key] = sums.GetValueOrDefault(key) + amount;

    static string shares(Dictionary<string, double> sums)
    {
        var total = sums.Values.Sum();
        return string.Join(' ', sums.OrderByDescending(entry => entry.Value).Take(3).Select(entry => $"{entry.Key} {entry.Value / total:P0}"));
    }
}
