using Assets.data.table;
using Assets.data.user;
using Assets.game.core;
using Assets.game.user;

namespace Tests.game.user;

public class GameUserDataTests
{
    [Fact]
    public void The_game_s_own_tables_make_a_whole_player()
    {
        using var world = new TestWorld();
        var user = TestPlayer.createWithGameTables();
        Assert.True(user.isValid);
        Assert.Equal(GameTableRegistry.Inst.d060.rows.Length, user.hero.arrows.arrows.Count);
        Assert.Equal(GameTableRegistry.Inst.d080.rows.Select(row => row.id).Order(),
            user.hero.arrows.arrows.SelectMany(arrow => arrow.enchants.enchants).Select(enchant => enchant.enchantId).Distinct().Order());
    }

    [Fact]
    public void What_a_player_reached_survives_a_restart()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        Assert.True(user.isValid);
        Assert.True(user.startNew());
        user.wallet.addGold(BigInt.parse("123456789012345678901234567890"));
        user.stage.stageProgress.clearStage(1);
        user.hero.arrows.findArrow(5)!.setLevel(77);
        user.hero.arrows.findArrow(5)!.levelUpAmount.selectStep(25);
        user.hero.arrows.findArrow(12)!.setFiringOrder(1, Assets.game.arrow.FiringOrderMode.insertBefore);
        Assert.True(user.requestSave(101));
        user.leaving += () => user.wallet.addGems(7);           // a run that is broken off pays at last
        user.saveOnLeaving();

        user = UserDataHolder.Inst.createUserData();
        Assert.Equal(0, user.stage.stageProgress.clearedStage);
        Assert.True(user.loadLocal(null));
        Assert.Equal(("123456789012345678901234567890", 7), (user.wallet.getGold().ToString(), user.wallet.getGems()));
        Assert.Equal((1, 1), (user.stage.stageProgress.clearedStage, user.stage.stageProgress.bestStage));
        var energy = user.hero.arrows.findArrow(5)!;
        Assert.Equal((77, 25, 5), (energy.level, energy.levelUpAmount.step, energy.firingOrder));
        Assert.Equal(77_000, energy.stats.attackPercent.secondary);
    }

    [Fact]
    public void Events_of_the_game_save_once_a_minute_and_the_player_always()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        Assert.False(user.requestSave(101));            // nothing began yet
        user.startNew();
        Assert.True(user.requestSave(1001));
        step(10);
        Assert.False(user.requestSave(1001));
        Assert.True(user.requestSave(101));
        step(59);
        Assert.False(user.requestSave(1001));
        step(2);
        Assert.True(user.requestSave(1001));

        void step(int seconds)
        {
            for (var i = 0; i < seconds / GameTime.FixedStep; i++) UserDataHolder.Inst.fixedStep(GameTime.FixedStep);
        }
    }

    [Theory]
    [InlineData(DataQueryKind.cloud_delete, 501, null)]
    [InlineData(DataQueryKind.local_load, 401, null)]
    [InlineData(DataQueryKind.local_save, 312, "Not saved")]
    [InlineData(DataQueryKind.cloud_save, 307, "Not in the cloud\nBroken data")]
    public void The_player_hears_of_failures_that_matter(DataQueryKind kind, int code, string? shown)
    {
        using var world = new TestWorld();
        var user = TestPlayer.create(tables => tables
            .addText("t190", "id | en\n1011 | Broken data")
            .addText("t220", "id | en\n486848855 | Not saved\n776182072 | Not in the cloud"));
        user.onQueryFailure(kind, code, "ud.ccd");
        Assert.Equal(shown, ErrorBox.Inst.combinedText);
    }

    [Fact]
    public void A_tree_that_did_not_start_is_no_player_and_never_replaces_one()
    {
        using var world = new TestWorld();
        var user = TestPlayer.create();
        user.startNew();
        user.wallet.addGems(7);
        user.requestSave(101);

        var broken = new GameUserData();
        broken.unlockSave();
        Assert.False(broken.isValid);
        Assert.False(broken.requestSave(101));

        user = UserDataHolder.Inst.createUserData();
        Assert.True(user.loadLocal(null));
        Assert.Equal(7, user.wallet.getGems());
        UserDataHolder.Inst.releaseUserData();
        Assert.Null(UserDataHolder.current);
    }
}
