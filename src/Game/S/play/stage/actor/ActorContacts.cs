/*
 * Finds out which running actors an actor touches and tells both sides. An actor takes part once
 * it has been given shapes, and it looks only for the kinds set as its targets. In a step, collide
 * tests the stage's running actors through testCollision, which keeps one record per partner, then
 * drops stale records, sorts the rest and reports them. A report goes through the view, the
 * callback and at last a handler chosen by the partner's class. The record lives with the actor
 * that looked, so its partner hears of the contact only through that actor's collide.
 */
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.companion;
using Assets.S.play.stage.actor.unit.enemy_barrier;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.mercen;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor;

// How actors meet. Those of the player's side look for the others, once a step; both sides are told.
public partial class ActorObj
{
    /// <summary>
    /// Each record has this actor as its first side and the partner as actorB. A record outlasts
    /// the touch, so that a later step can go on with it.
    /// </summary>
    readonly List<ContactRecord> contacts = [];
    Action<ContactRecord>? collisionCallback;
    Action<ContactRecord>? firstCollisionCallback;
    /// <summary>
    /// One bit for each ActorKind: monster is 4, so it sets 1 &lt;&lt; 4 = 16. Zero means that this
    /// actor looks for nobody, though others may still find it.
    /// </summary>
    int targets;
    /// <summary>
    /// One bit for each CollisionShape: line is 1, square 2, collider 4. Two actors are tested only
    /// by a shape that both have.
    /// </summary>
    int shapes;

    public bool hasCollisionShape => shapes != 0;

    public bool isCollidable => hasCollisionShape && isRunning;

    public bool collidesWith(ActorKind kind) => (targets & 1 << (int)kind) != 0;

    /// <summary>Only the enemy's kinds can be looked for; others are ignored.</summary>
    public ActorObj collidesWith(ActorKind kind, bool on)
    {
        // A kind that is refused leaves the mask as it was and raises no error, so the caller can
        // chain on either way.
        if (kind is ActorKind.monster or ActorKind.enemy_barrier or ActorKind.pjt_monster_spell)
            targets = BitFlags.with(targets, 1 << (int)kind, on);
        return this;
    }

    public bool collisionShape(CollisionShape shape) => (shapes & 1 << (int)shape) != 0;

    public ActorObj collisionShape(CollisionShape shape, bool on)
    {
        shapes = BitFlags.with(shapes, 1 << (int)shape, on);
        return this;
    }

    /// <summary>Called in each step of a contact, after the view.</summary>
    public ActorObj onCollision(Action<ContactRecord>? callback)
    {
        // There is one slot: a new callback replaces the one before, and null removes it.
        collisionCallback = callback;
        return this;
    }

    /// <summary>Called in the first step of a contact, after the view.</summary>
    public ActorObj onCollisionFirst(Action<ContactRecord>? callback)
    {
        firstCollisionCallback = callback;
        return this;
    }

    /// <summary>
    /// Drops the records without telling anyone. If the two still touch in the next test, a new
    /// record is begun for them.
    /// </summary>
    public void clearCollisions() => contacts.Clear();

    // The overlaps leave the collision offsets out; distance and point of a contact reckon with them.

    public bool overlapX(ActorObj other) => overlapX(other.x, other.liveBhv.CollisionSize);

    /// <summary>
    /// Half of both sizes added together is the reach, and the edge itself still counts: sizes 40
    /// and 20 touch up to a distance of 30. Throws while this actor has no scene object.
    /// </summary>
    public bool overlapX(float x, float size) => distanceX(x) <= (liveBhv.CollisionSize + size) * 0.5f;

    public bool overlapY(ActorObj other) => MathF.Abs(y - other.y) <= (liveBhv.CollisionSize + other.liveBhv.CollisionSize) * 0.5f;

    public bool overlaps(ActorObj other) => overlapX(other) && overlapY(other);

