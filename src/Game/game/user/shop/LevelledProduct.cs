using Assets.game.tables;
using Assets.Lib.text;

namespace Assets.game.user.shop;

/// <summary>Gains a level with each purchase, up to the highest, and describes what it does by now.</summary>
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

    public sealed override bool isSoldOut => isMaxLevel;

    public string currentText { get; private set; } = "";

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(int n, bool clamp)
    {
        if (!canChange(ref n, level, maxLevel, clamp)) return false;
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

    /// <summary>Fills all places of the description.</summary>
    protected abstract void fillCurrentText();

    /// <summary>Applies what the level does.</summary>
    protected abstract void onLevelChanged();

    protected void setHighlighted(string key, string value) => formatter.setFree(key, LevelText.highlight(value));

    protected void setHighlightedWithGain(string key, string value, string gain) =>
        formatter.setFree(key, LevelText.highlight(value) + LevelText.gain(gain));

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

    void followPurchases() => setLevel(boughtCount, clamp: true);

    void rebuildText()
    {
        fillCurrentText();
        currentText = formatter.build();
    }
}
