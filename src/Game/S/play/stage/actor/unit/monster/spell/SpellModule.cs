using Assets.Framework.res;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.monster.spell;

/// <summary>One thing that a spell does. The spell tells it how far the cast is.</summary>
public abstract class SpellModule(MonsterSpell owner) : OwnedObj<MonsterSpell>(owner)
{
    protected MonsterObj monster => liveOwner.monster;

    public virtual void onNil() { }

    public virtual void onCastBegin() { }

    public virtual void onCastEnd() { }

    /// <summary>With the step as the cast counts it: shorter for a slowed monster, 0 for a frozen one.</summary>
    public virtual void onCastUpdate(float step) { }

    public virtual void onRunBegin() { }

    public virtual void onBlockBreak() { }
}

/// <summary>A picture that hangs on a monster while one of its spells shows it.</summary>
struct SpellAura(string name)
{
    SpriteEffect? effect;

    public readonly bool isShown => effect != null;

    public static void preload(string name) => PreloadQueue<FxSprDefine>.add(name);

    /// <summary>Before the monster, which it covers.</summary>
    public static SpriteEffect hang(string name, MonsterObj monster, Vector3 offset, float size) =>
        PlayBhv.StageBhv.SprFx.play(name).follow(monster).setOffset(offset).setScale(size, size).sortWith(monster);

    /// <param name="size">0 for one that <see cref="resize"/> lets grow.</param>
    public void show(MonsterObj monster, Vector3 offset, float size, Color color)
    {
        effect = hang(name, monster, offset, size).setFinishOnAniEnd(false);
        effect.setColor(color);
        if (size > 0) effect.unfold();
        effect.show();
    }

    public readonly void resize(MonsterObj monster, float size)
    {
        if (effect?.isFollowing(monster) == true) effect.setScale(size, size);
    }

    /// <param name="atOnce">Something else takes its place.</param>
    public void finish(MonsterObj monster, bool atOnce = false)
    {
        var shown = EffectEntity.release(ref effect, monster);
        if (atOnce) shown?.finish();
        else shown?.wither();
    }
}
