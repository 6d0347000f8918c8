using Assets.G;
using Assets.game.core;
using Assets.Lib.file;
using Assets.Lib.time;
using Tests.Lib.web;

namespace Tests.G;

public class GameGlobalTests : IDisposable
{
    readonly TestWorld test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void The_services_start_and_the_server_tells_its_time()
    {
        startGame();
        Assert.Equal((1, false, 1), (SceneParams.loadUserMode, SceneParams.openedFromNotification, SceneParams.quitMode));
        test.step(2);
        Assert.True(ServerTimeHub.Inst.serverTime > 0);
    }

    [Fact]
    public void A_report_takes_the_saved_games_along_and_tells_about_the_machine()
    {
        startGame();
        StorageFiles.writeAllBytes([1, 2, 3], "ud.ccd");
        StorageFiles.writeAllBytes([4], "lvd.ccd");
        Log.warning("something odd");
        Assert.Equal(4, TroubleReportRequest.transferSize);

        var answered = false;
        var request = WebServices.Inst.troubleReportRequest;
        Assert.True(request.sendTroubleReport(7, "me@here", "It jumps.", answer => answered = answer.success));
        Assert.False(request.sendTroubleReport(7, "", "", _ => { }));
        Assert.False(Assets.G.console.GameConsoleCtrl.Inst.log.hasUnreadWarning);
        test.step(2);

        Assert.True(answered);
        var folder = Assert.Single(Directory.GetDirectories(StorageFiles.storagePath("reports")));
        Assert.Equal(["lvd.ccd", "text.txt", "type.txt", "ud.ccd"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
        var text = File.ReadAllText(Path.Combine(folder, "text.txt"));
        Assert.Contains($"version:{BuildMode.versionText}\n", text);
        Assert.Contains("message:It jumps.\n", text);
    }

    [Fact]
    public void Servers_are_asked_over_encrypted_connections_only()
    {
        var web = new FakeTransport();
        startGame();
        WebServices.Inst.troubleReportRequest.sendTroubleReport(7, "", "", _ => { });
        test.step();
        Assert.Equal(["https://local/report", "https://local/systemtime"], web.Sent.Select(request => request.Url).Order());
    }

    static void startGame()
    {
        new TestTables()
            .add("d210", """
                name          | text  | id
                game_server   | local | 330445963
                report_server | local | 255067676
                """)
            .add("ss010", """
                name       | text     | id
                page       | report   | 974563463
                type_field | type     | 1491466545
                type       | {r}      | 2119768269
                file_field | file     | 2082290948
                text_field | text     | 835885975
                version    | version: | 1379983099
                message    | message: | 58179321
                """);
        _ = GameGlobal.Inst;
    }
}
