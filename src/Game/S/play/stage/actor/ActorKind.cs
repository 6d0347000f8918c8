namespace Assets.S.play.stage.actor;

public enum ActorKind
{
    none,
    hero,
    mercen,
    companion,
    monster,
    enemy_barrier,
    pjt_arrow,
    pjt_hero_spell,
    pjt_monster_spell,
    pjt_companion_skill,
    max,
}

/// <summary>The states of an actor's life, in the order in which it passes them.</summary>
public enum ActorLifecycle
{
    none,
    /// <summary>Parked in its pool.</summary>
    empty,
    /// <summary>Made ready, not yet seen.</summary>
    wait,
    enter,
    run,
    /// <summary>Dying or leaving.</summary>
    finish,
    destroy,
    max,
}

/// <summary>How an actor meets others.</summary>
public enum CollisionShape
{
    /// <summary>Along x only: an arrow hits at any height.</summary>
    line,
    /// <summary>Along x and y.</summary>
    square,
    /// <summary>Never tested.</summary>
    collider,
    max,
}
