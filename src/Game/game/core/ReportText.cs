using System.Net.NetworkInformation;
using System.Runtime.InteropServices;
using System.Text;
using Assets.data.table;
using Assets.game.bridge;
using Assets.game.local;
using Assets.game.user;
using Assets.Lib.time;

namespace Assets.game.core;

/// <summary>The readable part of a trouble report: build, clocks, player, machine, and the log from its oldest line on.</summary>
static class ReportText
{
    public static string label(int id) => GameTableRegistry.Inst.ss010.getText(id) ?? "";

    public static string write(int type, string title, string message)
    {
        var text = new StringBuilder();
        void line(int id, object? value) => text.Append(label(id)).Append(value ?? ResNames.missingText).Append('\n');

        line(1398707176, type);
        line(1379983099, BuildMode.versionText);
        line(1916598406, new DateTime(TimeUnits.nowTicks));
        line(448240081, serverMoment(ServerTimeHub.Inst.serverTime));
        foreach (var (i, source) in ServerTimeHub.Inst.sources.Index())
        {
            var name = new Lib.text.TextFormatter(label(852664601));
            name.setFree("i", i.ToString());
            name.setFree("a", source.name);
            text.Append(name.build()).Append(serverMoment(source.time)).Append('\n');
        }
        if (UserDataHolder.current is { } user)
        {
            line(76720197, moment(user.playStartTicks));
            line(1164476982, user.storedVersion);
            line(1192014075, user.dataVersion);
        }
        line(383401623, BuildMode.definesText(", "));
        line(2023340763, LanguageMgr.deviceLanguage);
        line(643571016, LanguageMgr.Inst.language);
        line(1547887701, LanguageMgr.Inst.systemFont.name);
        if (BridgeRegistry.Inst.authBridge is { isSignedIn: true } account)
        {
            line(1382707259, account.userId);
            line(471359123, account.userName);
        }
        line(1449908568, "desktop");
        line(1059793048, RuntimeInformation.OSArchitecture);
        line(1476683213, RuntimeInformation.OSDescription);
        line(317394603, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);
        line(1158407766, NetworkInterface.GetIsNetworkAvailable());
        line(207824522, World.Current.Scenes.ActiveName);
        line(1141042474, title);
        line(58179321, message);
        text.Append('\n').Append(label(501700991)).Append('\n');
        foreach (var entry in Lib.console.Ctrl.Inst.console?.entries.Reverse() ?? [])
        {
            var repeats = entry.count > 1 ? $"({entry.count})" : "";
            text.Append($"({entry.level}) [{entry.month}/{entry.day} {entry.hour}:{entry.minute}:{entry.second}] {entry.text} {repeats}\n");
        }
        return text.ToString();
    }

    static string moment(long ticks) => $"{ticks}, {new DateTime(ticks)}";

    /// <summary>Servers count from 1970.</summary>
    static string serverMoment(long ticks) => $"{ticks}, {DateTime.UnixEpoch.AddTicks(ticks)}";
}
