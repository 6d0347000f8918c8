using System.Text;
using Assets.data.ads;
using Assets.game.user;
using Assets.game.user.shop;
using Tests.data.ads;
using Tests.Lib.time;

namespace Tests.game.user;

public class ShopTests : IDisposable
{
    const int mixed = 11, limited = 12, byAdvert = 13, bothPrices = 14, soulPack = 15, foreign = 16;

    readonly TestWorld world = new();
    readonly TimeServer server = new();
    readonly TestAds ads = TestAds.install();
    GameUserData user = create();

    public void Dispose() => world.Dispose();

    static GameUserData create() => TestPlayer.create(tables => tables
        .add("d150", """
            id | name    | kind | gemPrice | byAdvert | productCodeId
            11 | mixed   | 1    | 20       |          |
            12 | limited | 1    |          |          |
            13 | advert  | 1    |          | true     |
            14 | both    | 1    | 5        | true     |
            15 | souls   | 1    | 5        |          |
            16 | foreign | 1    |          |          | 1
            17 | horn    | 4    |          |          |
            """)
        .addText("t130", "id | name.en | desc.en\n17 | Horn | Heard {0} stages away.")
        .add("s010", """
            id | countLimit | shownCount | goldUnits | goldBonus | gems | gemBonus | soulUnits
            11 |            |            | 3         | 500       | 10   | 150      |
            12 | 2          | 2          |           |           | 7    |          |
            13 |            |            |           |           | 5    |          |
            14 |            |            |           |           | 50   |          |
            15 |            |            |           |           |      |          | 2
            16 |            |            |           |           | 1    |          |
            """));

    ShopProduct product(int id) => user.shop.catalogue.findProduct(id)!;

    [Fact]
    public void A_pack_costs_its_gems_and_is_worth_more_at_later_stages()
    {
        var pack = (ResourcePack)product(mixed);
        user.wallet.addGems(19);
        Assert.Equal(20002, pack.status);
        Assert.False(pack.buy());
        Assert.Equal(19, user.wallet.getGems());

        user.wallet.addGems(1);
        var gold = pack.goldTotal;
        Assert.Equal(pack.goldBase + pack.goldBase / 2, gold);
        Assert.True(pack.buy());
        Assert.Equal((gold, 11), (user.wallet.getGold(), user.wallet.getGems()));
        Assert.Equal(mixed, user.shop.deliveryNotices[0].productId);

        user.clearStages(5);
        Assert.True(pack.goldTotal > gold * 4);
    }

    [Fact]
    public void What_can_be_bought_twice_is_sold_out_then_also_after_a_restart()
    {
        user.startNew();
        Assert.Equal((2, true), (((ResourcePack)product(limited)).remaining, product(limited).buy()));
        Assert.True(product(limited).buy());
        Assert.Equal((1002, true, 14), (product(limited).status, product(limited).isSoldOut, user.wallet.getGems()));

        user = create();
        user.loadLocal(null);
        UserDataHolder.Inst.fixedStep(1);
        Assert.Equal((1002, 0, 14), (product(limited).status, ((ResourcePack)product(limited)).remaining, user.wallet.getGems()));
    }

    [Theory]
    [InlineData(soulPack, 10101)]
    [InlineData(foreign, 1101)]
    public void Some_products_are_not_for_everybody(int id, int code)
    {
        user.wallet.addGems(100);
        Assert.Equal((code, false), (product(id).status, product(id).buy()));
        Assert.Equal(100, user.wallet.getGems());
    }

    [Fact]
    public void An_advert_pays_when_it_was_watched_and_gems_taken_before_come_back_when_not()
    {
        List<int> ends = [];
        user.shop.purchaseEnded += (_, code) => ends.Add(code);
        Assert.True(product(byAdvert).buy());
        Assert.Equal(50002, product(byAdvert).status);
        Assert.Equal(0, user.wallet.getGems());
        ads.finish(watched: true);
        Assert.Equal(5, user.wallet.getGems());

        Assert.True(product(bothPrices).buy());
        Assert.Equal(0, user.wallet.getGems());
        ads.finish(watched: false);
        Assert.Equal(5, user.wallet.getGems());
        Assert.Equal([PurchaseEnd.AdNotWatched], ends);
    }

