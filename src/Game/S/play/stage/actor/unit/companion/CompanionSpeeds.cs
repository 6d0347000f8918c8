namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>How fast a companion walks: his own speed times what slows or halts him, or just as fast as whom he follows.</summary>
public sealed class CompanionSpeed : OwnedObj<CompanionObj>
{
    int baseKey;
    float? followed;

    public CompanionSpeed(CompanionObj owner) : base(owner) => factors.anyChange += apply;

    /// <summary>Whoever adds a factor keeps its handle and removes it.</summary>
    public FactorSet factors { get; } = new();

    public void refresh() => factors.addOrSet(ref baseKey, liveOwner.kind.moveSpeed);

    public void setOverride(float speed)
    {
        if (followed == speed) return;
        followed = speed;
        apply();
    }

    public void clearOverride()
    {
        if (followed == null) return;
        followed = null;
        refresh();
        apply();
    }

    void apply()
    {
        if (liveOwner.moves.mainMover is { } mover) mover.speed = followed ?? factors.product;
        liveOwner.animCtrl.decide();
    }
}

/// <summary>How fast a companion's casts go on: 1 as usual, 0 not at all.</summary>
public sealed class CompanionCastSpeed(CompanionObj owner) : OwnedObj<CompanionObj>(owner)
{
    public FactorSet factors { get; } = new();
}

public sealed class CompanionSlow(CompanionObj owner) : UnitSlow<CompanionObj>(owner, owner.speed.factors, owner.castSpeed.factors);
