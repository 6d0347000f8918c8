using System.Diagnostics;
using System.Globalization;

namespace Bench.pace;

/// <summary>
/// Lets simulated players play whole days and prints how the game unfolds for them. Run it after every change of
/// prices, monsters or arrows: <c>dotnet run -c Release --project bench -- pace regular 30 1</c>. <see cref="PaceHabit"/>
/// names the habits.
/// </summary>
static class PaceRun
{
    static readonly string[] newcomers =
    [
        "regular", "regular-few", "regular-none", "regular-badges", "regular-few-badges", "regular-none-badges", "regular-few-companions", "regular-none-companions",
        "regular-few-spells", "regular-none-spells", "regular-30", "regular-few-badges-30", "regular-few-180", "regular-none-badges-180",
    ];

    static readonly TimeSpan morning = TimeSpan.FromHours(8);

    public static int run(IReadOnlyList<string> arguments)
    {
        var name = arguments.ElementAtOrDefault(0) ?? "regular";
        if (name == "hour") return runHour([.. arguments.Skip(1)]);
        var habit = PaceHabit.named(name);
        var days = int.Parse(arguments.ElementAtOrDefault(1) ?? "1", CultureInfo.InvariantCulture);
        if (arguments.Count > 3) return runEach(name, days, arguments.Skip(2));
        using var game = new PaceGame(habit, ulong.Parse(arguments.ElementAtOrDefault(2) ?? "1", CultureInfo.InvariantCulture));
        PaceDiary.begin();
        for (var day = 1; day <= days; day++)
        {
            foreach (var minutes in habit.sittings(day))
            {
                game.play(minutes);
                game.sleep(TimeSpan.FromHours(4));
            }
            game.sleep(morning + TimeSpan.FromDays(day) - game.Passed);
            game.Diary.endDay(day);
        }
        game.Diary.sumUp();
        return 0;
    }

    /// <summary>How the first 90 minutes go for each who might come, or for those who are named, with each seed.</summary>
    static int runHour(IReadOnlyList<string> arguments)
    {
        var seeds = arguments.Where(static argument => ulong.TryParse(argument, out _)).DefaultIfEmpty("1").ToList();
        Console.WriteLine("minutes until             fall   30   40   60  100 life  stands longest  silence");
        foreach (var name in arguments.Except(seeds).DefaultIfEmpty().SelectMany(static name => name is null ? newcomers : [name]))
            foreach (var seed in seeds)
            {
                using var game = new PaceGame(PaceHabit.named(name), ulong.Parse(seed, CultureInfo.InvariantCulture));
                game.play(90);
                Console.WriteLine($"{name,-24}{game.Diary.firstHour()}");
            }
        return 0;
    }

    /// <summary>Each seed in a process of its own, one after the other: a month needs a core and half a gigabyte.</summary>
    static int runEach(string habit, int days, IEnumerable<string> seeds)
    {
        foreach (var seed in seeds)
        {
            Console.WriteLine($"Seed {seed}");
            using var process = Process.Start(Environment.ProcessPath!, ["pace", habit, $"{days}", seed]);
            process.WaitForExit();
            if (process.ExitCode != 0) return process.ExitCode;
        }
        return 0;
    }
}
