namespace Assets.game.hero;

/// <summary>Does what a spell does. It may change how many milliseconds the spell lasts; false when nothing came of it.</summary>
public delegate bool CastAction(ref int activeMs);

/// <summary>What a battle needs to know of a saved spell: whether it can be cast, and for how long it works.</summary>
public interface IBattleSpell
{
    int id { get; }

    /// <summary>Also that of its projectile.</summary>
    string nameKey { get; }

    /// <summary>Position in the quick slots, from 1 on; 0 for none.</summary>
    int quickSlot { get; }

    bool isLocked { get; }

    bool canCast { get; }

    /// <summary>Its time runs.</summary>
    bool isActive { get; }

    /// <summary>What is left of that time, 1 to 0.</summary>
    float activeRatio { get; }

    /// <summary>A buff lets the spell be cast by itself.</summary>
    bool isBuffRunning { get; }

    /// <summary>Spends a charge, also when the action fails.</summary>
    bool cast(CastAction action);

    bool stopActive();

    void creditRecharge(int ms);
}

/// <summary>A spell that sends out a projectile.</summary>
public interface IDamageBattleSpell : IBattleSpell
{
    BigInt attack { get; }

    /// <summary>Strength against shields and other projectiles.</summary>
    int secondaryValue { get; }
}

/// <summary>A spell that recharges faster while the hero hits.</summary>
public interface IMagicArrowBattleSpell : IDamageBattleSpell
{
    /// <summary>For each hit of an arrow.</summary>
    int rechargeCreditMs { get; }

    /// <summary>For each hit of the energy wave.</summary>
    int rechargeCreditAltMs { get; }
}

public interface IRootBattleSpell : IBattleSpell
{
    int rootDurationMs { get; }
}
