using System.Security.Cryptography;
using System.Text.Json;

namespace Ashbow;

/// <summary>What is told when the program can't go on: one plain line to the player, all the rest to a file beside his saves.</summary>
static class Breakdown
{
    public static string describe(Exception error) =>
        causes(error).Any(static cause => cause is IOException or UnauthorizedAccessException or InvalidDataException or JsonException or CryptographicException)
            ? "The game's files are damaged: build or install it again."
            : "The game has failed and had to end.";

    /// <summary>The file, or none where nothing can be written.</summary>
    public static string? write(Exception error, string folder)
    {
        var file = Path.Combine(folder, "breakdown.txt");
        try { File.WriteAllText(file, error.ToString()); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
        return file;
    }

    /// <summary>What fails while a type or a task is set up comes wrapped.</summary>
    static IEnumerable<Exception> causes(Exception? error)
    {
        for (; error != null; error = error.InnerException) yield return error;
    }
}
