using Assets.data.table;
using Assets.data.user;
using Assets.game.core;
using Assets.Lib.file;
using Assets.Lib.text;

namespace Assets.game.user;

// What the player and the log hear of saving and loading.
public sealed partial class GameUserData
{
    /// <summary>Tells that the data itself is at fault and not the storage.</summary>
    const int invalidUserReason = 1011;

    const int olderCopyLoaded = 30001;

    public override void onQuerySuccess(DataQueryKind kind, int code, string file)
    {
        if (kind == DataQueryKind.local_load && file != SaveFiles.Local) tellOlderCopy(file);
        switch (kind)
        {
            case DataQueryKind.cloud_save: Log.success(874578704, false); return;
            case DataQueryKind.local_save: Log.success(1724452121, false); return;
        }
        var text = kind switch
        {
            DataQueryKind.local_load or DataQueryKind.last_valid_load => texts.t210.getText(1531529032),
            DataQueryKind.last_valid_write => texts.t210.getText(699903188),
            DataQueryKind.cloud_load => texts.t210.getText(17173533),
            _ => "",
        };
        Log.success(text + detail(file));
    }

    public override void onQueryWarning(DataQueryKind kind, int code, string file)
    {
        int? id = kind switch
        {
            DataQueryKind.cloud_load => 1725090460,
            DataQueryKind.cloud_save => 17826990,
            DataQueryKind.local_save => 1100999086,
            _ => null,
        };
        Log.warning($"{headOf(id, kind, "warning")}{detail(file)}\n({code})");
    }

    public override void onQueryFailure(DataQueryKind kind, int code, string file)
    {
        var head = errorHead(kind);
        if (code == DataCode.InvalidUser) ErrorBox.Inst.gatherMessage($"{head}\n{texts.t190.getText(invalidUserReason)}");
        // The loading scene explains a newer game itself.
        else if (code != DataCode.NewerVersion && kind is not (DataQueryKind.local_load or DataQueryKind.cloud_delete))
            ErrorBox.Inst.gatherMessage(head);
        Log.error($"{head}{detail(file)}\n({code})");
    }

    public override void onQueryError(DataQueryKind kind, Exception error, int code, string file) =>
        Log.error($"{errorHead(kind)}{detail(file)}\n({code})\nException: {error}");

    /// <summary>The player lost what was played since then and should know why.</summary>
    static void tellOlderCopy(string file)
    {
        var text = new TextFormatter(texts.u040.getText(olderCopyLoaded));
        text.setFree("v", $"{StorageFiles.fileInfo(file).LastWriteTime:yyyy-MM-dd HH:mm}");
        ErrorBox.Inst.gatherMessage(text.build());
    }

    static TextTableRegistry texts => GameTableRegistry.Inst.textRegistry;

    static string errorHead(DataQueryKind kind)
    {
        int? id = kind switch
        {
            DataQueryKind.local_save => 486848855,
            DataQueryKind.local_load or DataQueryKind.last_valid_load => 1085665928,
            DataQueryKind.last_valid_write => 925681910,
            DataQueryKind.cloud_save => 776182072,
            DataQueryKind.cloud_load => 1725090460,
            DataQueryKind.cloud_delete => 1615857644,
            _ => null,
        };
        return headOf(id, kind, "error");
    }

    static string headOf(int? textId, DataQueryKind kind, string word) =>
        (textId is { } id ? texts.t220.getText(id) : null) ?? $"{(int)kind} {word}";

    static string detail(string file) => string.IsNullOrEmpty(file) ? "" : ": " + file;
}
