using System.Text;
using Assets.data.table;

namespace Assets.game.user.shop;

/// <summary>Holds the purchases in progress.</summary>
public sealed class PurchaseSection : GameSection
{
    public PurchaseSection() => runner = own(1, new PurchaseRunner());

    public PurchaseRunner runner { get; }
}

/// <summary>
/// Carries purchases from payment to delivery. What was paid and not delivered when the game closed is delivered
/// the next time.
/// </summary>
public sealed class PurchaseRunner : GameSection
{
    const int places = 8;
    const int problem = 412258778;
    const int caption = 1453384450;

    /// <summary>Seconds between two tries of what is still under way.</summary>
    readonly Ticker ticker = new(5);

    readonly Purchase[] purchases = new Purchase[places];

    public PurchaseRunner()
    {
        for (var i = 0; i < places; i++) purchases[i] = own(i + 1, new Purchase());
        ticker.began += advanceAll;
        ticker.ticked += advanceAll;
        setWantsTick(true);
    }

    public bool startPurchase(ShopProduct? product)
    {
        if (product == null)
        {
            Log.warning(problem, false, 1);
            return false;
        }
        product.refresh();
        if (product.status is not ResultCode.Success and var refusal)
        {
            Log.warning(problem, false, 2, refusal);
            return false;
        }
        if (freePurchase() is not { } purchase)
        {
            Log.error(problem, false, 102);
            return false;
        }
        try { return purchase.start(product); }
        catch (Exception e)
        {
            Log.error(problem, false, 3, e);
            purchase.end(PurchaseEnd.Dropped);
            return false;
        }
    }

    /// <summary>Drops the oldest purchase that isn't paid yet when all places are taken.</summary>
    public Purchase? freePurchase()
    {
        foreach (var purchase in purchases)
        {
            purchase.clearIfOver();
            if (purchase.isIdle) return purchase;
        }
        var oldest = purchases.Where(static purchase => !purchase.isPaid).MinBy(static purchase => purchase.startedAt);
        if (oldest == null || !oldest.end(PurchaseEnd.Dropped)) return null;
        oldest.clearIfOver();
        return oldest;
    }

    public void advanceAll()
    {
        try
        {
            foreach (var purchase in purchases) purchase.advance();
        }
        catch (Exception e) { Log.error(problem, false, 101, e); }
    }

    /// <summary>For the log's window.</summary>
    public void describePurchases(StringBuilder text)
    {
        var underWay = purchases.Where(static purchase => !purchase.isIdle).ToArray();
        text.Append($"\n{GameTableRegistry.Inst.textRegistry.t210.getText(caption)} {underWay.Length}/{places}\n");
        foreach (var purchase in underWay) text.Append($"\n{purchase.description}\n");
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        ticker.update(dt);
    }
}