    /// <summary>Looks whether the two touch and keeps the result; false when they have no common shape to test.</summary>
    public bool testCollision(ActorObj other)
    {
        // Both must be in the run state, so one that is entering or finishing is not tested. A
        // record that already exists stays untouched here.
        if (!isCollidable || !other.isCollidable || other == this) return false;
        var common = shapes & other.shapes;
        // Line goes before square when the two share both, so height then plays no part.
        var isLine = (common & 1 << (int)CollisionShape.line) != 0;
        if (!isLine && (common & 1 << (int)CollisionShape.square) == 0) return false;

        ActorBhv own = liveBhv, its = other.liveBhv;
        var way = Vector2.Abs(new Vector2(x, y) + own.CollisionOffset - new Vector2(other.x, other.y) - its.CollisionOffset);
        // Without this the height would count in the distance, and with it in the touch and in the
        // order of the reports.
        if (isLine) way.Y = 0;
        var distance = way.Length();
        var sizes = own.CollisionSize + its.CollisionSize;
        // The square test compares each axis by itself, not the distance: with sizes 40 and 20, no
        // offsets and 30 between them on both axes they touch, though the distance is about 42.4.
        var touch = isLine ? distance <= sizes * 0.5f : overlaps(other);

        var record = findContact(other);
        if (!touch)
        {
            // The record stays in the list, marked as apart, and true is still returned: the
            // result says that a test was made, not that they touch.
            record?.separate(distance);
            return true;
        }
        if (record == null) contacts.Add(record = new(this, other));
        // With both sizes zero the division would give NaN; a share of 0 puts the point at this
        // actor's own place instead.
        var share = sizes > 0 ? own.CollisionSize / sizes : 0;
        record.collide(distance, x + way.X * share, y + way.Y * share);
        return true;
    }

    /// <summary>Finds the contacts of one step and tells both sides of each, nearest first.</summary>
    public void collide()
    {
        // Without targets it still goes on while records are left, such as those made by calling
        // testCollision directly.
        if (targets == 0 && contacts.Count == 0 || !isCollidable) return;
        var running = PlayBhv.StageBhv.RunningActors.items;
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (collidesWith(running[i].Kind)) testCollision(running[i]);

        // Runs backwards, so that a removal doesn't shift a record that is still to be checked.
        for (var i = contacts.Count - 1; i >= 0; i--)
            if (!contacts[i].bothActive) contacts.RemoveAt(i);
        // Differences below a tenth of a unit count as none.
        StableSort.sort(contacts, static (a, b) => (int)((a.distance - b.distance) * 10));

        // Handlers may end either actor, which also empties the list.
        for (var i = 0; i < contacts.Count && isRunning; i++)
        {
            var contact = contacts[i];
            if (!contact.isColliding) continue;
            // Read before any handler runs, since handlers may change the state of the actors. The
            // local contact likewise stays usable if the list is emptied, so both sides are told
            // of it to the end.
            var isFirst = contact.contactCount == 1;
            onCollision(contact);
            contact.actorB.onCollision(contact);
            if (!isFirst) continue;
            onCollisionFirst(contact);
            contact.actorB.onCollisionFirst(contact);
        }
    }

    protected virtual void onCollision(ContactRecord contact)
    {
        Bhv?.onCollision(contact);
        collisionCallback?.Invoke(contact);
        var other = contact.other(this);
        // A projectile is reported twice: first to this general handler, then to the one for its
        // own class below.
        if (other is ProjectileLogic pjt) onCollisionWithPjt(contact, pjt);
        switch (other)
        {
            case HeroLogic hero: onCollisionWithHero(contact, hero); break;
            case MercenLogic mercen: onCollisionWithMercen(contact, mercen); break;
            case CompanionObj companion: onCollisionWithCompanion(contact, companion); break;
            case MonsterObj monster: onCollisionWithMonster(contact, monster); break;
            case EnemyBarrierObj barrier: onCollisionWithEnemyBarrier(contact, barrier); break;
            case ArrowLogic arrow: onCollisionWithPjtArrow(contact, arrow); break;
            case HeroSpellPjtLogic spell: onCollisionWithPjtHeroSpell(contact, spell); break;
            case MonsterSpellPjtLogic spell: onCollisionWithPjtMonsterSpell(contact, spell); break;
            case CompanionSkillPjtLogic skill: onCollisionWithPjtCompanionSkill(contact, skill); break;
        }
    }

    protected virtual void onCollisionFirst(ContactRecord contact)
    {
        Bhv?.onCollisionFirst(contact);
        firstCollisionCallback?.Invoke(contact);
        var other = contact.other(this);
        if (other is ProjectileLogic pjt) onCollisionFirstWithPjt(contact, pjt);
        switch (other)
        {
            case HeroLogic hero: onCollisionFirstWithHero(contact, hero); break;
            case MercenLogic mercen: onCollisionFirstWithMercen(contact, mercen); break;
            case CompanionObj companion: onCollisionFirstWithCompanion(contact, companion); break;
            case MonsterObj monster: onCollisionFirstWithMonster(contact, monster); break;
            case EnemyBarrierObj barrier: onCollisionFirstWithEnemyBarrier(contact, barrier); break;
            case ArrowLogic arrow: onCollisionFirstWithPjtArrow(contact, arrow); break;
            case HeroSpellPjtLogic spell: onCollisionFirstWithPjtHeroSpell(contact, spell); break;
            case MonsterSpellPjtLogic spell: onCollisionFirstWithPjtMonsterSpell(contact, spell); break;
            case CompanionSkillPjtLogic skill: onCollisionFirstWithPjtCompanionSkill(contact, skill); break;
        }
    }

