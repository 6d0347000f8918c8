using Assets.game.archery;
using Assets.game.user;
using Assets.game.user.buff;
using Assets.game.user.shop;
using Tests.data.ads;
using Tests.Lib.time;

namespace Tests.game.user;

public class BuffTests : IDisposable
{
    const int attackSpeed = 101, free = 2001, advert = 2002, refill = 30001, refillProduct = 2003, goldProduct = 2004, speedProduct = 2005;

    readonly TestWorld world = new();
    readonly TimeServer server = new();
    readonly TestAds ads = TestAds.install();
    GameUserData user = create();

    public void Dispose() => world.Dispose();

    static GameUserData create() => TestPlayer.create(tables => tables
        .add("d120", """
            id    | name   | unlockStage | timeSeconds | textId
            101   | attack |             | 3600        | 101
            1001  | gold   |             | 3600        |
            30001 | refill |             |             |
            40001 | speed  | 1           |             | 40001
            """)
        .add("u010", """
            buffId | productId | durationSeconds
            101    | 2001      | 600
            101    | 2002      | 1800
            1001   | 2004      | 600
            30001  | 2003      | 0
            40001  | 2005      | 900
            """)
        .add("d150", """
            id   | name | kind | gemPrice | byAdvert
            2001 | a    | 2    |          |
            2002 | b    | 2    |          | true
            2003 | c    | 2    | 5        |
            2004 | d    | 2    |          |
            2005 | e    | 2    |          |
            """)
        .add("d050", "id | name | maxLevel | activation\n1 | magic_arrow | 1 | 1")
        .addText("t160", """
            id    | name.en | desc.en
            101   | Drums   | Faster by {0}.
            40001 | Speed{v}| Runs at {0}.
            """)
        .addText("t010", "id | en\n111 | s\n113 | h\n201 | x")
        .addText("u200", "id | en\n15001 | Again after"));

    Buff buff(int id) => user.buffs.findBuff(id)!;

    static void play(int seconds)
    {
        for (var i = 0; i < seconds; i++) UserDataHolder.Inst.fixedStep(1);
    }

    [Fact]
    public void It_runs_while_the_game_does_and_rests_from_its_start_on()
    {
        user.startNew();
        var speed = user.hero.statsView.attackSpeed;
        var before = speed.secondary;
        Assert.True(buff(attackSpeed).purchase(false, free));
        Assert.Equal((true, before + 2000, 1011), (buff(attackSpeed).isRunning, speed.secondary, buff(attackSpeed).canPurchase(false)));
        server.pass(TimeSpan.Zero);
        play(500);
        user.requestSave(101);

        server.pass(TimeSpan.FromMinutes(50));
        user = create();
        user.loadLocal(null);
        speed = user.hero.statsView.attackSpeed;
        Assert.Equal((before + 2000, 100_000), (speed.secondary, buff(attackSpeed).getRemainingRunningMs()));
        play(99);
        Assert.True(buff(attackSpeed).isRunning);
        play(1);
        Assert.Equal((true, before), (buff(attackSpeed).isWaiting, speed.secondary));
        server.pass(TimeSpan.FromMinutes(9));
        play(1);
        Assert.True(buff(attackSpeed).isWaiting);
        server.pass(TimeSpan.FromMinutes(1));
        play(1);
        Assert.Equal((true, 1, 1), (buff(attackSpeed).isReady, buff(attackSpeed).canPurchase(false), buff(attackSpeed).getUseCount()));
        Assert.True(buff(attackSpeed).purchase(false, free));
    }

    [Fact]
    public void Each_kind_raises_its_number()
    {
        using var game = new TestWorld();
        user = TestPlayer.createWithGameTables();
        user.clearStages(900);
        user.wallet.addGems(10_000);
        var stats = user.hero.statsView;
        BigInt[] numbers() => [stats.attackSpeed.secondary, stats.critChance.secondary, stats.goldOnHitChance.secondary, stats.killGoldMultiplier.secondary, stats.killSoulMultiplier.secondary];
        var before = numbers();
        foreach (var id in (int[])[101, 111, 121, 1001, 1011]) Assert.Contains(buff(id).content.levelRows!, price => buff(id).purchase(false, price.productId));
        Assert.Equal([2000, 500, 1000, 1000, 1000], numbers().Zip(before, (now, old) => (now - old).toInt32()));
    }

