using Assets.data.table;
using Assets.S.play.stage.actor.unit.monster.spell;

namespace Assets.S.play.stage.actor.projectile;

/// <summary>What a monster's spell sends out. Each flight belongs to the spell that launched it.</summary>
public sealed class MonsterSpellPjtLogic : ProjectileLogic
{
    public override ActorKind Kind => ActorKind.pjt_monster_spell;

    /// <summary>None while it waits.</summary>
    public MonsterSpell? owner { get; private set; }

    public string subName { get; private set; } = "";

    /// <summary>Completes one that a pool has made; without a template it ends, so that the pool doesn't keep it.</summary>
    public void makeReady(string name)
    {
        if (init(name)) collisionShape(CollisionShape.line, true);
        else toDestroy();
    }

    /// <summary>Once for each projectile. False without a template of that name.</summary>
    public bool init(string name)
    {
        if (@object != null) return false;
        subName = name;
        return load(ResNames.monsterSpellProjectile.Replace("{n}", name), name);
    }

    public bool launchBy(MonsterSpell spell, Vector3 position, Vector3 direction)
    {
        owner = spell;
        return launch(position, direction);
    }

    internal void releaseOwner() => owner = null;

    protected override int computeDurability() => owner!.projectileStrength;

    protected override ActorState newWaitState() => new MonsterSpellWaitState();
}

public sealed class MonsterSpellWaitState : ProjectileWaitState
{
    protected override void onBegin()
    {
        base.onBegin();
        ((MonsterSpellPjtLogic)owner).releaseOwner();
    }
}