    /// <summary>
    /// An override that doesn't call its base keeps this contact from the view's handler of the
    /// same name. Without a view nothing happens.
    /// </summary>
    protected virtual void onCollisionWithHero(ContactRecord contact, HeroLogic other) => Bhv?.onCollisionWithHero(contact, other);
    protected virtual void onCollisionWithMonster(ContactRecord contact, MonsterObj other) => Bhv?.onCollisionWithMonster(contact, other);
    protected virtual void onCollisionWithMercen(ContactRecord contact, MercenLogic other) => Bhv?.onCollisionWithMercen(contact, other);
    protected virtual void onCollisionWithCompanion(ContactRecord contact, CompanionObj other) => Bhv?.onCollisionWithCompanion(contact, other);
    protected virtual void onCollisionWithEnemyBarrier(ContactRecord contact, EnemyBarrierObj other) => Bhv?.onCollisionWithEnemyBarrier(contact, other);
    protected virtual void onCollisionWithPjt(ContactRecord contact, ProjectileLogic other) => Bhv?.onCollisionWithPjt(contact, other);
    protected virtual void onCollisionWithPjtArrow(ContactRecord contact, ArrowLogic other) => Bhv?.onCollisionWithPjtArrow(contact, other);
    protected virtual void onCollisionWithPjtHeroSpell(ContactRecord contact, HeroSpellPjtLogic other) => Bhv?.onCollisionWithPjtHeroSpell(contact, other);
    protected virtual void onCollisionWithPjtMonsterSpell(ContactRecord contact, MonsterSpellPjtLogic other) => Bhv?.onCollisionWithPjtMonsterSpell(contact, other);
    protected virtual void onCollisionWithPjtCompanionSkill(ContactRecord contact, CompanionSkillPjtLogic other) => Bhv?.onCollisionWithPjtCompanionSkill(contact, other);

    protected virtual void onCollisionFirstWithHero(ContactRecord contact, HeroLogic other) => Bhv?.onCollisionFirstWithHero(contact, other);
    protected virtual void onCollisionFirstWithMonster(ContactRecord contact, MonsterObj other) => Bhv?.onCollisionFirstWithMonster(contact, other);
    protected virtual void onCollisionFirstWithMercen(ContactRecord contact, MercenLogic other) => Bhv?.onCollisionFirstWithMercen(contact, other);
    protected virtual void onCollisionFirstWithCompanion(ContactRecord contact, CompanionObj other) => Bhv?.onCollisionFirstWithCompanion(contact, other);
    protected virtual void onCollisionFirstWithEnemyBarrier(ContactRecord contact, EnemyBarrierObj other) => Bhv?.onCollisionFirstWithEnemyBarrier(contact, other);
    protected virtual void onCollisionFirstWithPjt(ContactRecord contact, ProjectileLogic other) => Bhv?.onCollisionFirstWithPjt(contact, other);
    protected virtual void onCollisionFirstWithPjtArrow(ContactRecord contact, ArrowLogic other) => Bhv?.onCollisionFirstWithPjtArrow(contact, other);
    protected virtual void onCollisionFirstWithPjtHeroSpell(ContactRecord contact, HeroSpellPjtLogic other) => Bhv?.onCollisionFirstWithPjtHeroSpell(contact, other);
    protected virtual void onCollisionFirstWithPjtMonsterSpell(ContactRecord contact, MonsterSpellPjtLogic other) => Bhv?.onCollisionFirstWithPjtMonsterSpell(contact, other);
    protected virtual void onCollisionFirstWithPjtCompanionSkill(ContactRecord contact, CompanionSkillPjtLogic other) => Bhv?.onCollisionFirstWithPjtCompanionSkill(contact, other);

    ContactRecord? findContact(ActorObj other)
    {
        for (var i = 0; i < contacts.Count; i++)
            if (contacts[i].actorB == other) return contacts[i];
        return null;
    }
}
