using Assets.data.user;
using Assets.Lib.observable;

namespace Assets.game.user;

/// <summary>Numbers that a section's stats compute, masked in memory.</summary>
public static class StatChains
{
    public static ReactValue<int> addInt<TOwner>(this StatCtrl<TOwner> stats, Func<int> getter) where TOwner : UserDataNode =>
        stats.addNode<MaskedObservableInt>().setGetter(getter);

    public static ReactValue<long> addLong<TOwner>(this StatCtrl<TOwner> stats, Func<long> getter) where TOwner : UserDataNode =>
        stats.addNode<MaskedObservableLong>().setGetter(getter);

    public static ReactValue<BigInt> addBig<TOwner>(this StatCtrl<TOwner> stats, Func<BigInt> getter) where TOwner : UserDataNode =>
        stats.addNode<MaskedObservableBigInt>().setGetter(getter);
}
