using Assets.data.table;

namespace Assets.S.play.stage.actor.unit.monster.spell;

/// <summary>A monster's spells, of which it casts one at a time. Every monster has them all; its behaviour chooses.</summary>
public sealed class MonsterSpellList : OwnedObj<MonsterObj>
{
    const int cantCast = 1536216685;

    readonly List<MonsterSpell> spells = [];

    public MonsterSpellList(MonsterObj owner) : base(owner)
    {
        foreach (var row in GameTableRegistry.Inst.d100.rows) addSpell(row.id);
    }

    /// <summary>The spell that is being cast or takes effect, or none.</summary>
    public MonsterSpell? activeSpell
    {
        get
        {
            foreach (var spell in spells)
                if (spell.isActive) return spell;
            return null;
        }
    }

    public MonsterSpell? castingSpell => activeSpell is { isCasting: true } spell ? spell : null;

    public bool canCastNow => liveOwner.isRunningAlive && !liveOwner.disable.isDisabled && activeSpell == null;

    /// <summary>Effects that a fight may need, for the loading screen.</summary>
    public static void registerPreloadAssets()
    {
        LaunchModule.registerPreloadAssets();
        BlockModule.registerPreloadAssets();
        RegenModule.registerPreloadAssets();
        RecoveryModule.registerPreloadAssets();
    }

    public MonsterSpellList addSpell(int id)
    {
        if (findSpell(id) != null) Log.error(cantCast, false, 3, id);
        else if (MonsterSpells.create(this, id) is { } spell) spells.Add(spell);
        else Log.error(cantCast, false, 2, id);
        return this;
    }

    public MonsterSpell? findSpell(int id)
    {
        foreach (var spell in spells)
            if (spell.id == id) return spell;
        return null;
    }

    /// <summary>False when the monster can't cast now.</summary>
    public bool castSpell(int id)
    {
        if (!canCastNow) return false;
        if (findSpell(id) is { } spell) return spell.tryCast();
        Log.error(cantCast, false, 3, id);
        return false;
    }

    public void update(float dt)
    {
        foreach (var spell in spells) spell.update(dt);
    }

    public void toWaitAll()
    {
        foreach (var spell in spells) spell.toWait();
    }

    public void toNilAll()
    {
        foreach (var spell in spells) spell.toNil();
    }

    public void onOwnerDie()
    {
        foreach (var spell in spells) spell.onOwnerDie();
    }

    public void cancelActive()
    {
        foreach (var spell in spells)
            if (spell.isActive) spell.cancel();
    }

    /// <summary>A hit breaks the monster's block.</summary>
    public void onBlockBreak() => activeSpell?.onBlockBreak();
}
