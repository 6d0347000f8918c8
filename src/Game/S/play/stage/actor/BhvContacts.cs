using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.companion;
using Assets.S.play.stage.actor.unit.enemy_barrier;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.mercen;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor;

// What happens when the actor touches another one. The views of the kinds answer here, and start the attacks.
public partial class Bhv
{
    /// <summary>In each step of a contact.</summary>
    public virtual void onCollision(ContactRecord contact) { }

    /// <summary>In the first step of a contact.</summary>
    public virtual void onCollisionFirst(ContactRecord contact) { }

    public virtual void onCollisionWithHero(ContactRecord contact, HeroLogic other) { }
    public virtual void onCollisionWithMonster(ContactRecord contact, MonsterObj other) { }
    public virtual void onCollisionWithMercen(ContactRecord contact, MercenLogic other) { }
    public virtual void onCollisionWithCompanion(ContactRecord contact, CompanionObj other) { }
    public virtual void onCollisionWithEnemyBarrier(ContactRecord contact, EnemyBarrierObj other) { }
    public virtual void onCollisionWithPjt(ContactRecord contact, ProjectileLogic other) { }
    public virtual void onCollisionWithPjtArrow(ContactRecord contact, ArrowLogic other) { }
    public virtual void onCollisionWithPjtHeroSpell(ContactRecord contact, HeroSpellPjtLogic other) { }
    public virtual void onCollisionWithPjtMonsterSpell(ContactRecord contact, MonsterSpellPjtLogic other) { }
    public virtual void onCollisionWithPjtCompanionSkill(ContactRecord contact, CompanionSkillPjtLogic other) { }

    public virtual void onCollisionFirstWithHero(ContactRecord contact, HeroLogic other) { }
    public virtual void onCollisionFirstWithMonster(ContactRecord contact, MonsterObj other) { }
    public virtual void onCollisionFirstWithMercen(ContactRecord contact, MercenLogic other) { }
    public virtual void onCollisionFirstWithCompanion(ContactRecord contact, CompanionObj other) { }
    public virtual void onCollisionFirstWithEnemyBarrier(ContactRecord contact, EnemyBarrierObj other) { }
    public virtual void onCollisionFirstWithPjt(ContactRecord contact, ProjectileLogic other) { }
    public virtual void onCollisionFirstWithPjtArrow(ContactRecord contact, ArrowLogic other) { }
    public virtual void onCollisionFirstWithPjtHeroSpell(ContactRecord contact, HeroSpellPjtLogic other) { }
    public virtual void onCollisionFirstWithPjtMonsterSpell(ContactRecord contact, MonsterSpellPjtLogic other) { }
    public virtual void onCollisionFirstWithPjtCompanionSkill(ContactRecord contact, CompanionSkillPjtLogic other) { }
}
