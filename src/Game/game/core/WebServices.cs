using Assets.data.table;
using Assets.Lib.web;

namespace Assets.game.core;

/// <summary>The game's servers: one or two that tell the time, and one that takes trouble reports.</summary>
public sealed class WebServices : Singleton<WebServices>
{
    public WebServices()
    {
        var (first, second) = (ResNames.gameServer, ResNames.secondServer);
        addClock(first);
        if (second != "" && second != first) addClock(second);
        troubleReportRequest = new WebClient(ResNames.reportServer, UrlScheme.https).addProtocol(client => new TroubleReportRequest(client))!;
    }

    public TroubleReportRequest troubleReportRequest { get; }

    static void addClock(string address) => new GameServiceClient(address, UrlScheme.https).addProtocol(client => new SystemTimeProtocol(client));
}
