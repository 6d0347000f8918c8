using Assets.game.hero;
using Assets.S.play.stage.actor.unit.hero.spell;
using RootSpell = Assets.S.play.stage.actor.unit.hero.spell.RootSpell;

namespace Assets.S.play.stage.actor.unit.hero;

/// <summary>The hero's spells in battle. They are cast from the quick slots.</summary>
public sealed class HeroSpellCaster : OwnedObj<HeroLogic>
{
    const int slotsPerPage = 3;
    const int noClass = 592608461;

    readonly List<HeroSpell> list = [];

    public HeroSpellCaster(HeroLogic hero, IReadOnlyList<Spell> saved) : base(hero)
    {
        foreach (var spell in saved)
        {
            if (create(spell) is not { } made)
            {
                Log.error(noClass, false, 0, spell.id);
                break;
            }
            list.Add(made);
        }
        foreach (var spell in list) spell.attach();
    }

    public IReadOnlyList<HeroSpell> spells => list;

    public bool allowsCasting => !liveOwner.spellLock.isLocked && liveOwner.behaviour.isBattle;

    public static void registPreloadAssets()
    {
        projectile.hero_spell.bhv.magic_arrow.registPreloadAssets();
        projectile.hero_spell.bhv.energy_wave.registPreloadAssets();
    }

    public HeroSpell? findById(int id) => list.find(id, static (spell, id) => spell.model.id == id);

    /// <param name="page">From 0 on.</param>
    /// <param name="column">From 1 on.</param>
    public HeroSpell? findByQuickSlot(int page, int column)
    {
        var slot = page * slotsPerPage + column;
        foreach (var spell in list)
            if (spell.model.quickSlot == slot) return spell;
        return null;
    }

    public void update(float dt)
    {
        for (var i = 0; i < list.Count; i++) list[i].update(dt);
    }

    public void stopAll()
    {
        foreach (var spell in list) spell.stop();
    }

    internal void onBattleChanged()
    {
        foreach (var spell in list) spell.onBattleChanged();
    }

    internal void detach()
    {
        foreach (var spell in list) spell.detach();
    }

    HeroSpell? create(Spell saved) => saved switch
    {
        ArrowSpell arrow => new MagicArrowSpell(this, arrow),
        HeroStrikeSpell wave => new EnergyWaveSpell(this, wave),
        game.hero.RootSpell root => new RootSpell(this, root),
        TimedSpell call => new CompanionCallSpell(this, call),
        _ => null,
    };
}

/// <summary>While anybody holds it, the hero can't cast; the first one also ends what works.</summary>
public sealed class HeroSpellLock : OwnedObj<HeroLogic>
{
    public HeroSpellLock(HeroLogic hero) : base(hero) => locks.anyChange += () => { if (isLocked) hero.spells.stopAll(); };

    public FlagSet locks { get; } = new();

    public bool isLocked => locks.isSet;
}
