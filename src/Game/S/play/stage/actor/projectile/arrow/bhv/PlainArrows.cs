namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

// Arrows that do no more than hit.

/// <summary>The arrow that every hero begins with.</summary>
public sealed class Steel : ArrowBhv
{
    protected override string hitEffect => "hit/normal";

    protected override int hitSound => 100413;
}

public sealed class Big : ArrowBhv
{
    protected override string hitEffect => "hit/heavy";

    protected override int hitSound => 100404;
}

public sealed class Energy : ArrowBhv
{
    protected override string hitEffect => "hit/energy";

    protected override int hitSound => 100405;
}
