using Assets.data.table;
using Assets.G.gui.sound;
using Assets.G.ui.system;
using Assets.game.local;
using Assets.game.user;
using Assets.game.user.shop;
using Assets.Lib.text;
using Assets.Lib.time;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.S.play.ui.popup.buff_purchase_win.element;

/// <summary>A way to start the buff: for how long, and free, for an advert or for gems.</summary>
public sealed class Bhv : UiBhv
{
    const int forText = 10101, atOnceText = 10102;
    const int notNow = 601, notNowNotice = 60001;

    ShopProduct? product;

    internal Bhv(Rect box)
    {
        Label title;
        var execute = button(new(box.Width - 190, 0, 190, box.Height), out var free, out var advert, out var gem, out var price);
        Style.hollow(box, title = Style.title("", 16, box.Height / 2, 15, width: 180), execute.Node).add(this);
        (Title, Execute, ExecuteFree, ExecuteShowAds, ExecuteUseGem, ExecuteUseGemValue) = (title.format(), execute, free, advert, gem, price);
    }

    /// <summary>Has a place "v" for the time.</summary>
    public FormatLabel Title { get; }

    public Button Execute { get; }

    // The looks of the button.
    public Node ExecuteFree { get; }
    public Node ExecuteShowAds { get; }
    public Node ExecuteUseGem { get; }

    public Label ExecuteUseGemValue { get; }

    BuffPurchaseWin buffPurchaseWinBhv => field ??= Node.findAbove<BuffPurchaseWin>()!;

    LongValue gems => field ??= ExecuteUseGemValue.number("N0");

    /// <summary>A button with three faces, of which one is shown.</summary>
    static Button button(Rect box, out Node free, out Node advert, out Node gem, out Label price)
    {
        var root = new Widget { Box = box };
        var (middle, ticket, y) = (box.Width / 2, 36 + (box.Width - 36) / 2, box.Height / 2);
        free = face("button_moss", "button_disabled", null, Style.onCard(Style.title(("ui.buff", 10202, "Free"), middle, y, 16, align: TextAlign.Center, width: box.Width - 16), Card.moss));
        advert = face("price_advert", "price_disabled", null, Style.icon("advert", 18, y, 30), Style.title(("ui.buff", 10203, "Watch"), ticket, y, 16, Ink.Bone, TextAlign.Center, box.Width - 44));
        price = Style.title("", ticket, y, 18, align: TextAlign.Center, width: box.Width - 44);
        gem = face("price_gem", "price_disabled", price.paidIn(Cost.gem), Style.icon("gem", 18, y, 30), price);
        root.add(new TouchSound { eID = UISoundID.Click_Standard_01 });
        return root.add(new Button());

        Widget face(string name, string disabled, PriceInk? price, params Node[] contents)
        {
            var size = new Rect(0, 0, box.Width, box.Height);
            var (card, on) = (Style.piece(name, size), new Widget { Box = size, Children = contents });
            var look = new Widget { Box = size, Children = [card, on] };
            root.addChild(look);
            root.add(new CardLook(card, on, "kit/" + disabled, price));
            return look;
        }
    }

    /// <summary>Shows this way, or forgets it.</summary>
    public Bhv purchaseData(BuffPriceRow? option)
    {
        product = null;
        if (option == null || UserDataHolder.user.shop.catalogue.findProduct(option.productId) is not { } found) return this;
        product = found;
        if (option.durationSeconds > 0)
        {
            Title.showTable("ui.buff", forText);
            Title.assignFree("v", LocalDurationFormat.formatHms(TimeUnits.secToMs(option.durationSeconds)));
            Title.updateUI();
        }
        else Title.showTable("ui.buff", atOnceText);
        if (found.price.gemPrice > 0) gems.set(found.price.gemPrice);
        if (isShown) updateUI();
        return this;
    }

    public override void updateUI()
    {
        if (product == null) return;
        var price = product.price;
        var isPaid = price.gemPrice >= 1;
        if (!isPaid && price is { advert: false, isFree: false })
        {
            Log.error($"buff need cost!! :{product.id}");
            return;
        }
        ExecuteUseGem.Active = isPaid;
        ExecuteShowAds.Active = !isPaid && price.advert;
        ExecuteFree.Active = !isPaid && !price.advert;
    }

    protected override void onCreate() => Execute.onClick(onExecuteClicked);

    protected override void onReset() => product = null;

    void onExecuteClicked()
    {
        if (product == null || buffPurchaseWinBhv.BuffObj is not { } buff) return;
        var (id, gemPrice) = (product.id, product.price.gemPrice);
        var code = buff.canPurchaseOption(allowWhileRunning: false, id);
        if (code != ResultCode.Success) refuse(code);
        else if (gemPrice < 1) buff.purchase(allowWhileRunning: false, id);
        else
        {
            SystemUIMgr.Inst.useGemConfirm.gem(gemPrice).onYes(dialog =>
            {
                buff.purchase(allowWhileRunning: false, id);
                dialog.hide();
            }).show();
        }
    }

    static void refuse(int code)
    {
        if (PlayBhv.Notices is not { } notices) return;
        if (code == notNow) notices.showMsg(notNowNotice);
        else notices.showResult(code);
    }
}
