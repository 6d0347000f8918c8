using Assets.Lib.sound;

namespace Assets.S.play.stage.actor.unit.monster.spell;

/// <summary>Heals the monster fully when the cast is over.</summary>
public sealed class RecoveryModule(MonsterSpell owner) : SpellModule(owner)
{
    const string picture = "monster_spell/recovery";

    public static void registerPreloadAssets() => SpellAura.preload(picture);

    public override void onRunBegin() => monster.healPermille(1000, continuous: false, (_, report) =>
    {
        if (report.outcome != HealOutcome.healed) return;
        SpellAura.hang(picture, monster, new(0, 0, -3), monster.liveBhv.Size.X).show();
        SoundManager.Inst.playFx(SoundId.Recovery);
    });
}

/// <summary>Heals the monster bit by bit: a whole cast is worth all its hit points.</summary>
public sealed class RegenModule : SpellModule
{
    const string picture = "monster_spell/regen";

    readonly Ticker timer = new();
    SpellAura aura = new(picture);

    public RegenModule(MonsterSpell owner) : base(owner) => timer.ticked += () => monster.healPermille(1, continuous: true);

    public static void registerPreloadAssets() => SpellAura.preload(picture);

    public override void onCastBegin()
    {
        timer.interval = liveOwner.castTotal * 0.001f;
        timer.reset();
        aura.show(monster, new(0, 0, -1), monster.liveBhv.Size.X, Color.White);
    }

    public override void onCastUpdate(float step)
    {
        if (step > 0) timer.update(step);
    }

    public override void onCastEnd() => aura.finish(monster);
}
