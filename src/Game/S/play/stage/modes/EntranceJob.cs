using Assets.Lib.jobs;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes;

/// <summary>
/// How a monster slides in: in so many seconds from one x to another while it drops to the ground. It begins to run
/// on its own once it has come to <see cref="runX"/>. All x count from the battlefield's left end.
/// </summary>
public readonly record struct Entrance(float duration, float height, float endHeight, float startX, float endX, float runX);

/// <summary>Brings one monster at a time onto the field.</summary>
public sealed class EntranceJob : Job
{
    readonly Action<ActorObj> left;
    MonsterObj? monster;
    Entrance way = new(0.2f, 50, 0, 800, 680, 750);

    public EntranceJob()
    {
        left = _ => cancel();
        setKeepAlive(true);
    }

    bool isValid => monster is { isEnter: true } or { isRunning: true };

    /// <summary>False for a monster that is neither entering nor running. One that still enters is left where it is.</summary>
    public bool startOn(MonsterObj next, in Entrance entrance)
    {
        way = entrance;
        if (!next.isEnter && !next.isRunning) return false;
        if (isStarted) cancel();
        if (isDone) reset();
        bind(next);
        next.monsterBhv?.beginEntrance();
        start();
        return true;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (monster is not { } entering || !isValid)
        {
            cancel();
            return;
        }
        var part = elapsed / way.duration;
        place(entering, way.startX - part * (way.startX - way.endX), way.height - part * part * way.height);
        if (entering.isEnter && entering.battlefieldX <= way.runX) entering.toRun();
        if (elapsed >= way.duration) finish();
    }

    protected override void onFinish()
    {
        base.onFinish();
        if (monster is not { } arrived || !isValid) return;
        place(arrived, way.endX, way.endHeight);
        arrived.monsterBhv?.endEntrance();
        if (arrived.isEnter) arrived.toRun();
    }

    protected override void onEnd()
    {
        base.onEnd();
        bind(null);
    }

    static void place(MonsterObj monster, float x, float height)
    {
        monster.setBattlefieldX(x);
        monster.y = height;
    }

    void bind(MonsterObj? next)
    {
        if (next == monster) return;
        if (monster is { } old)
        {
            old.targetMark.setMarked(false);
            old.eventEndRun -= left;
            old.eventBeginEmpty -= left;
        }
        monster = next;
        if (next == null) return;
        next.targetMark.setMarked(true);
        next.eventEndRun += left;
        next.eventBeginEmpty += left;
    }
}