    [Fact]
    public void A_skill_learned_while_it_runs_gives_what_it_gives_after_a_restart()
    {
        using var game = new TestWorld();
        user = TestPlayer.createWithGameTables();
        user.startNew();
        user.clearStages(120);
        Assert.True(buff(attackSpeed).purchase(false, buff(attackSpeed).content.levelRows![0].productId));
        user.hero.archery.findById(4)!.setLearnState(ArcherySkill.Active);
        var speed = user.hero.statsView.attackSpeed.secondary;
        user.requestSave(101);
        user = TestPlayer.createWithGameTables();
        user.loadLocal(null);
        Assert.Equal((true, speed), (buff(attackSpeed).isRunning, user.hero.statsView.attackSpeed.secondary));
    }

    [Fact]
    public void An_advert_that_was_not_watched_starts_nothing()
    {
        Assert.True(buff(attackSpeed).purchase(false, advert));
        Assert.Equal(2002, buff(attackSpeed).canPurchaseOption(false, free));
        ads.finish(watched: false);
        Assert.True(buff(attackSpeed).isReady);
        buff(attackSpeed).purchase(false, advert);
        ads.finish(watched: true);
        Assert.Equal((true, 1800_000), (buff(attackSpeed).isRunning, buff(attackSpeed).getRemainingRunningMs()));
    }

    [Fact]
    public void Games_closed_during_an_advert_take_nothing_from_a_later_purchase()
    {
        user.startNew();
        for (var i = 0; i < 8; i++)
        {
            Assert.True(buff(attackSpeed).purchase(false, advert));
            server.pass(TimeSpan.Zero);
            user.saveLocal(null);
            user = create();
            user.loadLocal(null);
            user.unlockSave();
            TestAds.install();
            play(1);
            server.pass(TimeSpan.Zero);
            server.pass(TimeSpan.FromMinutes(3));
        }
        Assert.True(buff(attackSpeed).purchase(false, free));
        Assert.Equal((true, 600_000), (buff(attackSpeed).isRunning, buff(attackSpeed).getRemainingRunningMs()));
    }

    [Fact]
    public void A_purchase_that_makes_room_for_another_leaves_its_buff_ready()
    {
        Assert.True(buff(attackSpeed).purchase(false, advert));
        for (var i = 2; i <= 8; i++) user.shop.purchaseSection.runner.child(i).data!.setInt(101, (int)PurchaseState.recorded);
        Assert.True(buff(1001).purchase(false, goldProduct));
        Assert.Equal((true, true), (buff(attackSpeed).isReady, buff(1001).isRunning));
    }

    [Fact]
    public void Bought_again_while_it_runs_it_works_once_and_a_failed_purchase_ends_it()
    {
        var before = user.hero.statsView.attackSpeed.secondary;
        buff(attackSpeed).purchase(false, free);
        Assert.True(buff(attackSpeed).purchase(true, advert));
        ads.finish(watched: true);
        Assert.Equal(before + 2000, user.hero.statsView.attackSpeed.secondary);
        buff(attackSpeed).purchase(true, advert);
        ads.finish(watched: false);
        Assert.Equal((true, before), (buff(attackSpeed).isReady, user.hero.statsView.attackSpeed.secondary));
    }

    [Fact]
    public void The_refill_wakes_what_rests_and_leaves_what_runs()
    {
        user.wallet.addGems(10);
        Assert.Equal(402, buff(refill).canPurchase(false));
        buff(attackSpeed).purchase(false, free);
        play(600);
        buff(1001).purchase(false, goldProduct);
        Assert.Equal(2000, user.hero.statsView.killGoldMultiplier.secondary);
        Assert.True(user.hero.spells.find(1)!.spendCharges(1));
        Assert.True(buff(refill).purchase(false, refillProduct));
        Assert.Equal((true, true, true), (buff(attackSpeed).isReady, buff(1001).isRunning, buff(refill).isReady));
        Assert.Equal((5, 402), (user.wallet.getGems(), buff(refill).canPurchase(false)));
    }

    [Fact]
    public void Words_and_locks()
    {
        Assert.Equal("Faster by [ffff00]200%[-].\n\nAgain after: [ffff00]1h[-]", buff(attackSpeed).getDescription());
        var speed = (GameSpeedBuff)buff(Buff.GameSpeed);
        Assert.Equal(("Speed2", "Runs at [ffff00]2x[-]."), (speed.getName(), speed.getDescription()));
        Assert.Equal((10011, 1), (speed.canPurchase(false), speed.getCurrentMultiplier()));
        user.stage.stageProgress.clearStage(1);
        Assert.True(speed.purchase(false, speedProduct));
        Assert.Equal(2, speed.getCurrentMultiplier());
    }
}
