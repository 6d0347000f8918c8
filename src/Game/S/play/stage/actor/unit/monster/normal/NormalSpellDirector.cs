using static Assets.S.play.stage.actor.unit.monster.spell.MonsterSpells;

namespace Assets.S.play.stage.actor.unit.monster.normal;

/// <summary>
/// Chooses the spells of the monster that came last. Each level range has its mix of spells, which come in random order
/// but as often as the mix says, also over several monsters.
/// </summary>
public sealed class NormalSpellDirector : Singleton<NormalSpellDirector>
{
    readonly (long FromLevel, RollTable Table)[] tables;
    RollTable? current;

    public NormalSpellDirector() => tables =
    [
        (550, mix((10, EnergyBallShield), (10, EnergyBallRegen), (20, EnergyBallShieldRegen),
            (3, RecoveryRegen), (3, RegenShield), (3, RecoveryShield), (3, RecoveryShieldRegen))),
        (350, mix((10, EnergyBallShield), (10, EnergyBallRegen), (2, RecoveryRegen), (2, RegenShield), (2, RecoveryShield))),
        (200, mix((30, EnergyBall), (15, EnergyBallShield), (15, EnergyBallRegen), (3, Shield), (3, Recovery), (3, Regen),
            (3, RecoveryRegen), (3, RegenShield), (3, RecoveryShield), (1, GoldShield))),
        (25, mix((10, EnergyBall), (1, Shield), (1, Recovery), (1, Regen), (1, GoldShield))),
        (long.MinValue, mix((1, EnergyBall))),
    ];

    public NormalMonsterAi? caster { get; private set; }

    /// <summary>Its level decides about the mix for the whole of its run.</summary>
    public void setCaster(NormalMonsterAi? next)
    {
        caster = next;
        current = next == null ? null : Array.Find(tables, t => next.level >= t.FromLevel).Table;
    }

    /// <summary>Lets the caster cast its next spell. One that it can't cast is lost.</summary>
    public bool roll() => current?.rollRotation() == true;

    RollTable mix(params ReadOnlySpan<(int Count, int Spell)> spells)
    {
        var table = new RollTable();
        foreach (var (count, spell) in spells) table.add(count, () => caster!.castSpell(spell));
        return table;
    }
}
