/*
 * Supplies the monsters of one kind id, in a way the constructor settles. With a dynamic asset as
 * its look, the kind makes two pools whose monsters get model and data once, at their creation.
 * Otherwise it borrows empty monsters from the shared pools and builds them with its data at each
 * take.
 */
using Assets.Framework.res;
using Assets.game.tables;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.actor.unit.monster.defense;
using Assets.S.play.stage.actor.unit.monster.normal;

namespace Assets.S.play.stage;

/// <summary>A kind of monster on this stage. One with a model of its own has pools of its own; the others share theirs.</summary>
public sealed class MonsterKind
{
    readonly MonsterRowHandle data;
    readonly MonsterSprDefine? look;
    readonly ActorPool<NormalMonsterObj>? ownNormalPool;
    readonly ActorPool<DefenseMonsterObj>? ownDefensePool;

    public MonsterKind(int id)
    {
        kindId = id;
        data = new(id);
        look = data.modelName is { } name ? NamedResCache<MonsterSprDefine>.get(name) : null;
        // Without a look it ends here too: both own pools stay null, and take then gives none.
        if (look is not { isDynamicAsset: true }) return;
        var model = World.Current.Resources.template(data.assetPath + "/obj");
        ownNormalPool = own<NormalMonsterObj>(model);
        ownDefensePool = own<DefenseMonsterObj>(model);
    }

    public int kindId { get; }

    /// <summary>None when the kind isn't known or can't be shown.</summary>
    public MonsterObj? createNormal(ActorPool<NormalMonsterObj> shared) => take(ownNormalPool, shared);

    public MonsterObj? createDefense(ActorPool<DefenseMonsterObj> shared) => take(ownDefensePool, shared);

    public void update(float dt)
    {
        ownNormalPool?.update(dt);
        ownDefensePool?.update(dt);
    }

    public void clear()
    {
        ownNormalPool?.destroyAll();
        ownDefensePool?.destroyAll();
        data.release();
    }

    MonsterObj? take<T>(ActorPool<T>? own, ActorPool<T> shared) where T : MonsterObj, new()
    {
        // The shared pool isn't tried when this gives none.
        if (own != null) return own.takeWaiting(true);
        // The look is tested first, so nothing is taken from the shared pool while it isn't ready.
        if (look is not { ready: true } || shared.takeEmpty(true) is not { @object: not null } monster) return null;
        return monster.build(data, look) ? monster : null;
    }

    ActorPool<T> own<T>(Func<Node>? model) where T : MonsterObj, new()
    {
        var pool = new ActorPool<T>();
        pool.setOnCreated(monster =>
        {
            monster.setRecyclable(false);
            monster.build(model);
            // The constructor calls own only after finding a look, so it isn't null here.
            monster.build(data, look!);
        });
        return pool;
    }
}
