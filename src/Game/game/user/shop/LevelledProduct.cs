using Assets.Lib.text;

namespace Assets.game.user.shop;

/// <summary>A product of which each purchase raises the level of something, up to a highest one.</summary>
public abstract class LevelledProduct : ShopProduct
{
    readonly TextFormatter formatter;

    protected LevelledProduct(int id, PurchaseSlotStore slots, int maxLevel) : base(id, slots)
    {
        this.maxLevel = maxLevel;
        if (maxLevel > 0) createSlots(maxLevel);
        markAnnounced();
        formatter = new(rowHandle.textRow?.desc);
    }

    public int maxLevel { get; }

    public int level { get; private set; }

    public bool isMaxLevel => level >= maxLevel;

    public override bool isSoldOut => isMaxLevel;

    /// <summary>What the level gives, in words.</summary>
    public string currentText { get; private set; } = "";

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(int n, bool clamp)
    {
        if (n > maxLevel)
        {
            if (!clamp) return false;
            n = maxLevel;
        }
        if (n == level) return false;
        level = n;
        onLevelChanged();
        rebuildText();
        return true;
    }

    public override void refresh()
    {
        base.refresh();
        followPurchases();
    }

    protected static string highlight(string text) => $"[ffff00]{text}[-]";

    protected static string gainText(string text) => $"[00ffff](+{text})[-]";

    protected void setHighlighted(string key, string value) => formatter.setFree(key, highlight(value));

    protected void setHighlightedWithGain(string key, string value, string gain) =>
        formatter.setFree(key, highlight(value) + gainText(gain));

    /// <summary>Fills the places of the description for the present level.</summary>
    protected abstract void fillCurrentText();

    protected abstract void onLevelChanged();

    protected override void grant() => followPurchases();

    protected override void slotsChanged()
    {
        base.slotsChanged();
        followPurchases();
    }

    protected override void onStart()
    {
        base.onStart();
        rebuildText();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        followPurchases();
    }

    void followPurchases() => setLevel(boughtCount, true);

    void rebuildText()
    {
        fillCurrentText();
        currentText = formatter.build();
    }
}
