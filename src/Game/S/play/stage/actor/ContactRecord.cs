using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.companion;
using Assets.S.play.stage.actor.unit.enemy_barrier;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.mercen;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor;

public enum ContactResult
{
    none,
    collision,
    no_collision,
}

/// <summary>What an actor knows of another one that it has touched. Lives until one of them stops running.</summary>
public sealed class ContactRecord(ActorObj a, ActorObj b)
{
    /// <summary>The one that looked for the other.</summary>
    public ActorObj actorA { get; } = a;

    public ActorObj actorB { get; } = b;

    /// <summary>Between the two middles, at the last test.</summary>
    public float distance { get; private set; }

    /// <summary>Steps in contact; goes on when the two part and meet again.</summary>
    public int contactCount { get; private set; }

    public ContactResult result { get; private set; }

    /// <summary>x and y on the stage; zero while the two are apart.</summary>
    public Vector2 contactPoint { get; private set; }

    public bool isColliding => result == ContactResult.collision;

    public bool bothActive => actorA.isCollidable && actorB.isCollidable;

    public void collide(float distance, float x, float y)
    {
        contactPoint = new(x, y);
        this.distance = distance;
        result = ContactResult.collision;
        contactCount++;
    }

    public void separate(float distance)
    {
        this.distance = distance;
        result = ContactResult.no_collision;
        contactPoint = Vector2.Zero;
    }

    /// <summary>None for an actor that isn't one of the two.</summary>
    public ActorObj? other(ActorObj actor) => actor == actorA ? actorB : actor == actorB ? actorA : null;

    // The other one as its class, or none when it is something else.
    public HeroLogic? otherHero(ActorObj actor) => other(actor) as HeroLogic;
    public MercenLogic? otherMercen(ActorObj actor) => other(actor) as MercenLogic;
    public CompanionObj? otherCompanion(ActorObj actor) => other(actor) as CompanionObj;
    public MonsterObj? otherMonster(ActorObj actor) => other(actor) as MonsterObj;
    public EnemyBarrierObj? otherEnemyBarrier(ActorObj actor) => other(actor) as EnemyBarrierObj;
    public ProjectileLogic? otherPjt(ActorObj actor) => other(actor) as ProjectileLogic;
    public ArrowLogic? otherPjtArrow(ActorObj actor) => other(actor) as ArrowLogic;
    public HeroSpellPjtLogic? otherPjtHeroSpell(ActorObj actor) => other(actor) as HeroSpellPjtLogic;
    public MonsterSpellPjtLogic? otherPjtMonsterSpell(ActorObj actor) => other(actor) as MonsterSpellPjtLogic;
    public CompanionSkillPjtLogic? otherPjtCompanionSkill(ActorObj actor) => other(actor) as CompanionSkillPjtLogic;

    public bool isOtherPjt(ActorObj actor) => other(actor) is ProjectileLogic;
}
