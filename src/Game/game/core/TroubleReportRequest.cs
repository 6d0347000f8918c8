using Assets.data.user;
using Assets.game.user;
using Assets.Lib.file;
using Assets.Lib.text;
using Assets.Lib.web;

namespace Assets.game.core;

/// <summary>Sends the player's report with the saved games and a description of the machine and the running game.</summary>
public sealed class TroubleReportRequest : JsonApi
{
    const int timeout = 600;
    const int attachFailed = 45179601;

    public TroubleReportRequest(WebClient client) : base(client)
    {
        setTimeoutSec(timeout);
        setPage(ReportText.label(974563463));
    }

    /// <summary>Bytes of the files that a report takes along.</summary>
    public static long transferSize => files.Sum(StorageFiles.fileSize);

    /// <summary>False, and nothing is sent, while the last report is under way.</summary>
    public bool sendTroubleReport(int type, string title, string message, Action<ApiResponse> callback)
    {
        if (!canRequest) return false;
        var form = new WebForm();
        var kind = new TextFormatter(ReportText.label(2119768269));
        kind.setFree("r", type.ToString());
        form.addField(ReportText.label(1491466545), kind.build());
        attachFiles(form);
        form.addField(ReportText.label(835885975), ReportText.write(type, title, message));
        if (!post(form, callback)) return false;
        foreach (var entry in Lib.console.Ctrl.Inst.console?.entries ?? []) entry.addTag("sent").markRead();
        return true;
    }

    static IEnumerable<string> files
    {
        get
        {
            yield return SaveFiles.Local;
            yield return SaveFiles.previous(SaveFiles.Local);
            for (var i = 0; i < UserDataHolder.current?.localSaveQuery.backupSlots.Count; i++) yield return SaveFiles.backup(SaveFiles.Local, i);
            yield return SaveFiles.LastValid;
        }
    }

    /// <summary>By bare names: the folders on the player's machine are nobody's business.</summary>
    static void attachFiles(WebForm form)
    {
        var index = 0;
        try
        {
            foreach (var name in files)
                if (StorageFiles.exists(name)) form.addFile(ReportText.label(2082290948) + index++, StorageFiles.readAllBytes(name), name);
        }
        catch (Exception e) { Log.error(attachFailed, false, e.Message); }
    }
}
