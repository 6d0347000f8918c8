namespace Assets.S.play.stage.actor.unit;

/// <summary>Slows a unit's walk, motions and casts together.</summary>
public abstract class UnitSlow<T> : OwnedObj<T> where T : UnitObj
{
    readonly FactorSet[] slowed;
    readonly int[] handles;

    protected UnitSlow(T owner, FactorSet walk, FactorSet casts) : base(owner)
    {
        var motions = owner.aniSpeed;
        slowed = [walk, motions.spriteAnimFactors, motions.skeletonAnimatorFactors, motions.boneFactors, casts];
        handles = new int[slowed.Length];
        factors.anyChange += apply;
    }

    /// <summary>Whoever adds a factor keeps its handle and removes it.</summary>
    public FactorSet factors { get; } = new();

    public void reset()
    {
        factors.clear();
        for (var i = 0; i < slowed.Length; i++) slowed[i].remove(ref handles[i]);
    }

    void apply()
    {
        for (var i = 0; i < slowed.Length; i++) slowed[i].addOrSet(ref handles[i], factors.product);
    }
}
