using Assets.Lib.file;
using Assets.Lib.time;

namespace Assets.Lib.web;

/// <summary>
/// Stands in for the game's servers. It tells the time, which runs on by itself so that moving the device clock
/// changes nothing, and keeps trouble reports in a folder beside the saves.
/// </summary>
public sealed class LocalTransport : IWebTransport
{
    /// <summary>In the storage folder.</summary>
    public const string ReportFolder = "reports";

    /// <summary>A device clock before 1970 would tell times that count as none.</summary>
    readonly long startUtc = Math.Max(World.Current.Clock.Utc(), DateTime.UnixEpoch.Ticks + TimeSpan.TicksPerSecond);
    readonly long startSteady = World.Current.Clock.Steady();

    public void send(WebRequest request)
    {
        if (request.Form is { } form) request.complete(keepReport(form));
        else if (request.Url.EndsWith("/systemtime")) request.complete(success(nowMs().ToString()));
        else request.complete(WebResult.httpError("404 Not Found"));
    }

    /// <summary>Milliseconds since 1970 in UTC, as servers count.</summary>
    long nowMs() =>
        TimeUnits.ticksToMs(startUtc - DateTime.UnixEpoch.Ticks + World.Current.Clock.Steady() - startSteady);

    static WebResult keepReport(WebForm form)
    {
        var name = new DateTime(World.Current.Clock.Local()).ToString("yyyyMMdd-HHmmss-fff");
        var folder = Path.Combine(StorageFiles.storagePath(ReportFolder), name);
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var (field, value) in form.Fields) File.WriteAllText(pathOf(field + ".txt"), value);
            foreach (var file in form.Files) File.WriteAllBytes(pathOf(file.FileName), file.Bytes);
            return success("null");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return WebResult.httpError(e.Message);
        }

        // The form names files with their paths.
        string pathOf(string fileName) => Path.Combine(folder, Path.GetFileName(fileName));
    }

    static WebResult success(string data) => new($$"""{"status":"success","data":{{data}}}""", []);
}
