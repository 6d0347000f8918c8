/*
 * Gives monster projectiles access to their caster, which needs an owner to be set, and a default
 * contact with mercenaries.
 */
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.mercen;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.projectile.monster_spell;

/// <summary>What is seen of a monster's projectile.</summary>
public abstract class Bhv : PjtBhv
{
    public MonsterSpellPjtLogic MonSpellObj => (MonsterSpellPjtLogic)Obj;

    /// <summary>The monster that cast it.</summary>
    public MonsterObj MonObj => MonSpellObj.owner!.monster;

    public override void onCollisionFirstWithMercen(ContactRecord contact, MercenLogic other)
    {
        base.onCollisionFirstWithMercen(contact, other);
        // No base damage, only shield points equal to the durability. An override that calls the
        // base lands this hit before its own.
        hitUnit(MonObj, other, new DamageInfo().setShieldDamage(MonSpellObj.durability), pointOf(contact));
    }
}
