using Assets.data.ads;
using Assets.Lib.time;

namespace Assets.game.user.shop;

/// <summary>One purchase under way. Each step is stored before the next, so that nothing is paid or delivered twice.</summary>
public sealed class Purchase : GameSection
{
    const int problem = 1367618397;

    readonly PurchaseRecord record;
    ShopProduct? product;

    public Purchase() => record = createData<PurchaseRecord>();

    public bool isIdle => state == PurchaseState.idle;

    public bool isOver => state is PurchaseState.ended or PurchaseState.delivered;

    /// <summary>The product is owed to the player.</summary>
    public bool isPaid => state is PurchaseState.recorded or PurchaseState.ready;

    public long startedAt => record.startedAt.value;

    public string description => $"{getKey()}: {record.productId.value} {product?.rowHandle.row?.name} {state}";

    PurchaseState state { get => record.state.value; set => record.state.value = value; }

    public bool start(ShopProduct? product)
    {
        if (product is not { isBuyable: true })
        {
            Log.error(problem, false, 0);
            return false;
        }
        if (!isIdle)
        {
            Log.error(problem, false, 101);
            return false;
        }
        this.product = product;
        state = PurchaseState.started;
        record.productId.value = product.id;
        record.startedAt.value = TimeUnits.nowTicks;
        return advance();
    }

    /// <summary>Goes as far as it can. False when it didn't get any further or came to nothing.</summary>
    public bool advance()
    {
        if (product == null) return false;
        if (state == PurchaseState.started)
        {
            if (product.price.gemPrice > 0 && !root.wallet.spendGems(product.price.gemPrice))
            {
                Log.error(problem, false, 1);
                end(PurchaseEnd.GemsShort);
                return false;
            }
            state = PurchaseState.gemsPaid;
        }
        if (state == PurchaseState.gemsPaid)
        {
            if (product.price.advert) return showAdvert();
            state = PurchaseState.paid;
        }
        if (state == PurchaseState.paid)
        {
            record.paidAt.value = TimeUnits.nowTicks;
            state = PurchaseState.recorded;
        }
        if (state == PurchaseState.recorded)
        {
            product.takeSlot(record.paidAt.value);
            state = PurchaseState.ready;
        }
        if (state != PurchaseState.ready) return false;
        state = PurchaseState.delivered;
        product.onBought();
        root.requestSave(SaveReason.Bought);
        Log.desc(description);
        return true;
    }

    /// <summary>Gives the gems back. False when the product is on its way already, or there is nothing to end.</summary>
    public bool end(int result)
    {
        if (isIdle || isOver || state >= PurchaseState.recorded) return false;
        returnGems();
        state = PurchaseState.ended;
        if (product != null)
        {
            product.purchaseEnded(result);
            root.shop.onPurchaseEnded(product, result);
        }
        Log.desc(description);
        clearIfOver();
        return true;
    }

    /// <summary>Makes the place free when the purchase is over.</summary>
    public void clearIfOver()
    {
        if (!isOver) return;
        record.reset();
        product = null;
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        product = record.productId.value > 0 ? root.shop.catalogue.findProduct(record.productId.value) : null;
    }

    void returnGems()
    {
        var taken = state >= PurchaseState.gemsPaid;
        state = PurchaseState.ending;
        if (taken && product is { price.gemPrice: > 0 and var gems }) root.wallet.addGems(gems);
    }

    bool showAdvert()
    {
        state = PurchaseState.adRequested;
        var answer = RewardAdsCtrl.show(advertFinished);
        if (answer == AdsStatus.ready)
        {
            if (state == PurchaseState.adRequested) state = PurchaseState.adShowing;
            return true;
        }
        if (answer == AdsStatus.showing) Log.warning(problem, false, 3, (int)answer);
        else Log.error(problem, false, answer == AdsStatus.notLoaded ? 2 : 4, (int)answer);
        end(answer switch
        {
            AdsStatus.notLoaded => PurchaseEnd.NoAd,
            AdsStatus.showing => PurchaseEnd.AdShowing,
            _ => PurchaseEnd.AdNotWatched,
        });
        return false;
    }

    void advertFinished(bool watched)
    {
        if (state is not (PurchaseState.adRequested or PurchaseState.adShowing))
        {
            Log.error(problem, false, 7, getKey(), (int)state);
            end(PurchaseEnd.AdNotWatched);
        }
        else if (!watched)
        {
            Log.warning(problem, false, 8);
            end(PurchaseEnd.AdNotWatched);
        }
        else
        {
            state = PurchaseState.paid;
            if (!advance()) Log.error(problem, false, 9);
        }
    }
}
