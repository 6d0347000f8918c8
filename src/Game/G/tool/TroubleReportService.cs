using Assets.data.table;
using Assets.G.ui.system;
using Assets.game.core;
using Assets.Lib.file;
using Assets.Lib.time;
using Assets.Lib.web;

namespace Assets.G.tool;

/// <summary>Hands in the player's reports, one every five minutes at most, and tells how it went.</summary>
public sealed class TroubleReportService : Singleton<TroubleReportService>
{
    const int failed = 565513432, sent = 1828797496;

    static readonly long interval = TimeUnits.minToTicks(5);

    /// <summary>On the clock that no setting moves.</summary>
    long? lastSent;

    public long transferSize => TroubleReportRequest.transferSize;

    public long waitLeftMs => TimeUnits.ticksToMs(waitLeft);

    /// <summary>A report is under way, perhaps one that a window sent which is closed by now.</summary>
    public bool isTransferring => WebServices.Inst.troubleReportRequest.isRequesting;

    public bool isWaiting => waitLeft > 0;

    long waitLeft => lastSent is { } last ? Math.Max(0, last + interval - World.Current.Clock.Steady()) : 0;

    /// <summary>False when the player must wait or a report is under way. The callback hears whether it arrived.</summary>
    public bool sendReport(int reasonId, string userContact, string desc, Action<bool> callback) =>
        !isWaiting && WebServices.Inst.troubleReportRequest.sendTroubleReport(reasonId, userContact, desc, answer =>
        {
            if (answer.success) succeed();
            else ErrorBox.reportBoxError(texts.t220.getText(failed) ?? "");
            callback(answer.success);
        });

    static TextTableRegistry texts => GameTableRegistry.Inst.textRegistry;

    /// <summary>Without a server the report lies beside the saves, and only the player can hand it on.</summary>
    void succeed()
    {
        lastSent = World.Current.Clock.Steady();
        SystemUIMgr.Inst.confirm.message(texts.t210.getText(sent) ?? "")
            .onConfirm(static () => World.Current.LinkOpener?.Invoke(StorageFiles.storagePath(LocalTransport.ReportFolder))).show();
    }
}
