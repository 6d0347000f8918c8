using System.Globalization;
using Tests.S.play.monkey;

namespace Bench;

/// <summary>
/// Lets monkeys play the real game and prints each fault with what led to it:
/// <c>dotnet run -c Release --project bench -- monkey FIRST_SEED GAMES ROUNDS</c>. One game in three is a new one,
/// the others have come far.
/// </summary>
static class MonkeyRun
{
    public static int run(IReadOnlyList<string> arguments)
    {
        int number(int place, int otherwise) => arguments.Count > place ? int.Parse(arguments[place], CultureInfo.InvariantCulture) : otherwise;
        var (first, games, rounds) = (number(0, 1), number(1, 9), number(2, 10));
        using var content = PackedContent.beside();
        var faults = 0;
        var missing = new SortedSet<string>(StringComparer.Ordinal);
        var seen = new SortedSet<string>(StringComparer.Ordinal);
        for (var seed = first; seed < first + games; seed++)
        {
            var player = (MonkeyPlayer)(seed % 3);
            using var game = new MonkeyGame(content, player, (ulong)seed, Path.Combine(Path.GetTempPath(), "ashbow-monkey", Guid.NewGuid().ToString("N")));
            game.playRounds(rounds, 200);
            Console.WriteLine($"seed {seed} ({player}): {game.Steps} steps, {game.Sessions + 1} sessions, {game.Faults.Count} faults, {GC.GetTotalMemory(true) >> 20} MB");
            foreach (var fault in game.Faults) Console.WriteLine("- " + fault);
            missing.UnionWith(game.Missing);
            seen.UnionWith(game.Seen);
            faults += game.Faults.Count;
        }
        if (missing.Count > 0) Console.WriteLine("Missing: " + string.Join(", ", missing));
        Console.WriteLine("They saw " + string.Join(", ", seen));
        return faults == 0 ? 0 : 1;
    }
}
