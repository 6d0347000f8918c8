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
    static readonly TimeSpan morning = TimeSpan.FromHours(8);

    public static int run(IReadOnlyList<string> arguments)
    {
        var name = arguments.ElementAtOrDefault(0) ?? "regular";
        var habit = PaceHabit.named(name);
        var days = int.Parse(arguments.ElementAtOrDefault(1) ?? "1", CultureInfo.InvariantCulture);
        if (arguments.Count > 3) return runEach(name, days, arguments.Skip(2));
        using var game = new PaceGame(habit, ulong.Parse(arguments.ElementAtOrDefault(2) ?? "1", CultureInfo.InvariantCulture));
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
