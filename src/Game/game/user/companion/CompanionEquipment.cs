using Assets.game.tables;
using Assets.Lib.observable;

namespace Assets.game.user.companion;

public sealed class CompanionEquipmentData : Data
{
    public CompanionEquipmentData() => pricePaid = declareInt(10001);

    /// <summary>In gems; above 0 for every piece that was bought.</summary>
    public Saved<int> pricePaid { get; }
}

/// <summary>Something that a companion wears for good once it was bought for gems.</summary>
public class CompanionEquipment : GameSection
{
    readonly CompanionEquipmentData record;
    readonly CompanionEffect[] effects;
    readonly List<Observable> modifiers = [];
    readonly LevelText text;
    readonly CompanionEquipmentBuyOperation buyOperation = new();

    public CompanionEquipment(int id, params CompanionEffect[] effects)
    {
        record = createData<CompanionEquipmentData>();
        this.effects = effects;
        this.id = id;
        info = new(id);
        text = new(info.textRow?.desc, fillArgs);
    }

    public event Action<CompanionEquipment>? changed;

    public int id { get; }

    public CompanionEquipRowHandle info { get; }

    public bool isBought => record.pricePaid.value > 0;

    public bool canBuyNow => checkBuy() == ResultCode.Success;

    public string getDescription() => text.current;

    public Companion getCompanion() => getList().getCompanion();

    public CompanionEquipmentList getList() => (CompanionEquipmentList)parent!;

    /// <summary>In gems.</summary>
    public int getPrice() => info.boundRow.gemCost;

    public int checkBuy() => buyOperation.check(this);

    public bool buy(ResultCallback? callback) => buyOperation.run(this, callback);

    /// <summary>What follows the piece recomputes.</summary>
    public void notifyChanged()
    {
        foreach (var modifier in modifiers) modifier.notify();
    }

    internal void wear(int pricePaid)
    {
        record.pricePaid.value = Math.Max(1, pricePaid);
        notifyChanged();
        onBought();
        changed?.Invoke(this);
        getList().raiseEquipmentChanged(this);
    }

    protected virtual void onBought() { }

    /// <summary>Fills the description with what the effects do, bought or not.</summary>
    protected virtual void fillArgs(LevelText text)
    {
        for (var i = 0; i < effects.Length; i++) text.set(i.ToString(), effects[i].amount, null, effects[i].format);
    }

    protected override void onBuild()
    {
        base.onBuild();
        foreach (var effect in effects) modifiers.AddRange(effect.attach(getCompanion(), () => isBought ? effect.amount : 0));
    }

    protected override void onStart()
    {
        base.onStart();
        text.refresh(isFirst: false, isLast: true);
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        notifyChanged();
    }

    protected override void onVerify() => expectFirst(record.pricePaid);
}

public sealed class CompanionEquipmentBuyOperation : CheckedQuery
{
    public int check(CompanionEquipment piece) =>
        piece.getCompanion().isLocked ? RefusalCode.Locked
        : !piece.getCompanion().isHired ? RefusalCode.NotHired
        : piece.isBought ? RefusalCode.WrongState
        : piece.root.wallet.getGems() < piece.getPrice() ? RefusalCode.GemsShort
        : ResultCode.Success;

    public bool run(CompanionEquipment piece, ResultCallback? callback)
    {
        if (!start(callback, check(piece))) return false;
        if (!piece.root.wallet.spendGems(piece.getPrice())) return fault(13020001);
        piece.wear(piece.getPrice());
        return succeed();
    }
}
