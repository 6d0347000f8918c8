using Tests.Lib.time;

namespace Tests.S.play.stage;

public class CompanionNoticeTests
{
    [Fact]
    public void Levels_from_practice_are_told()
    {
        using var scene = new PlayedScene();
        var server = new TimeServer();
        var swordfighter = PlayedScene.User.companions.findCompanion(101)!;
        PlayedScene.User.wallet.addGems(10_000);
        Assert.True(swordfighter.hire(null) && swordfighter.equipment.hourglass!.buy(null));
        server.pass(TimeSpan.Zero);
        scene.Test.step(2);
        server.pass(TimeSpan.FromHours(9));
        var notice = PlayBhv.UIBhv!.PopupNotice.Con.MsgWithDynamicIcon;
        scene.stepUntil(() => notice.Node.ActiveInHierarchy, 10);
        Assert.Equal(("Swordfighter", "rose by 2 levels"), (notice.Title.Label.Text, notice.Desc.Label.Text));
    }
}
