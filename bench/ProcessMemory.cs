using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>
/// Starts the game itself with a saved game and tells what memory the whole process takes, twice a minute:
/// <c>dotnet run -c Release --project bench -- memory PROGRAM SAVE.ccd MINUTES SPEED</c>, where the program is Ashbow.dll or
/// what was published. It needs a display; for what a processor draws, start it in <c>xvfb-run</c>.
/// </summary>
static class ProcessMemory
{
    public static int run(string program, string save, string minutes, string speed)
    {
        using var saved = new SavedGame(save);
        string[] options = ["--scene", "load_user", "--size", "1280x768", "--speed", speed, "--data", saved.Folder];
        var start = program.EndsWith(".dll") ? new ProcessStartInfo("dotnet", [program, .. options]) : new ProcessStartInfo(program, options);
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        using var game = Process.Start(start)!;
        game.OutputDataReceived += (_, _) => { };
        game.ErrorDataReceived += (_, _) => { };
        game.BeginOutputReadLine();
        game.BeginErrorReadLine();
        var most = 0L;
        for (var half = 1; half <= 2 * double.Parse(minutes, CultureInfo.InvariantCulture) && !game.WaitForExit(30_000); half++)
        {
            game.Refresh();
            most = Math.Max(most, game.WorkingSet64);
            Console.WriteLine($"{half / 2.0,5:N1} min {game.WorkingSet64 >> 20,5} MB, {game.TotalProcessorTime.TotalSeconds,6:N0} s of the processor");
        }
        if (!game.HasExited) game.Kill();
        game.WaitForExit();
        Console.WriteLine($"at most {most >> 20} MB");
        return 0;
    }
}