    /// <summary>The game closed between payment and delivery.</summary>
    [Fact]
    public void What_was_paid_is_delivered_once_after_a_restart()
    {
        var runner = user.shop.purchaseSection.runner;
        var record = runner.child(3).data!;
        record.setInt(1, mixed);
        record.setInt(101, (int)PurchaseState.gemsPaid);
        user.startNew();
        user.requestSave(101);

        user = create();
        user.loadLocal(null);
        for (var i = 0; i < 20; i++) UserDataHolder.Inst.fixedStep(1);
        Assert.Equal(11, user.wallet.getGems());
        Assert.Equal(1, product(mixed).boughtCount);
    }

    [Fact]
    public void A_product_in_levels_gains_one_with_each_purchase_and_says_what_it_does_by_now()
    {
        var horn = user.shop.catalogue.own(17, new Horn((PurchaseSlotStore)user.shop.child(10001)));
        Assert.Equal((0, "Heard [ffff00]0[-] stages away."), (horn.level, horn.currentText));
        Assert.True(horn.buy() && horn.buy());
        Assert.Equal((2, 20, 1002, "Heard [ffff00]20[-] stages away."), (horn.level, horn.reach, horn.status, horn.currentText));
        Assert.False(horn.setLevel(3, clamp: false) || horn.setLevel(3, clamp: true));
    }

    sealed class Horn(PurchaseSlotStore slots) : LevelledProduct(17, slots, maxLevel: 2)
    {
        public int reach { get; private set; }

        protected override void fillCurrentText() => setHighlighted("0", reach.ToString());

        protected override void onLevelChanged() => reach = 10 * level;
    }

    /// <summary>What was begun when the game closed goes on, if it still can.</summary>
    [Theory]
    [InlineData(PurchaseState.started, true, PurchaseEnd.GemsShort, 0)]
    [InlineData(PurchaseState.gemsPaid, false, PurchaseEnd.NoAd, 5)]
    [InlineData(PurchaseState.gemsPaid, true, PurchaseEnd.AdShowing, 5)]
    public void A_purchase_that_cant_go_on_costs_nothing(PurchaseState state, bool hasAdvert, int end, int gems)
    {
        if (end == PurchaseEnd.AdShowing) store(1, byAdvert, PurchaseState.gemsPaid);
        store(2, bothPrices, state);
        user.startNew();
        user.requestSave(101);
        user = create();
        user.loadLocal(null);
        if (!hasAdvert) _ = new RewardAdsCtrl([new GameIdAdsProvider(new TestAds())]);
        List<int> ends = [];
        user.shop.purchaseEnded += (_, code) => ends.Add(code);
        UserDataHolder.Inst.fixedStep(1);
        Assert.Equal([end], ends);
        Assert.Equal(gems, user.wallet.getGems());

        void store(int place, int productId, PurchaseState state)
        {
            var record = user.shop.purchaseSection.runner.child(place).data!;
            record.setInt(1, productId);
            record.setInt(101, (int)state);
        }
    }

    /// <summary>Adverts that ran when the game was closed never end.</summary>
    [Fact]
    public void A_ninth_purchase_takes_the_place_of_the_oldest_that_is_not_paid()
    {
        for (var i = 1; i <= 8; i++)
        {
            var record = user.shop.purchaseSection.runner.child(i).data!;
            record.setInt(1, bothPrices);
            record.setInt(101, (int)PurchaseState.adShowing);
            record.setLong(20001, i == 5 ? 1 : 1000 + i);
        }
        user.startNew();
        user.requestSave(101);
        user = create();
        user.loadLocal(null);
        var status = new StringBuilder();
        user.shop.purchaseSection.runner.describePurchases(status);
        Assert.Contains("8/8", status.ToString());
        Assert.Contains($"{bothPrices} both {PurchaseState.adShowing}", status.ToString());
        List<int> ends = [];
        user.shop.purchaseEnded += (_, code) => ends.Add(code);
        Assert.True(product(limited).buy());
        Assert.Equal([PurchaseEnd.Dropped], ends);
        Assert.Equal(5 + 7, user.wallet.getGems());
        Assert.Equal((int)PurchaseState.delivered, user.shop.purchaseSection.runner.child(5).data!.getInt(101));
    }
}
