using Assets.game.core;
using Assets.game.user;
using Assets.game.user.shop;
using Assets.G.gui;
using Assets.G.ui.system;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.shop_win.element;

/// <summary>The card of a product: its name, what one gets, and the ticket that buys it.</summary>
public abstract class Bhv : UiBhv
{
    const float height = 344, scrapsSize = 220;
    const int soldOut = 30001;

    /// <summary>They fly over the pictures.</summary>
    const int scrapsDepth = 30;

    readonly FxSpriteAnimationPool scraps;

    protected Bhv(ResourcePack item, float width)
    {
        ItemObj = item;
        var ticket = new Rect(12, 288, width - 24, 42);
        TitleText = Style.title(item.rowHandle.textRow?.name ?? "", width / 2, 20, align: TextAlign.Center, width: width - 12);
        if (item.price.gemPrice > 0)
        {
            Buy = Style.price(Cost.gem, "", ticket, out var gems, 18);
            gems.number("N0").set(item.price.gemPrice);
        }
        else if (item.price.advert)
        {
            Buy = Style.price(Cost.advert, "", ticket, out var watch, 16);
            watch.add(new TableLabel { TableName = "ui.shop", TextID = 30001 });
        }
        else Buy = Style.button(Card.moss, ("ui.shop", 30002, "Free"), ticket, 16);
        Style.row(new(0, 0, width, height), TitleText, Buy.Node,
            IconFx.layer("gift", new((width - scrapsSize) / 2, 96 - scrapsSize / 2, scrapsSize, scrapsSize), out scraps, scrapsDepth)).add(this);
    }

    public ResourcePack ItemObj { get; }

    public Label TitleText { get; }

    public Button Buy { get; }

    public override void updateUI() => ((Widget)Buy.Node).Enabled = ItemObj.status is ResultCode.Success or RefusalCode.GemsShort;

    /// <summary>It has been bought.</summary>
    public void celebrate() => scraps.play();

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Buy.onClick(onBuyClicked);
    }

    void onBuyClicked()
    {
        if (!checkAndNotify()) return;
        var gems = ItemObj.price.gemPrice;
        if (gems < 1 || !GameOptions.Inst.gemConfirmInShop) tryPurchase();
        else SystemUIMgr.Inst.useGemConfirm.gem(gems).onYes(tryPurchase).hideOnYes(true).show();
    }

    void tryPurchase()
    {
        if (checkAndNotify() && ItemObj.buy()) updateUI();
    }

    bool checkAndNotify()
    {
        var code = ItemObj.status;
        if (code == RefusalCode.NotNow) PlayBhv.Notices?.showMsg(soldOut);
        else if (code != ResultCode.Success) PlayBhv.Notices?.showResult(code);
        return code == ResultCode.Success;
    }
}
