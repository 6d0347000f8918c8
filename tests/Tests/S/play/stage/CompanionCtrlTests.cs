using Assets.data.table;
using Assets.game.stage;
using Assets.S.play.stage;
using Tests.Lib.time;
using Tests.S.play.stage.modes;
using CompanionRow = Assets.S.play.ui.popup.companion_select_win.element.Bhv;

namespace Tests.S.play.stage;

public class CompanionCtrlTests : IDisposable
{
    readonly PlayedScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Companions_come_into_a_dungeon_and_leave_with_the_hero()
    {
        scene.beginBefore(StagedDungeonSection.Id);
        var companions = PlayedScene.Stage.CompanionCtrl;
        Assert.Equal(1, StrongHero.Director.startDungeon(StagedDungeonSection.Id, [301, 101], 1));
        scene.stepUntil(() => companions.activeCount == 2);
        scene.fightUntil(() => companions.companions.All(companion => companion.behaviour.isFighting));
        Assert.Equal([301, 101], companions.companions.Select(companion => companion.model.getKindId()));
        StrongHero.fall();
        scene.stepUntil(() => StrongHero.Director.isProgressMode);
        scene.Test.step();
        Assert.Empty(companions.companions);
    }

    [Fact]
    public void The_player_chooses_whom_the_spell_calls()
    {
        scene.begin(GameTableRegistry.Inst.d050.findById(10001)!.unlockStage);
        var swordfighter = PlayedScene.User.companions.findCompanion(101)!;
        var call = PlayedScene.Stage.HeroObj.spells.findById(10001)!;
        Assert.False(call.tryCast());                                      // nobody is hired
        PlayedScene.User.wallet.addGems(10_000);
        swordfighter.hire(null);
        Assert.Equal((true, false, false), (call.castable, call.tryCast(), call.isActive));
        scene.Test.step(30);
        var window = PlayBhv.LiveUI.Popup.CompanionSelectWin;
        var row = window.Node.find<CompanionRow>(includeInactive: true)!;
        scene.Test.tap(row.SelectButton.Node);
        scene.Test.step(2);
        Assert.True(call.isActive);
        scene.fightUntil(() => PlayedScene.Stage.CompanionCtrl.hasActive);
        Assert.False(window.isShown);
    }

    /// <summary>His charge takes an hour: it must not be spent for nothing.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_called_while_he_leaves_can_come_again(bool lives)
    {
        scene.begin(0);
        var companions = PlayedScene.Stage.CompanionCtrl;
        var swordfighter = companions.add(101, CompanionPlace.summonPlaced)!;
        companions.enterAll(CompanionPlace.summonPlaced);
        scene.fightUntil(() => swordfighter.isRunningAlive);
        if (!lives) swordfighter.hitPoints.setCurrent(0);
        companions.clearFlags(CompanionPlace.summonPlaced);
        scene.stepUntil(() => swordfighter.isFinish);
        Assert.Same(swordfighter, companions.add(101, CompanionPlace.summonPlaced));
        scene.stepUntil(() => swordfighter is { isWait: true, enterCount: 0, runCount: 0 });
    }

    [Fact]
    public void The_saved_companion_is_as_before_when_the_stage_closes_in_a_fight()
    {
        scene.begin(0);
        var companions = PlayedScene.Stage.CompanionCtrl;
        var swordfighter = companions.add(101, CompanionPlace.summonPlaced)!;
        companions.enterAll(CompanionPlace.summonPlaced);
        var weight = swordfighter.stats.weight;
        scene.fightUntil(() => weight.secondary == 200_000);
        scene.Test.World.Scenes.load("play");
        scene.Test.step(3);
        Assert.Equal(100_000, weight.secondary);
        swordfighter.model.levelUp(1);
        scene.Test.step(3);
    }

    [Fact]
    public void Levels_from_practice_are_told()
    {
        var server = new TimeServer();
        var swordfighter = PlayedScene.User.companions.findCompanion(101)!;
        PlayedScene.User.wallet.addGems(10_000);
        Assert.True(swordfighter.hire(null) && swordfighter.equipment.hourglass!.buy(null));
        server.pass(TimeSpan.Zero);
        scene.Test.step(2);
        server.pass(TimeSpan.FromHours(9));
        var notice = PlayBhv.LiveUI.PopupNotice.Con.MsgWithDynamicIcon;
        scene.stepUntil(() => notice.Node.ActiveInHierarchy, 10);
        Assert.Equal((said("ui.notice", 100201, ("c", swordfighter.info.textRow!.name)), said("ui.notice", 100202, ("u", 2))), (notice.Title.Label.Text, notice.Desc.Label.Text));
    }
}
