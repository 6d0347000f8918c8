using Assets.G.ui.system;
using SkinWin = Assets.S.play.ui.popup.skin_win.Bhv;

namespace Tests.S.play.ui;

public class SkinWinTests
{
    const int first = 1, acorn = 103, fox = 201;

    [Fact]
    public void A_skin_that_is_bought_on_show_is_worn_at_once()
    {
        using var world = new WindowWorld();
        var skins = world.User.hero.skins;
        var window = world.open<SkinWin>("skin_win");
        var page = window.SkinPage;
        Assert.Equal(skins.findSkin(first), page.FocusedObj);
        Assert.True(page.Selected.Active);

        world.Test.tap(page.List.find(card => card.SkinObj == skins.findSkin(fox))!.Node);
        Assert.Equal(said("ui.hero_skin", 10114, ("t", 0), ("u", "3%"), ("m", 54)), page.PEUGold.Label.Text);
        world.tap(page.BuyExecute);
        Assert.False(SystemUIMgr.Inst.useGemConfirm.isShown);
        world.User.wallet.addGems(skins.findSkin(fox)!.product!.price.gemPrice);
        world.tap(page.BuyExecute);
        world.wait(0.6f);
        world.tap(SystemUIMgr.Inst.useGemConfirm.Yes);
        Assert.Equal((fox, 0), (skins.selected!.getKey(), world.User.wallet.getGems()));
        Assert.Equal(said("ui.hero_skin", 10104, ("t", 3), ("m", 54)), page.PENGold.Label.Text);

        page.focusSkinObj(skins.findSkin(first));
        world.tap(page.Select);
        Assert.Equal(first, skins.selected.getKey());
    }

    [Fact]
    public void A_skin_stays_marked_as_new_until_it_was_looked_at_unlocked()
    {
        using var world = new WindowWorld();
        var (skins, badges) = (world.User.hero.skins, world.User.newBadges.skinNewBadges);
        var page = world.open<SkinWin>("skin_win").SkinPage;
        var card = page.List.find(card => card.SkinObj == skins.findSkin(acorn))!;
        page.focusSkinObj(card.SkinObj);
        Assert.Equal(said("ui.hero_skin", 10333, ("v", card.SkinObj.unlockCondition!.required)), page.LockDesc.Label.Text);
        Assert.True(card.InfoLocked.Active && page.LockButton.Node.Active);

        page.focusSkinObj(skins.findSkin(first));
        world.User.clearStages(card.SkinObj.unlockCondition.required);
        world.Test.step();
        Assert.True(card.InfoUnlocked.Active && badges.anyNew);
        world.Test.tap(card.Node);
        world.Test.step();
        Assert.True(card.InfoOwned.Active && page.Select.Node.Active && !badges.anyNew);
    }
}
